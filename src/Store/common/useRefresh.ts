// Refreshing a list. The refresh control calls `onRefresh` after a pull, and also when `isRefreshing` is turned on: a
// refresh by tab or by exposure only does the latter.

import { useCallback, useEffect, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { AppTab } from 'src/Core/Constant';

export interface Refresh {
  isRefreshing: boolean;
  onRefresh: () => void;
}

/** `run` does the refresh, one at a time; the spinner shows until it settles. */
export function usePullRefresh(run: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isRunning = useRef(false);
  const latest = useLatestRef(run);
  const onRefresh = useCallback(() => {
    if (isRunning.current) {
      return;
    }
    isRunning.current = true;
    setIsRefreshing(true);
    const end = () => {
      isRunning.current = false;
      setIsRefreshing(false);
    };
    latest.current().then(end, end);
  }, []);
  return { isRefreshing, onRefresh, setIsRefreshing };
}

const HOUR = 3_600_000;
/** Milliseconds that the animated scroll gets to reach the top before the spinner shows. */
const SCROLL_TIME = 250;

interface AutoRefreshOptions {
  rnAppId: Id;
  /** Holds when the last refresh began, in milliseconds. */
  clock: { lastRefresh: number };
  /** A list with a refresh control is on show. Without one nobody would carry a refresh out. */
  hasList: boolean;
  isAtTop: () => boolean;
  scrollToTop: () => void;
  run: () => Promise<unknown>;
}

/** Pull-to-refresh, plus a refresh on a second tap on the explore tab, and on coming back after an hour. */
export function useAutoRefresh({
  rnAppId,
  clock,
  hasList,
  isAtTop,
  scrollToTop,
  run,
}: AutoRefreshOptions): Refresh {
  const { isRefreshing, onRefresh, setIsRefreshing } = usePullRefresh(() => {
    clock.lastRefresh = Date.now();
    return run();
  });
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const start = (isThrottled: boolean, cause: string) => {
    if (!hasList || isRefreshing || waiting.current) {
      return;
    }
    if (isThrottled && Math.abs(Date.now() - clock.lastRefresh) <= HOUR) {
      return;
    }
    console.log(`[StoreList] do sync from ${cause}`);
    if (isAtTop()) {
      setIsRefreshing(true);
    } else {
      waiting.current = setTimeout(() => {
        waiting.current = undefined;
        setIsRefreshing(true);
      }, SCROLL_TIME);
    }
    scrollToTop();
  };

  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    if (curTabIndex !== AppTab.explore) {
      return;
    }
    const isOtherTab = curTabIndex !== preTabIndex;
    start(isOtherTab, isOtherTab ? 'clickDiffTab' : 'clickSameTab');
  });
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => isExposed && start(true, 'expose'));

  useEffect(() => {
    if (!hasList) {
      return undefined;
    }
    return () => {
      clearTimeout(waiting.current);
      waiting.current = undefined;
    };
  }, [hasList]);

  return { isRefreshing, onRefresh };
}
