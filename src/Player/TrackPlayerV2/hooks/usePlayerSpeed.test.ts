/*
 * Checks which answers and events may change the speed that the hook returns. Answers are kept
 * pending by play list id, so the test can switch to a second list and then answer the first one
 * late.
 */
import { act, emit, renderHook, waitFor } from 'tests/screenTest';
import { usePlayerSpeed } from './usePlayerSpeed';

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

test('shows the speed of the play list that is shown, with one decimal', async () => {
  const answers: Record<string, (answer: object) => void> = {};
  phone.answer('getPlayListSpeed', ({ playListId }) => {
    return new Promise((resolve) => {
      answers[playListId] = resolve;
    });
  });
  const { result, rerenderAsync } = await renderHook(({ id }: { id: string }) => usePlayerSpeed(id, 1)[0], {
    initialProps: { id: 'a1' },
  });
  await rerenderAsync({ id: 'a2' });
  expect(result.current).toBe(1);
  // 1.25 becomes 1.3, because 12.5 tenths round up to 13.
  answers.a2({ speed: 1.25 });
  await waitFor(() => expect(result.current).toBe(1.3));
  // A late answer for the previous play list.
  await act(async () => answers.a1({ speed: 3 }));
  expect(result.current).toBe(1.3);

  const change = (playListId: string, speed: number) =>
    emit({ subevent: 'PlayListSpeedToRN', playListId, speed });
  // An event for another play list and one with speed 0 both leave 1.3. Then 0.75 becomes 0.8, as
  // 7.5 tenths round up to 8.
  await change('a1', 2);
  await change('a2', 0);
  expect(result.current).toBe(1.3);
  await change('a2', 0.75);
  expect(result.current).toBe(0.8);
});
