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
  /** The page that is shown, or that the pager is on its way to by a tap. */
  tabIndex: number;
  /** The pager's position in pages, fractional during a swipe. It changes without a render. */
  scrollOffset: Animated.Value;
  setTabIndex(index: number): void;
  pagerEvents: {
    onPageScroll(event: PagerViewOnPageScrollEvent): void;
    onPageSelected(event: PagerViewOnPageSelectedEvent): void;
    onPageScrollStateChanged(event: PageScrollStateChangedNativeEvent): void;
  };
}

/**
 * Keeps tabs and pager on the same page. Phones report the new page either before or after the pager comes to rest, so
 * a swipe counts at whichever of the two events comes last.
 */
export function usePagerTabs(onTabSet: (index: number) => void): PagerTabs {
  const pager = useRef<PagerViewRef>(null);
  const [tabIndex, showTab] = useState(0);
  const [scrollOffset] = useState(() => new Animated.Value(0));
  const now = useRef({ tabIndex: 0, scrollOffset: 0, isResting: true });

  const setTabIndex = useCallback(
    (index: number) => {
      now.current.tabIndex = index;
      pager.current?.setPage(index);
      showTab(index);
      onTabSet(index);
    },
    [onTabSet],
  );

  const settleOn = useCallback(
    (position: number) => {
      if (now.current.isResting && position !== now.current.tabIndex) {
        setTabIndex(position);
      }
    },
    [setTabIndex],
  );
  const onPageScroll = useCallback(
    ({ nativeEvent }: PagerViewOnPageScrollEvent) => {
      now.current.scrollOffset = nativeEvent.position + nativeEvent.offset;
      scrollOffset.setValue(now.current.scrollOffset);
    },
    [scrollOffset],
  );
  const onPageSelected = useCallback(
    ({ nativeEvent }: PagerViewOnPageSelectedEvent) => settleOn(nativeEvent.position),
    [settleOn],
  );
  const onPageScrollStateChanged = useCallback(
    ({ nativeEvent }: PageScrollStateChangedNativeEvent) => {
      now.current.isResting = nativeEvent.pageScrollState === 'idle';
      settleOn(Math.round(now.current.scrollOffset));
    },
    [settleOn],
  );

  return {
    pager,
    tabIndex,
    scrollOffset,
    setTabIndex,
    pagerEvents: { onPageScroll, onPageSelected, onPageScrollStateChanged },
  };
}
