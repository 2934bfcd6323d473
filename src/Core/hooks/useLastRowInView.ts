import { useCallback } from 'react';
import type { ViewToken } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';

/**
 * The `onViewableItemsChanged` of a `FlatList` with a small `windowSize`, beside its `onEndReached`. Scrolled to its end
 * at once, such a list looks for the end before its window has the last row, and not again until it is moved.
 */
export function useLastRowInView(rowCount: number, onLastRow: () => unknown) {
  const latest = useLatestRef({ rowCount, onLastRow });
  return useCallback(({ changed }: { changed: ViewToken[] }) => {
    const { rowCount, onLastRow } = latest.current;
    if (changed.some(({ index, isViewable }) => isViewable && index === rowCount - 1)) {
      onLastRow();
    }
  }, []);
}
