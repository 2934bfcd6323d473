/*
 * Calls the functions that `begin` returns in the order in which answers would arrive, and checks
 * which ones still count.
 */
import { renderHook } from 'tests/screenTest';
import { latestRequest, newestAnswer, useLatestRequest } from './async';

it('counts only the answer to the latest request, and none after a cancel', () => {
  const requests = latestRequest();
  const first = requests.begin();
  expect(first()).toBe(true);
  const second = requests.begin();
  expect([first(), second()]).toEqual([false, true]);
  requests.cancel();
  expect(second()).toBe(false);
});

it('counts an answer until a newer one has arrived, and none to a request before a cancel', () => {
  const answers = newestAnswer();
  const [first, second, third, fourth] = [1, 2, 3, 4].map(answers.begin);
  // Answer 2 raises `newest` to 2, so 1 is late but 3 counts. `cancel` then sets `newest` to 4,
  // the number sent, so 4 is late and request 5 counts.
  expect([second(), first(), third()]).toEqual([true, false, true]);
  answers.cancel();
  expect([fourth(), answers.begin()()]).toEqual([false, true]);
});

it('counts no answer once the component has gone', async () => {
  const { result, unmountAsync } = await renderHook(() => useLatestRequest());
  const isLatest = result.current.begin();
  expect(isLatest()).toBe(true);
  await unmountAsync();
  expect(isLatest()).toBe(false);
});
