import { act, renderHook } from '@testing-library/react-native';
import { useBalancedColumns } from './useBalancedColumns';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const none: never[] = [];
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

test('it balances 80 ms after the last change, and stops a feed that never settles', async () => {
  const { result, rerender, unmount } = await renderHook(
    (visible: boolean) => useBalancedColumns(none, visible),
    {
      initialProps: false,
    },
  );
  result.current.onContentHeight(1, 900);
  await pass(100);
  expect(result.current.spacers[2]).toBe(0);
  await rerender(true);
  await pass(50);
  result.current.onContentHeight(2, 700);
  await pass(79);
  expect(result.current.spacers[2]).toBe(0);
  await pass(1);
  expect(result.current.spacers).toEqual({ 1: 0, 2: 200 });

  const keepGrowing = async () => {
    for (let second = 1; second <= 5; second++) {
      result.current.onContentHeight(1, 900 + second);
      await pass(1000);
    }
  };
  await keepGrowing();
  expect(result.current.spacers[2]).toBe(204);
  await pass(4000);
  expect(result.current.spacers[2]).toBe(205);

  await keepGrowing();
  expect(result.current.spacers[2]).toBe(203);
  result.current.onSpacerHeight(1, 0);
  await pass(80);
  expect(result.current.spacers[2]).toBe(205);
  await unmount();
  jest.advanceTimersByTime(10);
  expect(jest.getTimerCount()).toBe(0);
});

test('a spacer that new items have pushed out of the drawn rows no longer counts', async () => {
  const { result, rerender } = await renderHook((items: never[]) => useBalancedColumns(items, true), {
    initialProps: none,
  });
  result.current.onContentHeight(1, 900);
  result.current.onContentHeight(2, 900);
  result.current.onSpacerHeight(2, 200);
  await pass(80);
  expect(result.current.spacers).toEqual({ 1: 0, 2: 200 });
  await rerender([]);
  result.current.onContentHeight(1, 2000);
  result.current.onContentHeight(2, 1900);
  await pass(80);
  expect(result.current.spacers).toEqual({ 1: 0, 2: 100 });
});
