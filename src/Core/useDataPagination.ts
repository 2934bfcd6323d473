import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { appendItems, type BatchPages, firstPage, nextPage, resizePages } from './batchPages';
import { logFailure } from './utils/async';

interface PaginationOptions<Item, Answer> {
  rnAppId?: Id;
  /** Read at mount only; a later list goes to `handlePageReset`. */
  initialList?: Item[];
  /** Catches its own failures and answers an empty record then. */
  onFetchMore?: () => Promise<Answer>;
  onFetchSucceed?: (answer: Answer) => Item[] | undefined;
  countOfPage: number;
  /** Back to the first page when the screen's width is no longer `pageWidth`. */
  autoResetWhenDimensionChanged?: boolean;
  pageWidth?: number;
  /** Number of pages to fetch ahead of the current one. */
  preLoadPage?: number;
}

interface Pagination<Item> {
  currentPage: number;
  totalDataList: Item[];
  currentDataList: Item[];
  /** The next page. One turn at a time: further ones are ignored until `handlePageFinished`. */
  handlePageTurn: () => void;
  handlePageReset: (list?: Item[]) => void;
  /** To be called when the turning animation has ended. */
  handlePageFinished: () => void;
}

/** Shows a long list one page at a time, wrapping around at its end, and fetches more items in advance. */
export default function useDataPagination<Item, Answer = unknown>(
  options: PaginationOptions<Item, Answer>,
): Pagination<Item> {
  const { countOfPage, rnAppId } = options;
  const [shown, setShown] = useState(() => firstPage(options.initialList ?? [], countOfPage));
  const latestPages = useRef(shown);
  const turning = useRef(false);
  // The handlers below keep their identity, so that callers can name them in their effects.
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
        if (!turning.current) {
          turning.current = true;
          update(nextPage(latestPages.current));
          fetchAhead();
        }
      },
      handlePageFinished: () => {
        turning.current = false;
      },
      handlePageReset: (list?: Item[]) => {
        // The turn under way may never report its end.
        turning.current = false;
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
