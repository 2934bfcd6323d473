import { useEffect, useRef } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { AppTab } from 'src/Core/Constant';
import { type Refresh, usePullRefresh } from 'src/Core/hooks/usePullRefresh';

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
