// The further pages of a list: one at a time, and never onto rows that they were not asked for.
//
//     const [paging] = useState(() => createPaging(setLoadingMore));   // beside a store: one for each of its lists
//
//     const showFirstPage = (page) => {
//       const wasAtEnd = paging.reset();
//       setRows(page.items);
//       if (wasAtEnd && page.hasMore) loadMore();   // with the new page's cursor
//     };
//     const loadMore = () =>
//       paging.next({
//         ask: () => Api.list(cursor),
//         take: (page) => setRows((held) => [...held, ...page.items]),
//         fail: () => setFooter('failed'),
//       });
//
// First pages that overtake one another are a matter for `latestRequest`.

interface FurtherPage<Page> {
  /** Called at once, unless a page is under way. A store marks its list as loading here. */
  fetch(): Promise<Page>;
  /** Appends the page to the current rows. It may request the next page at once. */
  onPage(page: Page): void;
  /** `fetch` failed, or `onPage` threw. Without it the error is logged. */
  onError?(error: unknown): void;
}

export interface Paging {
  /** Does nothing while a page is under way. Resolves when the page has been taken, has failed or was dropped. */
  next<Page>(page: FurtherPage<Page>): Promise<void>;
  /**
   * For whenever the rows are replaced or emptied, and when their question changes (another keyword, another track).
   * The page under way calls neither `onPage` nor `onError`, and the new rows can page at once. Answers whether there was one:
   * a list whose length stays the same does not report its end again, so then ask for the new rows' next page at once.
   */
  reset(): boolean;
  isLoading(): boolean;
}

const logPagingError = (error: unknown) => console.log('further page failed', error);

/** `onLoading` hears each change of `isLoading()`. */
export function createPaging(onLoading?: (isLoading: boolean) => void): Paging {
  let underWay: object | undefined;

  const free = (): boolean => {
    if (!underWay) {
      return false;
    }
    underWay = undefined;
    onLoading?.(false);
    return true;
  };

  async function next<Page>({ fetch, onPage, onError = logPagingError }: FurtherPage<Page>): Promise<void> {
    if (underWay) {
      return;
    }
    const mine = {};
    underWay = mine;
    onLoading?.(true);
    let page: Page;
    try {
      page = await fetch();
    } catch (error) {
      if (underWay === mine) {
        free();
        onError(error);
      }
      return;
    }
    if (underWay === mine) {
      free();
      try {
        onPage(page);
      } catch (error) {
        onError(error);
      }
    }
  }

  return { next, reset: free, isLoading: () => underWay !== undefined };
}
