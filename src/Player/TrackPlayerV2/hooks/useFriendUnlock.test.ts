/*
 * Holds the server's answers back by album, so that the test decides in which order they arrive.
 */
import { act, renderHook } from 'tests/screenTest';
import { useFriendUnlock } from './useFriendUnlock';

test("shows the album's own value, and the last album's until that has arrived", async () => {
  const answers: Record<string, (answer: object) => void> = {};
  phone.serve('/track/unlock/inlet', ({ albumId }) => new Promise((resolve) => (answers[albumId] = resolve)));
  const answer = async (albumId: string, hasInlet: boolean) => {
    await act(async () => {
      answers[albumId]({ hasInlet });
      // Gives the promise chain behind the answer time to reach the state while still inside
      // `act`.
      await new Promise((resolve) => setImmediate(resolve));
    });
  };
  const { result, rerenderAsync } = await renderHook(
    ({ albumId }: { albumId: string }) => useFriendUnlock(albumId),
    {
      initialProps: { albumId: '' },
    },
  );
  // An empty album id sends no request.
  expect(phone.calls('getCGI')).toEqual([]);
  await rerenderAsync({ albumId: 'a1' });
  await answer('a1', true);
  expect(result.current).toEqual([true]);
  await rerenderAsync({ albumId: 'a2' });
  await rerenderAsync({ albumId: 'a3' });
  expect(result.current).toEqual([true]);
  await answer('a3', true);
  // The answer for a2 comes after the one for a3 and must not replace it.
  await answer('a2', false);
  expect(result.current).toEqual([true]);
});
