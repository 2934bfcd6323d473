import type { ReactElement, ReactNode } from 'react';
import { Platform, type RefreshControlProps } from 'react-native';
import OVPullRefreshControl from 'src/Common/components/NativeView/OVPullRefreshControl';
import type { Refresh } from 'src/Core/hooks/usePullRefresh';

interface PullToRefreshProps {
  refresh: Refresh;
  /** Space above the list's first row, in points. */
  insetTop: number;
  /** Distance in points from the first row up to the start of the iOS spinner. */
  spinnerLift?: number;
  /** Renders the list. Pass the argument to its `refreshControl`. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactNode;
}

const PULL_DISTANCE = 64;
const fill = { flex: 1 };

/** The host's refresh control, for `usePullRefresh`. It is inside the list on iOS and around it on Android. */
export default function PullToRefresh({ refresh, insetTop, spinnerLift = 0, children }: PullToRefreshProps) {
  const control = {
    refreshing: refresh.isRefreshing,
    onRefresh: refresh.onRefresh,
    targetRefreshOffset: PULL_DISTANCE,
  };
  return (
    <OVPullRefreshControl {...control} isWrapper style={fill} insetTop={insetTop}>
      {children(
        Platform.OS === 'ios' ? (
          <OVPullRefreshControl
            {...control}
            isWrapper={false}
            insetTop={insetTop - spinnerLift}
            topOffset={34}
          />
        ) : undefined,
      )}
    </OVPullRefreshControl>
  );
}
