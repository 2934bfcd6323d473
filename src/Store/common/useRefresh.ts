// Refreshes a list. The refresh control calls `onRefresh` after a pull, and also when `isRefreshing` becomes
// true. A refresh without a pull therefore only sets `isRefreshing`.

import { useCallback, useEffect, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { AppTab } from 'src/Core/Constant';

export interface Refresh {
  isRefreshing: boolean;
  onRefresh: () => void;
}

/** `run` loads the data. Until its promise settles, the spinner is shown and a second refresh is ignored. */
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
/** Milliseconds that the animated scroll to the top takes. The spinner is shown after it. */
const SCROLL_TIME = 250;

interface AutoRefreshOptions {
  rnAppId: Id;
  /** Start of the last refresh, in milliseconds since the epoch. */
  clock: { lastRefresh: number };
  /** Whether a list is shown. Without its refresh control there can be no refresh. */
  hasList: boolean;
  isAtTop: () => boolean;
  scrollToTop: () => void;
  run: () => Promise<unknown>;
}

/** Refreshes after a pull, a second tap on the explore tab, and when the viewer returns after an hour. */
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
  const scrollTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const start = (isThrottled: boolean, cause: string) => {
    if (!hasList || isRefreshing || scrollTimer.current) {
      return;
    }
    if (isThrottled && Math.abs(Date.now() - clock.lastRefresh) <= HOUR) {
      return;
    }
    console.log(`[StoreList] do sync from ${cause}`);
    if (isAtTop()) {
      setIsRefreshing(true);
    } else {
      scrollTimer.current = setTimeout(() => {
        scrollTimer.current = undefined;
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
      clearTimeout(scrollTimer.current);
      scrollTimer.current = undefined;
    };
  }, [hasList]);

  return { isRefreshing, onRefresh };
}
