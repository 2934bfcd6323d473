import { useMemo, useState } from 'react';
import {
  Animated,
  type FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
} from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRef } from 'src/Common/useLatestRef';
import { ModuleName } from 'src/Core/Constant';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';

type List = Pick<FlatList, 'scrollToOffset'>;

/** Props for the list of a page. The functions keep their identity. */
export interface ScrollHooks {
  listViewRef: (list: List | null) => void;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onScrollEndDrag: () => void;
  onMomentumScrollEnd: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

interface Options {
  rnAppId: Id;
  pageCount: number;
  initialPage: number;
  /** Points by which a list scrolls until the header has collapsed. */
  distance: number;
}

/**
 * Collapses the header while the current page's list scrolls, and keeps the other lists at the same offset.
 * Scrolling does not render anything.
 */
export function useCollapsingHeader(options: Options) {
  const latest = useLatestRef(options);
  const [controller] = useState(() => {
    const offset = new Animated.Value(0);
    const lists: (List | null)[] = [];
    const aligned = new WeakSet<List>();
    const position = { page: options.initialPage, offset: 0 };

    const align = (page: number, animated = false) =>
      lists[page]?.scrollToOffset({ offset: Math.min(position.offset, latest.current.distance), animated });

    const hooksOf = (page: number): ScrollHooks => {
      const alignOthers = () => {
        for (let other = 0; page === position.page && other < options.pageCount; other++) {
          if (other !== page) {
            align(other);
          }
        }
      };
      return {
        listViewRef: (list) => {
          lists[page] = list;
        },
        onScroll: (event) => {
          const { contentOffset } = event.nativeEvent;
          if (page !== position.page) {
            return;
          }
          position.offset = Math.max(0, contentOffset.y);
          offset.setValue(contentOffset.y);
          if (Platform.OS === 'ios') {
            // The host only reacts to this event if it has the top list's module name.
            sendScrollEvent(latest.current.rnAppId, ModuleName.storeTopList, event);
          }
        },
        onScrollEndDrag: alignOthers,
        onMomentumScrollEnd: alignOthers,
        onLayout: ({ nativeEvent }) => {
          const list = lists[page];
          if (list && nativeEvent.layout.height > 0 && !aligned.has(list)) {
            aligned.add(list);
            align(page);
          }
        },
      };
    };

    return {
      offset,
      scrollHooks: Array.from({ length: options.pageCount }, (_, page) => hooksOf(page)),
      onSwitchTab(page: number, oldPage: number) {
        position.page = page;
        align(page, page === oldPage);
        if (page !== oldPage) {
          align(oldPage);
        }
      },
    };
  });

  const { offset, scrollHooks, onSwitchTab } = controller;
  const { distance } = options;
  const animateValue = useMemo(
    () => offset.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' }),
    [offset, distance],
  );
  return { animateValue, scrollHooks, onSwitchTab };
}
