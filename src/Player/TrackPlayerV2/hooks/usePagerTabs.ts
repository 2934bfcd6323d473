import { type RefObject, useCallback, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type {
  PagerViewOnPageScrollEvent,
  PagerViewOnPageSelectedEvent,
  PagerViewRef,
  PageScrollStateChangedNativeEvent,
} from 'react-native-pager-view';

interface PagerTabs {
  pager: RefObject<PagerViewRef | null>;
  /** Index of the current page. After a tap on a tab, it is already the page that the pager is moving to. */
  tabIndex: number;
  /** Position of the pager in pages, fractional during a swipe. Its changes do not render anything. */
  scrollOffset: Animated.Value;
  setTabIndex(index: number): void;
  pagerEvents: {
    onPageScroll(event: PagerViewOnPageScrollEvent): void;
    onPageSelected(event: PagerViewOnPageSelectedEvent): void;
    onPageScrollStateChanged(event: PageScrollStateChangedNativeEvent): void;
  };
}

/**
 * Keeps tabs and pager on the same page. After a swipe, phones differ in whether they report the new page
 * before or after the pager has stopped. So the tab changes at the later of the two events.
 */
export function usePagerTabs(onTabSet: (index: number) => void): PagerTabs {
  const pager = useRef<PagerViewRef>(null);
  const [tabIndex, showTab] = useState(0);
  const [scrollOffset] = useState(() => new Animated.Value(0));
  const latest = useRef({ tabIndex: 0, scrollOffset: 0, isResting: true });

  const setTabIndex = useCallback(
    (index: number) => {
      latest.current.tabIndex = index;
      pager.current?.setPage(index);
      showTab(index);
      onTabSet(index);
    },
    [onTabSet],
  );

  const showSettledPage = useCallback(
    (position: number) => {
      if (latest.current.isResting && position !== latest.current.tabIndex) {
        setTabIndex(position);
      }
    },
    [setTabIndex],
  );
  const onPageScroll = useCallback(
    ({ nativeEvent }: PagerViewOnPageScrollEvent) => {
      latest.current.scrollOffset = nativeEvent.position + nativeEvent.offset;
      scrollOffset.setValue(latest.current.scrollOffset);
    },
    [scrollOffset],
  );
  const onPageSelected = useCallback(
    ({ nativeEvent }: PagerViewOnPageSelectedEvent) => showSettledPage(nativeEvent.position),
    [showSettledPage],
  );
  const onPageScrollStateChanged = useCallback(
    ({ nativeEvent }: PageScrollStateChangedNativeEvent) => {
      latest.current.isResting = nativeEvent.pageScrollState === 'idle';
      showSettledPage(Math.round(latest.current.scrollOffset));
    },
    [showSettledPage],
  );

  return {
    pager,
    tabIndex,
    scrollOffset,
    setTabIndex,
    pagerEvents: { onPageScroll, onPageSelected, onPageScrollStateChanged },
  };
}
