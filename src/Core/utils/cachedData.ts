// Loads what a screen shows: first the stored answer, then the server's, then further pages. A screen only
// supplies its requests; `useCachedData` connects them to a component. These rules hold for all screens:
//
// - The newest answer wins, on screen and in the storage. It is stored even after the screen has closed,
//   because the stored copy may be what crashed the screen.
// - The status "fail" means that there is nothing to show. A failure never removes data from the screen.
// - Further pages are requested one at a time. A changed first page replaces all rows, so the further pages
//   go too. If the list had already reported its end, the next page is requested at once, because a list
//   reports its end only once for the same number of rows.
// - `refresh` returns a list to its first page. `refreshQuietly` keeps the rows if a page has been added
//   meanwhile.
// - If an answer equals the data that was on screen when it was requested, nothing changes, and what the
//   viewer has edited since then stays. In any other answer the unchanged parts keep their identity, so that
//   only changed rows render again. Rows are compared by position: a new first row renders all of them again.

import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { StoredAnswer } from 'src/Common/LKStorage';
import { createListeners } from 'src/Common/listeners';
import { createPaging } from './paging';
import { shareStructure } from './structuralSharing';

/** "read" reads the stored answer. The others are requests to the server. */
type RequestKind = 'read' | 'load' | 'refresh' | 'refreshQuietly' | 'loadMore';

/**
 * `Data` is everything that the screen shows, further pages included. `Page` is the server's answer for one
 * further page.
 */
export interface CachedDataSource<Data, Page = Data> {
  /**
   * False while it is not known yet what to request. Nothing is loaded then, and the status stays "loading".
   */
  isReady?: boolean;
  /** Reads what `save` has stored, with `LKStorage.getAnswer`. If this rejects, the load has failed. */
  read(): Promise<StoredAnswer<Data> | null>;
  /**
   * Requests the first page. `shown` is the data on screen, for requests that send its `synckey` back. `kind`
   * is "load", "refresh" or "refreshQuietly".
   */
  fetch(shown: Data | undefined, kind: RequestKind): Promise<Data | null | undefined>;
  save(answer: Data): unknown;
  /**
   * Returns false for an answer that must be neither shown nor stored. Without it, only null and undefined
   * are unusable.
   */
  isUsable?(data: Data): boolean;
  onError(error: unknown, kind: RequestKind): void;
  nextPage?: {
    /**
     * Whether the server has a page after `data`. `isStored` is true for data of an earlier visit, whose
     * cursor may be outdated.
     */
    exists(data: Data, isStored: boolean): boolean | number | undefined;
    fetch(data: Data): Promise<Page | null | undefined>;
    append(data: Data, page: Page): Data;
  };
}

interface CachedDataState<Data> {
  data: Data | undefined;
  status: LoadingStatus;
  /**
   * True if the last load or refresh has failed. Only for screens that must not present old data as current.
   */
  hasFailed: boolean;
  hasMore: boolean;
  isLoadingMore: boolean;
}

export type CachedData<Data> = ReturnType<typeof createCachedData<Data, unknown>>;

export function createCachedData<Data, Page = Data>(source: CachedDataSource<Data, Page>) {
  const { nextPage } = source;
  const listeners = createListeners();
  const paging = createPaging((isLoadingMore) => change({ isLoadingMore }));
  let state: CachedDataState<Data> = {
    data: undefined,
    status: 'loading',
    hasFailed: false,
    hasMore: false,
    isLoadingMore: false,
  };
  let isOpen = false;
  let isStored = false;
  /** True once the list has reported its end. It does not report it again for the same number of rows. */
  let hasReachedEnd = false;
  let pagesAdded = 0;
  let requestsSent = 0;
  let newestAnswer = 0;
  /** Number of loads and refreshes in progress. Quiet refreshes do not count. */
  let loadsUnderWay = 0;

  function change(fields: Partial<CachedDataState<Data>>): void {
    if (!isOpen) {
      return;
    }
    const next = { ...state, ...fields };
    const { data, hasFailed } = next;
    next.hasMore = data !== undefined && Boolean(nextPage?.exists(data, isStored));
    if (data !== undefined) {
      next.status = 'idle';
    } else if (loadsUnderWay > 0) {
      next.status = 'loading';
    } else {
      next.status = hasFailed ? 'fail' : 'idle';
    }
    const names = Object.keys(next) as (keyof CachedDataState<Data>)[];
    if (names.some((name) => next[name] !== state[name])) {
      state = next;
      listeners.notify();
    }
  }

  const isUsable = (data: Data | null | undefined): data is Data =>
    data != null && (source.isUsable?.(data) ?? true);

  async function request(kind: RequestKind): Promise<void> {
    requestsSent += 1;
    const number = requestsSent;
    const shown = state.data;
    const pagesShown = pagesAdded;
    const isQuiet = kind === 'refreshQuietly';
    try {
      const answer = await source.fetch(shown, kind);
      if (number < newestAnswer) {
        return;
      }
      newestAnswer = number;
      change({ hasFailed: false });
      if (!isUsable(answer)) {
        return;
      }
      source.save(answer);
      const next = shareStructure(shown, answer) as Data;
      const isUnchanged = next === shown;
      const hasNewPage = pagesAdded !== pagesShown;
      if (!isOpen || (isQuiet && hasNewPage && !isUnchanged)) {
        return;
      }
      isStored = false;
      if (isUnchanged) {
        // Updates `hasMore`: rows confirmed by the server may have a next page.
        change({});
      } else {
        // The list may not have measured the added page yet. It then sees no change in length and does not
        // report its end again.
        hasReachedEnd ||= hasNewPage;
        paging.reset();
        // Compares again, because another answer may have changed the data meanwhile.
        change({ data: shareStructure(state.data, next) as Data });
      }
      if (hasReachedEnd) {
        loadMore();
      }
    } catch (error) {
      source.onError(error, kind);
      if (number >= newestAnswer && !isQuiet) {
        change({ hasFailed: true });
      }
    }
  }

  async function whileLoading(work: () => Promise<void>): Promise<void> {
    if (source.isReady === false) {
      return;
    }
    loadsUnderWay += 1;
    change({ hasFailed: false });
    await work();
    loadsUnderWay -= 1;
    change({});
  }

  /** Shows the stored answer if there is no data yet, then the server's answer. Also for the retry button. */
  const load = () =>
    whileLoading(async () => {
      let stored: Data | null = null;
      try {
        stored = state.data === undefined ? await source.read() : null;
      } catch (error) {
        source.onError(error, 'read');
        change({ hasFailed: true });
        return;
      }
      try {
        if (state.data === undefined && isUsable(stored)) {
          isStored = true;
          change({ data: stored });
        }
      } catch (error) {
        // A stored answer that the screen cannot handle counts as none. Otherwise each retry would fail on it again.
        source.onError(error, 'read');
      }
      // No `await` before this: React would render the stored answer first and delay the request. It is also
      // sent if that answer has crashed the screen, because it must then be replaced.
      await request('load');
    });

  /** For pull-to-refresh. Resolves when the server has answered or the request has failed. */
  const refresh = () => whileLoading(() => request('refresh'));

  /** For a viewer who returns to the screen. A failure is not shown. */
  function refreshQuietly(): void {
    if (source.isReady !== false) {
      request('refreshQuietly');
    }
  }

  /** For the list's `onEndReached`. Does nothing while a page is loading or after the last page. */
  function loadMore(): void {
    const { data } = state;
    if (!nextPage || data === undefined) {
      return;
    }
    hasReachedEnd = true;
    if (!nextPage.exists(data, isStored)) {
      return;
    }
    paging.next({
      fetch: () => nextPage.fetch(data),
      onPage: (page) => {
        if (page != null && state.data !== undefined) {
          pagesAdded += 1;
          hasReachedEnd = false;
          change({ data: nextPage.append(state.data, page) });
        }
      },
      onError: (error) => source.onError(error, 'loadMore'),
    });
  }

  /** Applies an edit by the viewer to the data on screen. It is not stored. */
  function update(edit: (data: Data) => Data): void {
    if (state.data !== undefined) {
      change({ data: edit(state.data) });
    }
  }

  /**
   * Starts the first load. Returns a function that closes the screen's data: later answers are stored but not
   * shown.
   */
  function open(): () => void {
    isOpen = true;
    load();
    return () => {
      isOpen = false;
    };
  }

  return {
    subscribe: listeners.subscribe,
    getState: () => state,
    open,
    load,
    refresh,
    refreshQuietly,
    loadMore,
    update,
  };
}
