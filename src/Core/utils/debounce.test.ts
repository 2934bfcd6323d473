/*
 * Checks `debounce` on fake timers, so that the 400 ms wait can be stepped exactly: a call after
 * 399 ms restarts it, and one more millisecond would have fired it.
 */
import { debounce } from './debounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the last call of a burst runs after the wait, unless it is cancelled', () => {
  const search = jest.fn();
  const typed = debounce(search, 400);
  typed('三');
  jest.advanceTimersByTime(399);
  typed('三国');
  jest.advanceTimersByTime(399);
  expect(search).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  typed('三国志');
  typed.cancel();
  jest.runAllTimers();
  expect(search.mock.calls).toEqual([['三国']]);
});
