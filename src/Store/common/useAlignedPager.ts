// A pager of vertical lists under one collapsing header. The header follows the list in front; the others are kept at
// that list's offset, up to the collapse distance, so the header stays as it is when the page changes.

import { type ReactNode, useMemo, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import { type TabPagerOptions, useTabPager } from 'src/Core/hooks/useTabPager';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

export interface AlignedList {
  scrollTo(offset: number, animated: boolean): void;
}

/** What a page wires to its list. The record keeps its identity. */
export interface ListBinding {
  listViewRef: (list: AlignedList | null) => void;
  onScroll: (event: ScrollEvent) => void;
  /** For the end of a drag and the end of a fling. */
  onScrollEnd: () => void;
  onListLayout: (event: LayoutChangeEvent) => void;
}

interface Options<Tab> extends Omit<TabPagerOptions<Tab>, 'onChangedTabIndex'> {
  /** How far a list scrolls while the header collapses, in points. */
  distance: number;
  /** Scroll events of the list in front. */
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

/** `renderPage` gets no binding while the page has not been in front yet. */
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
    /** 0 while the header is expanded, 1 when it has collapsed. */
    progress,
    /** For a single list that stands in the pager's place while there are no tabs. */
    singleBinding: bindingOf(0),
  };
}
