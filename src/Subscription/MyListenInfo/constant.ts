import { Platform } from 'react-native';
import type { ScreenDimensions } from 'src/Common/hostProps';

/** Identifies this page in the host's manage-mode calls and events. */
export const PageType = 'mylisten';

export const HeaderHeight = 162;
/** Space above the card with the listening data, in points. */
export const HeaderHeightTopSpace = Platform.OS === 'android' ? 8 : 0;
export const commonSpace = 16;
/** Height of the host's bar with sub-tabs, in points. */
export const navBarHeight = 56;

export const PlayHistoryListenSummaryKey = 'PlayHistoryListenSummary';
export const PlayHistoryListenSummaryScope = 'PlayHistoryListenSummaryScope';
export const PlayHistoryListenHistoryKey = 'PlayHistoryListenHistory';
export const PlayHistoryListenHistoryScope = 'PlayHistoryListenHistoryScope';

/** On iOS the page extends under the host's bars, on Android it starts below them. */
export function topOfPage({ safeAreaInsets, statusBarHeight, navigationBarHeight }: ScreenDimensions) {
  if (Platform.OS !== 'ios') {
    return { topInset: 0, pinTop: -2 };
  }
  const bars = (safeAreaInsets.top || statusBarHeight) + navigationBarHeight + navBarHeight;
  return { topInset: bars + 7, pinTop: bars - 2 };
}
