/*
 * Tests three hooks for delayed calls, request state and list data. Timers are moved by hand and
 * requests are settled by the test, so the order of events is exact.
 */
import { expectError } from 'tests/expectError';
import { act, renderHook } from 'tests/screenTest';
import { useDataProvider } from './useDataProvider';
import { useDelayCallback } from './useDelayCallback';
import { useNetworkData } from './useNetworkData';

afterEach(() => {
  jest.restoreAllMocks();
});

test('a delayed call is cancelled by resetDelay and by the unmount', async () => {
  // Expected because of the call with the key `Another`, which differs from the key given to the
  // hook.
  expectError(/key 不一样/);
  const showLoading = jest.fn();
  const { result, unmountAsync } = await renderHook(() => useDelayCallback('DeleteLoading'));
  const { triggerDelayFunc, resetDelay } = result.current;

  triggerDelayFunc('DeleteLoading', 300, showLoading);
  jest.advanceTimersByTime(200);
  resetDelay();
  // The first call was cancelled after 200 of its 300 ms. The new one waits the full time: nothing
  // at 299, one call at 300.
  triggerDelayFunc('DeleteLoading', 300, showLoading);
  jest.advanceTimersByTime(299);
  expect(showLoading).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(showLoading).toHaveBeenCalledTimes(1);

  triggerDelayFunc('Another', 300, showLoading);
  triggerDelayFunc('DeleteLoading', 300, showLoading);
  await unmountAsync();
  jest.advanceTimersByTime(1000);
  expect(showLoading).toHaveBeenCalledTimes(1);
});

test("a request's state is that of the latest run", async () => {
  const ends: { resolve: (answer: string) => void; reject: (error: Error) => void }[] = [];
  const fetcher = (_albumId: string) =>
    new Promise<string>((resolve, reject) => {
      // Keeps the handles of each run, so the second can be settled before the first.
      ends.push({ resolve, reject });
    });
  const { result } = await renderHook(() => useNetworkData(fetcher));
  const [run] = result.current;
  let first: Promise<string> | undefined;
  let second: Promise<string> | undefined;
  await act(() => {
    first = run('a1');
    second = run('a2');
  });
  await act(() => ends[1]?.resolve('second'));
  await expect(second).resolves.toBe('second');
  expect(result.current).toEqual([run, 'Finished']);
  // The late failure still reaches the caller of the first run, but must not replace the state of
  // the second.
  await act(async () => {
    ends[0]?.reject(new Error('too slow'));
    await expect(first).rejects.toThrow('too slow');
  });
  expect(result.current[1]).toBe('Finished');
});

test('new data gives a new provider', async () => {
  // Defined outside the rendered callback, so its identity is stable and only the data changes
  // between renders.
  const rowHasChanged = (one: string, other: string) => one !== other;
  const { result, rerenderAsync } = await renderHook(
    (data: string[]) => useDataProvider(data, rowHasChanged),
    {
      initialProps: ['a1'],
    },
  );
  const first = result.current;
  expect(first.getAllData()).toEqual(['a1']);
  await rerenderAsync(['a1', 'a2']);
  expect(result.current.getSize()).toBe(2);
  // The earlier provider keeps its single row, so the new data must not be written into it.
  expect(first.getSize()).toBe(1);
});
