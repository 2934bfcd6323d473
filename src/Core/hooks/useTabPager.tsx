// A horizontal pager with one lazily loaded page per tab.
//
// - A page loads when it first becomes current, and stays mounted as long as its key is in the list.
// - A tapped tab becomes current immediately. A swiped page becomes current when the pager has come to rest.
// - When the list of tabs changes, the current index stays, clamped to the new length. Only
//   `onChangedTabIndex` is called for this, not `onSwitchTab`.
// - A swipe updates `scrollPage` without rendering. `renderPageView` runs for every page on each render of
//   the caller, so it should return memoised components.

import { type ReactNode, type Ref, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import PagerView, {
  type PagerViewOnPageScrollEvent,
  type PagerViewOnPageSelectedEvent,
  type PagerViewProps,
  type PagerViewRef,
  type PageScrollStateChangedNativeEvent,
} from 'react-native-pager-view';
import { useLatestRef } from 'src/Common/useLatestRef';

/** While `isLoaded` is false, return a placeholder instead of the page. */
type RenderPageView<Tab> = (tab: Tab, index: number, tabIndex: number, isLoaded: boolean) => ReactNode;

export interface TabPagerOptions<Tab> {
  /** The pager fills its parent by default. */
  style?: StyleProp<ViewStyle>;
  /** The first page to show. It is read when the list first has tabs. */
  defaultTabIndex?: number;
  /**
   * Identifies a page when the list changes. By default a string tab is its own key, and any other tab's key
   * is its index.
   */
  getPageKey?: (tab: Tab, index: number) => string;
  /**
   * Identifies the list. When it changes, the pager moves back to the current index. No page is remounted.
   */
  viewPagerKey?: string;
  /** Also calls `onSwitchTab`, with two equal indexes, when the current tab is selected again. */
  switchOnReselect?: boolean;
  /** Makes `onSelectTab` change the page without animation. */
  jumpOnSelect?: boolean;
  /** False turns swiping off. */
  scrollEnabled?: boolean;
  /** Called after every change of the current index, before `onSwitchTab`. */
  onChangedTabIndex?: (index: number) => void;
  /**
   * Called when a swipe or `onSelectTab` has changed the page. A page that opens for the first time mounts
   * after this call.
   */
  onSwitchTab?: (newIndex: number, oldIndex: number) => void;
  onPageScroll?: (event: PagerViewOnPageScrollEvent) => void;
}

export interface TabPager {
  /** Null while there are no tabs. */
  viewPagerNode: ReactNode;
  tabIndex: number;
  /** Moves to a page. The function keeps its identity. */
  onSelectTab: (index: number) => void;
  /** Scroll position in pages, with fractions, for the `scrollTabValue` of a tab bar. Not driven natively. */
  scrollPage: Animated.Value;
}

const defaultPageKey = (tab: unknown, index: number) => (typeof tab === 'string' ? tab : String(index));

/** Adds a number to each key, because the server may send two tabs with the same title. */
function uniqueKeys(keys: string[]): string[] {
  return keys.map((key, index) => `${keys.slice(0, index).filter((other) => other === key).length}:${key}`);
}

/** The current index, and the keys of the pages that have been current. */
function useOpenedPages(keys: string[], defaultTabIndex: number) {
  const [chosen, setChosen] = useState<number | null>(null);
  const [opened, setOpened] = useState<string[]>([]);
  const hasTabs = keys.length > 0;
  const tabIndex = Math.max(
    0,
    hasTabs ? Math.min(chosen ?? defaultTabIndex, keys.length - 1) : defaultTabIndex,
  );
  const nextIndex = hasTabs ? tabIndex : null;
  if (chosen !== nextIndex) {
    setChosen(nextIndex);
  }
  const loaded = keys.filter((key, index) => index === tabIndex || opened.includes(key));
  if (loaded.length !== opened.length || loaded.some((key) => !opened.includes(key))) {
    setOpened(loaded);
  }
  return { tabIndex, setTabIndex: setChosen, loaded };
}

export function useTabPager<Tab>(
  tabs: readonly Tab[],
  renderPageView: RenderPageView<Tab>,
  options: TabPagerOptions<Tab> = {},
): TabPager {
  const { style, defaultTabIndex = 0, getPageKey = defaultPageKey, viewPagerKey } = options;
  const keys = uniqueKeys(tabs.map((tab, index) => getPageKey(tab, index)));
  const { tabIndex, setTabIndex, loaded } = useOpenedPages(keys, defaultTabIndex);
  const [scrollPage] = useState(() => new Animated.Value(tabIndex));
  const pager = useRef<PagerViewRef>(null);
  const latest = useLatestRef({ ...options, count: tabs.length });
  const motion = useRef({
    index: tabIndex,
    /** The position that the native pager last reported. */
    position: tabIndex,
    isResting: true,
    /** True from a tap until the pager reaches that page. Meanwhile, events about other pages are ignored. */
    isHeadingForTap: false,
  }).current;

  const switchTo = useCallback(
    (index: number) => {
      const oldIndex = motion.index;
      motion.index = index;
      setTabIndex(index);
      latest.current.onChangedTabIndex?.(index);
      latest.current.onSwitchTab?.(index, oldIndex);
    },
    [motion, setTabIndex],
  );

  const onSelectTab = useCallback(
    (index: number) => {
      if (index === motion.index) {
        if (latest.current.switchOnReselect) {
          latest.current.onSwitchTab?.(index, index);
        }
      } else if (index >= 0 && index < latest.current.count) {
        motion.isHeadingForTap = motion.position !== index;
        switchTo(index);
        if (latest.current.jumpOnSelect) {
          scrollPage.setValue(motion.index);
          pager.current?.setPageWithoutAnimation(motion.index);
        } else {
          pager.current?.setPage(motion.index);
        }
      }
    },
    [motion, scrollPage, switchTo],
  );

  const pagerEvents = useMemo(() => {
    const moveTo = (position: number) => {
      motion.position = position;
      if (Math.abs(position - motion.index) < 0.01) {
        motion.isHeadingForTap = false;
      }
    };
    // Some phones report the new page before the pager has come to rest, others after. So both events call
    // this.
    const settle = () => {
      const index = Math.round(motion.position);
      const isOtherPage = index !== motion.index && index >= 0 && index < latest.current.count;
      if (motion.isResting && !motion.isHeadingForTap && isOtherPage) {
        scrollPage.setValue(index);
        switchTo(index);
      }
    };
    return {
      onPageScroll(event: PagerViewOnPageScrollEvent) {
        moveTo(event.nativeEvent.position + event.nativeEvent.offset);
        scrollPage.setValue(motion.position);
        latest.current.onPageScroll?.(event);
      },
      onPageSelected({ nativeEvent }: PagerViewOnPageSelectedEvent) {
        moveTo(nativeEvent.position);
        settle();
      },
      onPageScrollStateChanged({ nativeEvent }: PageScrollStateChangedNativeEvent) {
        motion.isResting = nativeEvent.pageScrollState === 'idle';
        if (nativeEvent.pageScrollState === 'dragging') {
          motion.isHeadingForTap = false;
        }
        settle();
      },
    };
  }, [motion, scrollPage, switchTo]);

  // When pages are added, removed or moved, native pagers differ in which page they keep in view. So the
  // position is set again.
  const listKey = JSON.stringify([viewPagerKey, keys, keys.length === 0 && tabIndex]);
  const shown = useRef({ listKey, hasPager: keys.length > 0 });
  useLayoutEffect(() => {
    const before = shown.current;
    shown.current = { listKey, hasPager: keys.length > 0 };
    if (before.listKey === listKey) {
      return;
    }
    const oldIndex = motion.index;
    Object.assign(motion, { index: tabIndex, position: tabIndex, isHeadingForTap: false });
    scrollPage.setValue(tabIndex);
    if (before.hasPager) {
      pager.current?.setPageWithoutAnimation(tabIndex);
    } else {
      motion.isResting = true;
    }
    if (tabIndex !== oldIndex) {
      options.onChangedTabIndex?.(tabIndex);
    }
  });

  const viewPagerNode =
    tabs.length === 0 ? null : (
      <Pages
        pager={pager}
        style={style}
        tabIndex={tabIndex}
        events={pagerEvents}
        scrollEnabled={options.scrollEnabled}
      >
        {tabs.map((tab, index) => (
          <View key={keys[index]} collapsable={false}>
            {renderPageView(tab, index, tabIndex, loaded.includes(keys[index] as string))}
          </View>
        ))}
      </Pages>
    );
  return { viewPagerNode, tabIndex, onSelectTab, scrollPage };
}

interface PagesProps {
  pager: Ref<PagerViewRef>;
  style: StyleProp<ViewStyle>;
  tabIndex: number;
  scrollEnabled?: boolean;
  events: Pick<PagerViewProps, 'onPageScroll' | 'onPageSelected' | 'onPageScrollStateChanged'>;
  children: ReactNode;
}

/**
 * Keeps the page that is current on mount as `initialPage`. The mount may be later than the hook's first
 * render.
 */
function Pages({ pager, style, tabIndex, scrollEnabled = true, events, children }: PagesProps) {
  const [initialPage] = useState(tabIndex);
  return (
    <PagerView
      ref={pager}
      testID="tabPager"
      style={style ?? styles.pager}
      initialPage={initialPage}
      scrollEnabled={scrollEnabled}
      {...events}
    >
      {children}
    </PagerView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
