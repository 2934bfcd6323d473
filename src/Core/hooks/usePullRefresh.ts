import { useCallback, useRef, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

export interface Refresh {
  isRefreshing: boolean;
  onRefresh: () => void;
}

/**
 * For `PullToRefresh`. `run` loads the data. Until its promise settles, the spinner is shown and a second refresh
 * is ignored. To refresh without a pull, set `isRefreshing`: the refresh control then calls `onRefresh`.
 */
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
