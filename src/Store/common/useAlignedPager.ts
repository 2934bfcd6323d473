// A pager of vertical lists below one collapsing header. The header follows the visible list. The other lists
// are scrolled to the same offset, up to the collapse distance, so that the header does not jump when the
// page changes.

import { type ReactNode, useMemo, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import { type TabPagerOptions, useTabPager } from 'src/Core/hooks/useTabPager';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

export interface AlignedList {
  scrollTo(offset: number, animated: boolean): void;
}

/** Props that a page passes to its list. The object stays the same across renders. */
export interface ListBinding {
  listViewRef: (list: AlignedList | null) => void;
  onScroll: (event: ScrollEvent) => void;
  /** Call this at the end of a drag and of its momentum. */
  onScrollEnd: () => void;
  onListLayout: (event: LayoutChangeEvent) => void;
}

interface Options<Tab> extends Omit<TabPagerOptions<Tab>, 'onChangedTabIndex'> {
  /** Scroll offset at which the header has collapsed, in points. */
  distance: number;
  /** Called with the scroll events of the visible list. */
  onScroll?: (event: ScrollEvent) => void;
}

type Read = () => Pick<Options<unknown>, 'distance' | 'onScroll'> & { tabIndex: number };

function createAlignment(read: Read) {
  const lists = new Map<number, AlignedList>();
  const bindings = new Map<number, ListBinding>();
  const offset = new Animated.Value(0);
  let lastOffset = 0;

  const align = (index: number, animated = false) =>
    lists.get(index)?.scrollTo(Math.max(0, Math.min(lastOffset, read().distance)), animated);

  function bind(index: number): ListBinding {
    let isLaidOut = false;
    return {
      listViewRef(list) {
        if (list) {
          lists.set(index, list);
        } else {
          lists.delete(index);
          isLaidOut = false;
        }
      },
      onScroll(event) {
        if (index === read().tabIndex) {
          lastOffset = event.nativeEvent.contentOffset.y;
          offset.setValue(lastOffset);
          read().onScroll?.(event);
        }
      },
      onScrollEnd() {
        for (const other of lists.keys()) {
          if (other !== read().tabIndex) {
            align(other);
          }
        }
      },
      onListLayout({ nativeEvent }) {
        if (!isLaidOut && nativeEvent.layout.height > 0) {
          isLaidOut = true;
          if (lastOffset > 0) {
            align(index);
          }
        }
      },
    };
  }

  function bindingOf(index: number): ListBinding {
    const binding = bindings.get(index) ?? bind(index);
    bindings.set(index, binding);
    return binding;
  }

  return { offset, align, bindingOf };
}

/** `renderPage` gets no binding for a page that has not been visible yet. */
export function useAlignedPager<Tab>(
  tabs: readonly Tab[],
  renderPage: (tab: Tab, binding: ListBinding | undefined) => ReactNode,
  { distance, onScroll, onSwitchTab, ...options }: Options<Tab>,
) {
  const [{ offset, align, bindingOf }] = useState(() =>
    createAlignment((): ReturnType<Read> => latest.current),
  );
  const pager = useTabPager(
    tabs,
    (tab, index, _tabIndex, isLoaded) => renderPage(tab, isLoaded ? bindingOf(index) : undefined),
    {
      ...options,
      switchOnReselect: true,
      onSwitchTab(index, oldIndex) {
        if (index !== oldIndex) {
          align(oldIndex);
        }
        align(index, index === oldIndex);
        onSwitchTab?.(index, oldIndex);
      },
    },
  );
  const latest = useLatestRef({ distance, onScroll, tabIndex: tabs.length > 0 ? pager.tabIndex : 0 });
  const progress = useMemo(
    () => offset.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' }),
    [offset, distance],
  );
  return {
    ...pager,
    /** 0 if the header is expanded, 1 if it has collapsed. */
    progress,
    /** For a single list that is shown instead of the pager if there are no tabs. */
    singleBinding: bindingOf(0),
  };
}
