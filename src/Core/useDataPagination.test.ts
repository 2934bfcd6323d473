/*
 * Drives the pagination hook through the handlers it returns, first with a mocked fetch, then with
 * size events from the host.
 */
import { act, emit, renderHook } from 'tests/screenTest';
import useDataPagination from './useDataPagination';

const eight = [0, 1, 2, 3, 4, 5, 6, 7];

test('shows one further page at a time and loads two pages ahead', async () => {
  const onFetchMore = jest.fn().mockResolvedValue({ items: [8, 9, 10, 11] });
  const { result } = await renderHook(() =>
    useDataPagination<number, { items: number[] }>({
      countOfPage: 4,
      onFetchMore,
      onFetchSucceed: (answer) => answer.items,
    }),
  );
  const { handlePageReset, handlePageTurn, handlePageFinished } = result.current;
  await act(() => handlePageReset(eight));
  // Eight items already fill two pages of four, so the reset needs no fetch.
  expect(onFetchMore).not.toHaveBeenCalled();

  // The second turn comes before `handlePageFinished` and has no effect: the page is 1, not 2, and
  // one fetch adds four items to make twelve.
  await act(() => {
    handlePageTurn();
    handlePageTurn();
  });
  expect(result.current).toMatchObject({ currentPage: 1, currentDataList: [4, 5, 6, 7] });
  expect(onFetchMore).toHaveBeenCalledTimes(1);
  expect(result.current.totalDataList).toHaveLength(12);

  handlePageFinished();
  await act(() => handlePageTurn());
  expect(result.current.currentDataList).toEqual([8, 9, 10, 11]);
  // The handler keeps its identity across renders, so the functions taken from the first result
  // stay usable.
  expect(result.current.handlePageReset).toBe(handlePageReset);
});

test.each([
  ['the same width', true, { rnAppId: 5, width: 375 }, 1],
  ['another width', true, { rnAppId: 5, width: 812 }, 0],
  ['another screen', true, { rnAppId: 6, width: 812 }, 1],
  ['the reset disabled', false, { rnAppId: 5, width: 812 }, 1],
])('a new size with %s', async (_, autoResetWhenDimensionChanged, size, page) => {
  const { result } = await renderHook(() =>
    useDataPagination({
      rnAppId: 5,
      initialList: eight,
      countOfPage: 4,
      pageWidth: 375,
      autoResetWhenDimensionChanged,
    }),
  );
  // Leaves page 0 first, since a reset to it would otherwise go unnoticed. Only a new width for
  // the same `rnAppId`, with the reset enabled, leads back there.
  await act(() => result.current.handlePageTurn());
  await emit({ subevent: 'PageDimensionChanged', ...size });
  expect(result.current).toMatchObject({ currentPage: page, totalDataList: eight });
});
