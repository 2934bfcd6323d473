import { renderHook } from 'tests/screenTest';
import { latestRequest, useLatestRequest } from './async';

it('counts only the answer to the latest request, and none after a cancel', () => {
  const requests = latestRequest();
  const first = requests.begin();
  expect(first()).toBe(true);
  const second = requests.begin();
  expect([first(), second()]).toEqual([false, true]);
  requests.cancel();
  expect(second()).toBe(false);
});

it('counts no answer once the component has gone', async () => {
  const { result, unmountAsync } = await renderHook(() => useLatestRequest());
  const isLatest = result.current.begin();
  expect(isLatest()).toBe(true);
  await unmountAsync();
  expect(isLatest()).toBe(false);
});
