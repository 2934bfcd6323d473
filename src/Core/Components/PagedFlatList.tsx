import { type Ref, useCallback } from 'react';
import { FlatList, type FlatListProps, type ViewToken } from 'react-native';
import { NEAR_END } from 'src/Common/listEnd';
import { useLatestRef } from 'src/Common/useLatestRef';
import { retryAtEnd } from './listEnd';

interface PagedFlatListProps<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
  /**
   * Requests the next page. Must do nothing if there is none or one is already loading, because it may be
   * called more than once for the same rows.
   */
  onEndReached: () => unknown;
  /** Use `PullToRefresh` instead: in a browser, a pull does not call this. */
  onRefresh?: never;
}

/**
 * A `FlatList` with further pages.
 *
 * A `FlatList` that jumps to its end checks for the end before it has rendered the last row, and then not
 * until the next scroll. So this list also calls `onEndReached` when the last row becomes visible.
 */
export default function PagedFlatList<Item>(props: PagedFlatListProps<Item>) {
  const latest = useLatestRef(props);
  // In a browser, a FlatList throws if this function changes.
  const onViewableItemsChanged = useCallback(
    (info: { viewableItems: ViewToken<Item>[]; changed: ViewToken<Item>[] }) => {
      const { data, onEndReached, onViewableItemsChanged } = latest.current;
      onViewableItemsChanged?.(info);
      const lastIndex = (data?.length ?? 0) - 1;
      if (info.changed.some(({ index, isViewable }) => isViewable && index === lastIndex)) {
        onEndReached();
      }
    },
    [],
  );
  return (
    <FlatList
      onEndReachedThreshold={NEAR_END}
      {...props}
      onViewableItemsChanged={onViewableItemsChanged}
      onScrollEndDrag={retryAtEnd(props)}
    />
  );
}
