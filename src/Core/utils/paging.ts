// Loads the further pages of a list, one at a time. A page is dropped if the rows that it should follow have
// been replaced.
//
//     const [paging] = useState(() => createPaging(setLoadingMore));   // in a store: one for each list
//
//     const showFirstPage = (page) => {
//       const wasLoadingMore = paging.reset();
//       setRows(page.items);
//       if (wasLoadingMore && page.hasMore) loadMore();   // with the new page's cursor
//     };
//     const loadMore = () =>
//       paging.next({
//         fetch: () => Api.list(cursor),
//         onPage: (page) => setRows((previous) => [...previous, ...page.items]),
//         onError: () => setFooter('failed'),
//       });
//
// For first pages that arrive in the wrong order, use `latestRequest`.

interface FurtherPage<Page> {
  /** Called immediately, unless a page is already loading. A store marks its list as loading here. */
  fetch(): Promise<Page>;
  /** Appends the page to the current rows. It may request the next page immediately. */
  onPage(page: Page): void;
  /** `fetch` failed, or `onPage` threw. Without it the error is logged. */
  onError?(error: unknown): void;
}

export interface Paging {
  /**
   * Does nothing while a page is loading. Resolves after `onPage` or `onError`, or when the page has been
   * dropped.
   */
  next<Page>(page: FurtherPage<Page>): Promise<void>;
  /**
   * Call this whenever the rows are replaced or emptied, and when the query changes (another keyword, another
   * track). The page that is loading is dropped: neither `onPage` nor `onError` is called for it.
   *
   * Returns whether a page was loading. If so, request the next page of the new rows at once, because a list
   * whose length stays the same does not report its end again.
   */
  reset(): boolean;
  isLoading(): boolean;
}

const logPagingError = (error: unknown) => console.log('further page failed', error);

/** `onLoading` is called on each change of `isLoading()`. */
export function createPaging(onLoading?: (isLoading: boolean) => void): Paging {
  let loadingPage: object | undefined;

  const stopLoading = (): boolean => {
    if (!loadingPage) {
      return false;
    }
    loadingPage = undefined;
    onLoading?.(false);
    return true;
  };

  async function next<Page>({ fetch, onPage, onError = logPagingError }: FurtherPage<Page>): Promise<void> {
    if (loadingPage) {
      return;
    }
    const thisPage = {};
    loadingPage = thisPage;
    onLoading?.(true);
    let page: Page;
    try {
      page = await fetch();
    } catch (error) {
      if (loadingPage === thisPage) {
        stopLoading();
        onError(error);
      }
      return;
    }
    if (loadingPage === thisPage) {
      stopLoading();
      try {
        onPage(page);
      } catch (error) {
        onError(error);
      }
    }
  }

  return { next, reset: stopLoading, isLoading: () => loadingPage !== undefined };
}
