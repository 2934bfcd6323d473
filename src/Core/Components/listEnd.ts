import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** How near its end a list requests the next page, as a share of its visible length. */
export const NEAR_END = 0.5;

/**
 * The `onScrollEndDrag` of a list with further pages. A list reports its end once for rows of the same length. So when that
 * page has failed, the next drag at the end requests it again.
 */
export const retryAtEnd =
  (onEndReached: () => unknown, onScrollEndDrag?: ((event: ScrollEvent) => void) | null) =>
  (event: ScrollEvent) => {
    onScrollEndDrag?.(event);
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const rest = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (rest <= NEAR_END * layoutMeasurement.height) {
      onEndReached();
    }
  };
