import { type Ref, useCallback } from 'react';
import { FlatList, type FlatListProps, type ViewToken } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import { NEAR_END, retryAtEnd } from './listEnd';

interface PagedFlatListProps<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
  /** Requests the next page, if there is one and none is under way. It may be called more than once for the same rows. */
  onEndReached: () => unknown;
}

/**
 * A `FlatList` with further pages.
 *
 * Scrolled to its end at once, a `FlatList` looks for the end before its window has the last row, and not again until it is
 * moved. So the last row also counts as the end when it comes into view.
 */
export default function PagedFlatList<Item>(props: PagedFlatListProps<Item>) {
  const latest = useLatestRef(props);
  // A FlatList accepts no other function later.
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
      onScrollEndDrag={retryAtEnd(props.onEndReached, props.onScrollEndDrag)}
    />
  );
}
