/*
 * Checks with fake timers when the hook sets its spacers and from which heights. Heights go in
 * through the hook's callbacks, as a layout would report them, and `pass` lets the debounce and
 * the pause run out. In the results, 1 is the left column and 2 the right.
 */
import { pass, renderHook } from 'tests/screenTest';
import { useBalancedColumns } from './useBalancedColumns';

/**
 * Shared between renders, because an array with a new identity would count as new items.
 */
const none: never[] = [];

test('balances 80 ms after the last change, and pauses if the heights keep changing', async () => {
  const { result, rerenderAsync, unmountAsync } = await renderHook(
    (visible: boolean) => useBalancedColumns(none, visible),
    {
      initialProps: false,
    },
  );
  result.current.onContentHeight(1, 900);
  await pass(100);
  expect(result.current.spacers[2]).toBe(0);
  await rerenderAsync(true);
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
  // 904 - 700: the fifth height, 905, arrived during the pause and is not balanced until the pause
  // ends.
  expect(result.current.spacers[2]).toBe(204);
  await pass(4000);
  expect(result.current.spacers[2]).toBe(205);

  await keepGrowing();
  expect(result.current.spacers[2]).toBe(203);
  result.current.onSpacerHeight(1, 0);
  await pass(80);
  expect(result.current.spacers[2]).toBe(205);
  await unmountAsync();
  jest.advanceTimersByTime(10);
  expect(jest.getTimerCount()).toBe(0);
});

test("with new items the old spacer's height is ignored", async () => {
  const { result, rerenderAsync } = await renderHook((items: never[]) => useBalancedColumns(items, true), {
    initialProps: none,
  });
  result.current.onContentHeight(1, 900);
  result.current.onContentHeight(2, 900);
  result.current.onSpacerHeight(2, 200);
  await pass(80);
  expect(result.current.spacers).toEqual({ 1: 0, 2: 200 });
  // This new empty array drops the old spacer's 200 points, so 2000 - 1900 gives 100. Still
  // subtracted, they would give 2000 - 1700 = 300.
  await rerenderAsync([]);
  result.current.onContentHeight(1, 2000);
  result.current.onContentHeight(2, 1900);
  await pass(80);
  expect(result.current.spacers).toEqual({ 1: 0, 2: 100 });
});
