// What one mounted feed holds, and when it loads, refreshes and pages. The guards are plain fields, not render state: on
// iOS two refresh controls call back for one refresh before anything has rendered.

import { LayoutAnimation, Platform } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { latestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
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

// All in milliseconds.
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

/** Shared by every feed of the script. */
const shared = {
  /** Feeds that have started a refresh and not finished it. */
  refreshing: new Set<ExploreFeed>(),
  lastRefreshTime: Date.now(),
  /** The album card that was tapped last and has not had its related card yet. */
  relatedItemId: '',
};

export interface FeedState {
  status: LoadingStatus;
  isEmpty: boolean;
  data?: ExploreFeedPage | null;
  refreshing: boolean;
  visible: boolean;
  exposed: boolean;
  forceOssLogReportCount: number;
}

function showFailure(tag: string, error: unknown): void {
  console.log(tag, error);
  showError('数据加载失败');
}

export class ExploreFeed {
  private state: FeedState = {
    status: 'loading',
    isEmpty: false,
    refreshing: false,
    visible: false,
    exposed: false,
    forceOssLogReportCount: 0,
  };
  private readonly listeners = new Set<() => void>();
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private readonly paging = createPaging();
  private readonly firstPageRequests = latestRequest();
  private vid: Id | undefined;
  private isClosed = false;
  private clickIds: string[] = [];
  private isPulling = false;
  private forcesNext = false;
  private wasHidden = false;
  private wasNoviceTapped = false;

  readonly getState = (): FeedState => this.state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  open(vid: Id | undefined): void {
    this.isClosed = false;
    this.vid = vid;
    void this.load();
  }

  /** A first page under way is still stored: the stored one may hold what made the feed fail. */
  close(): void {
    this.isClosed = true;
    this.paging.reset();
    this.timers.forEach(clearTimeout);
    this.timers.clear();
    shared.refreshing.delete(this);
  }

  /** Shows the cached page, then the server's. */
  readonly load = async (): Promise<void> => {
    const { vid } = this;
    const isLatest = this.firstPageRequests.begin();
    let cached: ExploreFeedPage | null;
    try {
      cached = await api.loadExploreList(vid);
    } catch (error) {
      console.log('loadExploreList error', error);
      if (isLatest()) {
        this.set({ status: 'fail', isEmpty: true });
      }
      return;
    }
    if (!isLatest()) {
      return;
    }
    if (isUsable(cached)) {
      this.replaceData(cached);
    }
    const isEmpty = !isUsable(cached);
    try {
      const page = await api.fetchExploreList();
      if (isLatest() && isUsable(page)) {
        api.saveExploreList(vid, page);
        this.replaceData(page);
      } else if (isLatest()) {
        this.set({ status: 'idle', isEmpty });
      }
    } catch (error) {
      console.log('fetchExploreList error', error);
      if (isLatest()) {
        this.set({ status: isEmpty ? 'fail' : 'idle', isEmpty });
      }
    }
  };

  requestRefresh({ throttled }: { throttled: boolean }): void {
    const isDue = !throttled || Math.abs(Date.now() - shared.lastRefreshTime) > REFRESH_THROTTLE;
    if (isDue && shared.refreshing.size === 0) {
      shared.refreshing.add(this);
      this.startRefresh();
    }
  }

  /** During a refresh, the forced one starts when that has ended. */
  readonly forceRefresh = (): void => {
    this.forcesNext = true;
    this.startRefresh();
  };

  /** The refresh control calls this after a pull, and when `refreshing` turns on. */
  readonly onRefresh = async (): Promise<void> => {
    if (this.isPulling) {
      return;
    }
    const { vid } = this;
    const started = Date.now();
    const force = Number(this.forcesNext);
    this.forcesNext = false;
    this.isPulling = true;
    shared.refreshing.add(this);
    shared.lastRefreshTime = started;
    this.set({ refreshing: true });
    try {
      const page = await api.fetchExploreList(force);
      if (isUsable(page) && vid === this.vid) {
        // A first load that is still under way would bring an older page.
        this.firstPageRequests.cancel();
        api.saveExploreList(vid, page);
        this.clickIds = [];
        this.replaceData(page, { forceOssLogReportCount: this.state.forceOssLogReportCount + 1 });
      }
    } catch (error) {
      if (!this.isClosed) {
        showFailure('fetchExploreList error', error);
      }
    }
    const wasQuick = Date.now() - started < SPINNER_AFTER_QUICK_ANSWER;
    this.after(wasQuick ? SPINNER_AFTER_QUICK_ANSWER : SPINNER_AFTER_SLOW_ANSWER, () => this.endRefresh());
  };

  readonly loadMore = (): void => {
    const { data } = this.state;
    if (isUsable(data)) {
      void this.paging.next({
        ask: () => api.loadMoreExploreList(data.sessionId, this.clickIds),
        take: (page) => this.set({ data: mergeExploreListData(this.state.data, page) }),
        fail: (error) => showFailure('loadMoreExploreList error', error),
      });
    }
  };

  setVisible(visible: boolean): void {
    this.set({ visible });
    if (!visible) {
      this.wasHidden = true;
      return;
    }
    this.expose();
    this.requestRefresh({ throttled: true });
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
      this.clickIds = [...this.clickIds.filter((other) => other !== itemId), itemId];
    }
  };

  readonly onClickAlbumCard = (itemId: string | undefined): void => {
    this.onClickCard(itemId);
    shared.relatedItemId = itemId ?? '';
  };

  readonly onClickNoviceCard = (itemId: string | undefined): void => {
    this.onClickCard(itemId);
    this.wasNoviceTapped = true;
  };

  readonly handleClickDisappear = (item: ExploreItem): void => {
    this.after(DISAPPEAR_DELAY, () => this.set({ data: withoutItem(this.state.data, item) }));
  };

  readonly onClickSubscribe = (vid: number): void => {
    const { data } = this.state;
    this.set({ data: data && { ...data, users: withFollowFlipped(withoutNulls(data.users), vid) } });
  };

  private startRefresh(): void {
    const hasControl = this.state.status === 'idle' && !this.state.isEmpty;
    if (hasControl) {
      this.set({ refreshing: true });
    } else {
      void this.onRefresh();
    }
  }

  private endRefresh(): void {
    this.isPulling = false;
    if (this.forcesNext) {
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
      this.set({ exposed: true, forceOssLogReportCount: this.state.forceOssLogReportCount + 1 });
    } else {
      this.after(FIRST_EXPOSURE_ON_IOS, () => this.wasHidden || this.set({ exposed: true }));
    }
  }

  private async insertRelated(): Promise<void> {
    const itemId = shared.relatedItemId;
    if (!itemId) {
      return;
    }
    shared.relatedItemId = '';
    try {
      const related = await api.fetchRelatedExploreItem(itemId, this.state.data?.sessionId ?? '');
      const data = insertExploreRelatedItem(itemId, this.state.data, related);
      if (data !== this.state.data && !this.isClosed) {
        LayoutAnimation.configureNext(INSERT_ANIMATION);
        this.set({ data });
      }
    } catch (error) {
      console.log('checkRelateItem', error);
    }
  }

  private replaceData(data: ExploreFeedPage, more?: Partial<FeedState>): void {
    this.paging.reset();
    this.set({ status: 'idle', isEmpty: false, data, ...more });
  }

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
    if (names.some((name) => change[name] !== this.state[name])) {
      this.state = { ...this.state, ...change };
      for (const listener of this.listeners) {
        listener();
      }
    }
  }
}
