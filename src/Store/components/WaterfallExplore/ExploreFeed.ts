// The state of one mounted feed: loading, refreshing and paging. The flags are plain fields instead of React
// state, because on iOS two refresh controls call back for the same refresh before the next render.

import { LayoutAnimation, Platform } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { createForEachAccount } from 'src/Common/hostCall';
import type { Id } from 'src/Common/hostRecords';
import { createListeners } from 'src/Common/listeners';
import { type CachedData, createCachedData } from 'src/Core/utils/cachedData';
import { showError } from 'src/Core/utils/showError';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api from './api';
import {
  insertExploreRelatedItem,
  isUsable,
  mergeExploreListData,
  withFollowFlipped,
  withoutItem,
} from './feedData';
import type { ExploreFeedPage, ExploreItem } from './interface';

// Times in milliseconds.
const REFRESH_THROTTLE = 3_600_000;
const FIRST_EXPOSURE_ON_IOS = 1500;
const SPINNER_AFTER_QUICK_ANSWER = 500;
const SPINNER_AFTER_SLOW_ANSWER = 100;
const DISAPPEAR_DELAY = 1000;

const INSERT_ANIMATION = {
  duration: 200,
  create: { type: 'easeInEaseOut', property: 'opacity' },
  update: { type: 'easeInEaseOut', springDamping: 0.7 },
} as const;

/** Shared by all feeds in this JavaScript context. */
const shared = {
  /** Feeds that are refreshing. */
  refreshing: new Set<ExploreFeed>(),
  lastRefreshTime: Date.now(),
};

/** The last album card that was tapped in any feed, until its related card is requested. */
const tappedAlbum = createForEachAccount(() => ({ itemId: '' }));

/**
 * Never changed in place: `set` replaces the whole object, so a comparison by reference detects a
 * change.
 */
export interface FeedState {
  status: LoadingStatus;
  /**
   * True once loading has ended without data, so also after a failure with nothing to show.
   */
  isEmpty: boolean;
  data?: ExploreFeedPage | null;
  refreshing: boolean;
  visible: boolean;
  exposed: boolean;
  /**
   * A copy of `reportCount`. A higher number makes the cards report again.
   */
  forceOssLogReportCount: number;
}

/**
 * Keyed by the step that failed in the cached data.
 */
const FAILURES = {
  read: 'loadExploreList error',
  load: 'fetchExploreList error',
  refresh: 'fetchExploreList error',
  refreshQuietly: 'fetchExploreList error',
  loadMore: 'loadMoreExploreList error',
};

/**
 * Combines the page held by the cached data with flags of its own into one `FeedState`. Call
 * `open` before anything that needs the page, and `close` at the end. Closing cancels the timers,
 * but a request that is under way can still finish and be saved.
 */
export class ExploreFeed {
  private state: FeedState = {
    status: 'loading',
    isEmpty: false,
    refreshing: false,
    visible: false,
    exposed: false,
    forceOssLogReportCount: 0,
  };
  private readonly listeners = createListeners();
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private cached?: CachedData<ExploreFeedPage>;
  private closeCached?: () => void;
  private isClosed = false;
  private reportCount = 0;
  /**
   * Without duplicates, the latest tap last.
   */
  private clickIds: string[] = [];
  /**
   * True from the start of `onRefresh` until `endRefresh`, including the spinner's delay.
   * `state.refreshing` can be true earlier, while the control has yet to call back.
   */
  private isRefreshRunning = false;
  /**
   * Stays set until the next refresh request takes it.
   */
  private isNextForced = false;
  /**
   * Never reset: after the first hiding, each later showing on iOS counts as exposed at once.
   */
  private wasHidden = false;
  private wasNoviceTapped = false;

  readonly getState = (): FeedState => this.state;

  readonly subscribe = this.listeners.subscribe;

  /** Loads this viewer's feed. It replaces another viewer's. */
  open(vid: Id | undefined): void {
    this.isClosed = false;
    this.closeCached?.();
    const cached = createCachedData<ExploreFeedPage>({
      read: () => api.loadExploreList(vid),
      // Only a refresh goes through the method that sends `force` and clears the tapped ids.
      fetch: (_shown, step) => (step === 'refresh' ? this.fetchForRefresh() : api.fetchExploreList()),
      save: (page) => api.saveExploreList(vid, page),
      isUsable,
      onError: (error, step) => {
        console.log(FAILURES[step], error);
        // Other failures, such as that of the first load, are only logged.
        if (!this.isClosed && (step === 'refresh' || step === 'loadMore')) {
          showError('数据加载失败');
        }
      },
      nextPage: {
        exists: () => true,
        fetch: ({ sessionId }) => api.loadMoreExploreList(sessionId, this.clickIds),
        append: mergeExploreListData,
      },
    });
    cached.subscribe(() => {
      const { data, status } = cached.getState();
      const isEmpty = status !== 'loading' && !data;
      // The page and the count change in one step, so the cards of a refreshed page are not drawn
      // with the old count.
      this.set({ data, status, isEmpty, forceOssLogReportCount: this.reportCount });
    });
    this.cached = cached;
    this.closeCached = cached.open();
  }

  close(): void {
    this.isClosed = true;
    this.closeCached?.();
    this.timers.forEach(clearTimeout);
    this.timers.clear();
    // A closed feed left in the set would keep every feed from passing the check in
    // `requestRefresh`.
    shared.refreshing.delete(this);
  }

  readonly load = () => this.cached?.load();

  requestRefresh({ throttled }: { throttled: boolean }): void {
    // The absolute value also lets a refresh through if the clock was set back by more than an
    // hour.
    const isDue = !throttled || Math.abs(Date.now() - shared.lastRefreshTime) > REFRESH_THROTTLE;
    if (isDue && shared.refreshing.size === 0) {
      // Added before the control calls back, so that another feed shown in the meantime does not
      // refresh too.
      shared.refreshing.add(this);
      this.startRefresh();
    }
  }

  /** Refreshes now, or after the refresh that is running. */
  readonly forceRefresh = (): void => {
    this.isNextForced = true;
    this.startRefresh();
  };

  /** Called by the refresh control after a pull, and when `refreshing` becomes true. */
  readonly onRefresh = async (): Promise<void> => {
    if (this.isRefreshRunning) {
      return;
    }
    const started = Date.now();
    // Set before the first `await`, so a second callback for the same refresh returns at the check
    // above.
    this.isRefreshRunning = true;
    shared.refreshing.add(this);
    shared.lastRefreshTime = started;
    this.set({ refreshing: true });
    await this.cached?.refresh();
    this.set({ forceOssLogReportCount: this.reportCount });
    // An answer after 200 ms keeps the spinner until about 700 ms, one after 900 ms until about
    // 1000 ms.
    const wasQuick = Date.now() - started < SPINNER_AFTER_QUICK_ANSWER;
    this.after(wasQuick ? SPINNER_AFTER_QUICK_ANSWER : SPINNER_AFTER_SLOW_ANSWER, () => this.endRefresh());
  };

  readonly loadMore = (): void => this.cached?.loadMore();

  setVisible(visible: boolean): void {
    this.set({ visible });
    if (!visible) {
      this.wasHidden = true;
      return;
    }
    this.expose();
    if (this.state.status === 'fail') {
      this.load();
    } else {
      this.requestRefresh({ throttled: true });
    }
    void this.insertRelated();
    if (this.wasNoviceTapped) {
      this.wasNoviceTapped = false;
      api.fetchNewUserWelfareStat().then(
        (answer) => console.log('fetchNewUserWelfareStat', answer),
        (error) => console.log('fetchNewUserWelfareStat error', error),
      );
    }
  }

  readonly onClickCard = (itemId: string | undefined): void => {
    if (itemId) {
      // Tapping a when the ids are a, b, c gives b, c, a.
      this.clickIds = [...this.clickIds.filter((other) => other !== itemId), itemId];
    }
  };

  readonly onClickAlbumCard = (itemId: string | undefined): void => {
    this.onClickCard(itemId);
    // A card without an id clears the earlier tap, so no related card is requested.
    tappedAlbum().itemId = itemId ?? '';
  };

  readonly onClickNoviceCard = (itemId: string | undefined): void => {
    this.onClickCard(itemId);
    this.wasNoviceTapped = true;
  };

  readonly handleClickDisappear = (item: ExploreItem): void => {
    // The item is removed from the page as it is after the delay, not as it was at the tap.
    this.after(DISAPPEAR_DELAY, () => this.cached?.update((page) => withoutItem(page, item)));
  };

  readonly onClickSubscribe = (vid: number): void => {
    this.cached?.update((page) => ({
      ...page,
      users: withFollowFlipped(withoutNulls(page.users), vid),
    }));
  };

  /**
   * Where a refresh control exists, setting `refreshing` makes it call `onRefresh`. A feed that is
   * loading, failed or empty has none, so the call is made directly.
   */
  private startRefresh(): void {
    const hasControl = this.state.status === 'idle' && !this.state.isEmpty;
    if (hasControl) {
      this.set({ refreshing: true });
    } else {
      void this.onRefresh();
    }
  }

  private endRefresh(): void {
    // Must come first, or the `onRefresh` below would return at once. For a forced refresh
    // `refreshing` stays true, so the spinner does not stop in between.
    this.isRefreshRunning = false;
    if (this.isNextForced) {
      void this.onRefresh();
    } else {
      shared.refreshing.delete(this);
      this.set({ refreshing: false });
    }
  }

  private expose(): void {
    if (Platform.OS !== 'ios') {
      this.set({ exposed: true });
    } else if (this.wasHidden) {
      this.reportCount += 1;
      this.set({ exposed: true, forceOssLogReportCount: this.reportCount });
    } else {
      // Does nothing if the feed was hidden within the delay. The first exposure does not raise
      // the count.
      this.after(FIRST_EXPOSURE_ON_IOS, () => this.wasHidden || this.set({ exposed: true }));
    }
  }

  private async insertRelated(): Promise<void> {
    const { itemId } = tappedAlbum();
    if (!itemId) {
      return;
    }
    // Cleared before the request, so another showing cannot ask for the same card again. A failed
    // request is not repeated.
    tappedAlbum().itemId = '';
    try {
      const related = await api.fetchRelatedExploreItem(itemId, this.state.data?.sessionId ?? '');
      this.cached?.update((page) => {
        const next = insertExploreRelatedItem(itemId, page, related);
        // The animation applies to the next layout change, whatever it is, so it is set only if
        // this page really changes.
        if (next !== page && !this.isClosed) {
          LayoutAnimation.configureNext(INSERT_ANIMATION);
        }
        return next;
      });
    } catch (error) {
      console.log('checkRelateItem', error);
    }
  }

  /** Requests the first page again. With it the cards are reported anew and the tapped ids are cleared. */
  private async fetchForRefresh() {
    const force = Number(this.isNextForced);
    // Cleared before the `await`, so a `forceRefresh` during this request counts for the next one.
    this.isNextForced = false;
    const page = await api.fetchExploreList(force);
    // After an unusable answer the old cards stay, and with them their tapped ids and count.
    if (isUsable(page)) {
      this.clickIds = [];
      this.reportCount += 1;
    }
    return page;
  }

  /**
   * Timers started here are cancelled by `close`, and a closed feed starts none.
   */
  private after(delay: number, act: () => void): void {
    if (!this.isClosed) {
      const timer = setTimeout(() => {
        this.timers.delete(timer);
        act();
      }, delay);
      this.timers.add(timer);
    }
  }

  private set(change: Partial<FeedState>): void {
    const names = Object.keys(change) as (keyof FeedState)[];
    // Listeners are not notified if no field differs, so repeated calls with the same values are
    // cheap.
    if (names.some((name) => change[name] !== this.state[name])) {
      this.state = { ...this.state, ...change };
      this.listeners.notify();
    }
  }
}
