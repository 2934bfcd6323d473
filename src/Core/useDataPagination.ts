import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { appendItems, type BatchPages, firstPage, nextPage, resizePages } from './batchPages';
import { logFailure } from './utils/async';

interface PaginationOptions<Item, Answer> {
  rnAppId?: Id;
  /** Only read on mount. Pass a later list to `handlePageReset`. */
  initialList?: Item[];
  /** Must catch its own errors, and then resolve with an empty object. */
  onFetchMore?: () => Promise<Answer>;
  onFetchSucceed?: (answer: Answer) => Item[] | undefined;
  countOfPage: number;
  /** Returns to the first page if the screen's width differs from `pageWidth`. */
  autoResetWhenDimensionChanged?: boolean;
  pageWidth?: number;
  /** Number of pages to load ahead of the current one. */
  preLoadPage?: number;
}

interface Pagination<Item> {
  currentPage: number;
  totalDataList: Item[];
  currentDataList: Item[];
  /** Shows the next page. Further calls are ignored until `handlePageFinished`. */
  handlePageTurn: () => void;
  handlePageReset: (list?: Item[]) => void;
  /** Call this when the animation between the pages has ended. */
  handlePageFinished: () => void;
}

/** Shows a long list one page at a time, starting again after its end, and loads more items in advance. */
export default function useDataPagination<Item, Answer = unknown>(
  options: PaginationOptions<Item, Answer>,
): Pagination<Item> {
  const { countOfPage, rnAppId } = options;
  const [shown, setShown] = useState(() => firstPage(options.initialList ?? [], countOfPage));
  const latestPages = useRef(shown);
  const isAnimating = useRef(false);
  // The handlers keep their identity, so that callers can use them as dependencies of effects.
  const latest = useLatestRef(options);

  const handlers = useMemo(() => {
    const update = (next: BatchPages<Item>) => {
      latestPages.current = next;
      setShown(next);
    };
    const fetchAhead = () => {
      const { onFetchMore, onFetchSucceed, preLoadPage = 2, countOfPage } = latest.current;
      const { page, list } = latestPages.current;
      if (!onFetchMore || (page + preLoadPage) * countOfPage <= list.length) {
        return;
      }
      const append = (answer: Answer) => {
        if (!answer) {
          return;
        }
        if (onFetchSucceed) {
          update(appendItems(latestPages.current, onFetchSucceed(answer) ?? []));
        } else {
          console.error('NoFetchSucceed');
        }
      };
      logFailure(onFetchMore().then(append), '[useDataPagination]');
    };
    return {
      resize: (count: number) => update(resizePages(latestPages.current, count)),
      handlePageTurn: () => {
        if (!isAnimating.current) {
          isAnimating.current = true;
          update(nextPage(latestPages.current));
          fetchAhead();
        }
      },
      handlePageFinished: () => {
        isAnimating.current = false;
      },
      handlePageReset: (list?: Item[]) => {
        // The running animation may never report its end.
        isAnimating.current = false;
        update(firstPage(list?.length ? list : latestPages.current.list, latest.current.countOfPage));
        fetchAhead();
      },
    };
  }, []);
  const { resize, handlePageTurn, handlePageReset, handlePageFinished } = handlers;

  useLayoutEffect(() => resize(countOfPage), [resize, countOfPage]);

  useHostEvent('PageDimensionChanged', rnAppId, ({ width }) => {
    const { autoResetWhenDimensionChanged = false, pageWidth = 0 } = options;
    if (autoResetWhenDimensionChanged && width !== pageWidth) {
      handlePageReset();
    }
  });

  return {
    currentPage: shown.page,
    totalDataList: shown.list,
    currentDataList: shown.shown,
    handlePageTurn,
    handlePageReset,
    handlePageFinished,
  };
}
