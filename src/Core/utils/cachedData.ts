// Loads what a screen shows: the stored answer first, then the server's answer, then further pages. A screen gives only
// its requests; `useCachedData` connects them to a component. These rules hold for all screens:
//
// - The newest answer wins, on screen and in the storage. It is stored even after the screen has closed, because the
//   stored copy may be what made the screen fail.
// - "fail" means that there is nothing to show. Once there is, a failure changes nothing on screen.
// - Further pages are requested one at a time, and belong to the first page that they followed. When another first page
//   replaces the rows, those pages go, and the next page is requested at once if the list had reached its end: a list
//   reports its end only once for rows of the same length.
// - `refresh` brings a list back to its first page. `refreshQuietly` keeps the rows if a page has been added meanwhile.
// - An answer equal to the data on screen when it was requested changes nothing, so what the viewer has done since stays.
//   In any other answer the parts that are equal keep their identity, so that only changed rows render again.

import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { StoredAnswer } from 'src/Common/LKStorage';
import { createListeners } from './listeners';
import { createPaging } from './paging';
import { keepIfSame } from './records';

/** What failed: reading the stored answer, or a request by what it was made for. */
export type Step = 'read' | 'load' | 'refresh' | 'refreshQuietly' | 'loadMore';

/** `Data` is what the screen shows, a further page included; `Page` is the answer for a further page. */
export interface CachedDataSource<Data, Page = Data> {
  /** False while it is not known yet what to request. Nothing is loaded then, and the status stays "loading". */
  isReady?: boolean;
  /** The copy that `save` has stored, read with `LKStorage.getAnswer`. If this rejects, the load has failed. */
  read(): Promise<StoredAnswer<Data> | null>;
  /**
   * Requests the first page. `shown` is the data on screen, for requests that send its `synckey` back; `step` is "load",
   * "refresh" or "refreshQuietly".
   */
  fetch(shown: Data | undefined, step: Step): Promise<Data | null | undefined>;
  save(answer: Data): unknown;
  /** An answer that is not usable is neither shown nor stored. Without this, every answer but null is. */
  isUsable?(data: Data): boolean;
  onError(error: unknown, step: Step): void;
  nextPage?: {
    /** Whether the server has more than `data`. `isStored`: it comes from an earlier visit, with that visit's cursor. */
    exists(data: Data, isStored: boolean): unknown;
    fetch(data: Data): Promise<Page | null | undefined>;
    append(data: Data, page: Page): Data;
  };
}

export interface CachedDataState<Data> {
  data: Data | undefined;
  status: LoadingStatus;
  /** The last load or refresh has failed. Only a screen that must not pass old data for new needs this. */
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
  /** The list has reported its end, and will not do so again for as many rows. */
  let hasReachedEnd = false;
  let pagesAdded = 0;
  let requestsSent = 0;
  let newestAnswer = 0;
  /** Loads whose end the viewer waits for; a quiet refresh is none of them. */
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

  async function request(step: Step): Promise<void> {
    requestsSent += 1;
    const number = requestsSent;
    const shown = state.data;
    const pagesShown = pagesAdded;
    const isQuiet = step === 'refreshQuietly';
    try {
      const answer = await source.fetch(shown, step);
      if (number < newestAnswer) {
        return;
      }
      newestAnswer = number;
      change({ hasFailed: false });
      if (!isUsable(answer)) {
        return;
      }
      source.save(answer);
      const next = keepIfSame(shown, answer) as Data;
      const isUnchanged = next === shown;
      const hasNewPage = pagesAdded !== pagesShown;
      if (!isOpen || (isQuiet && hasNewPage && !isUnchanged)) {
        return;
      }
      isStored = false;
      if (isUnchanged) {
        // Stored rows may have a next page now that the server has confirmed them.
        change({});
      } else {
        // The list may not have measured the new page yet, and then takes the next rows for those before it.
        hasReachedEnd ||= hasNewPage;
        paging.reset();
        // Another answer may have come meanwhile.
        change({ data: keepIfSame(state.data, next) as Data });
      }
      if (hasReachedEnd) {
        loadMore();
      }
    } catch (error) {
      source.onError(error, step);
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

  /** Shows the stored answer if there is nothing to show yet, then the server's. For the retry button too. */
  const load = () =>
    whileLoading(async () => {
      try {
        const stored = state.data === undefined ? await source.read() : null;
        if (state.data === undefined && isUsable(stored)) {
          isStored = true;
          change({ data: stored });
        }
      } catch (error) {
        source.onError(error, 'read');
        change({ hasFailed: true });
        return;
      }
      // No `await` before this: React would render the stored answer first, and the request would leave that much later.
      await request('load');
    });

  /** For the viewer's pull. Resolves when the server has answered or failed. */
  const refresh = () => whileLoading(() => request('refresh'));

  /** For a return to the screen: a failure is not shown. */
  function refreshQuietly(): void {
    if (source.isReady !== false) {
      request('refreshQuietly');
    }
  }

  /** For the list's end. Does nothing while a page is under way, and after the last one. */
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
      ask: () => nextPage.fetch(data),
      take: (page) => {
        if (page != null && state.data !== undefined) {
          pagesAdded += 1;
          hasReachedEnd = false;
          change({ data: nextPage.append(state.data, page) });
        }
      },
      fail: (error) => source.onError(error, 'loadMore'),
    });
  }

  /** For what the viewer does to the data. Nothing is stored. */
  function update(edit: (data: Data) => Data): void {
    if (state.data !== undefined) {
      change({ data: edit(state.data) });
    }
  }

  /** Starts the first load. Returns the function that closes it: answers still on their way are stored, not shown. */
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
