import { renderHook } from '@testing-library/react-native';
import { latestAnswer, useLatest } from './async';

it('counts only the answer to the latest question', () => {
  const ask = latestAnswer();
  const first = ask();
  expect(first()).toBe(true);
  const second = ask();
  expect([first(), second()]).toEqual([false, true]);
});

it('counts no answer once the component has gone', async () => {
  const { result, unmount } = await renderHook(() => useLatest());
  const isLatest = result.current();
  expect(isLatest()).toBe(true);
  await unmount();
  expect(isLatest()).toBe(false);
});
