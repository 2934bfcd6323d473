import { NEAR_END } from 'src/Common/listEnd';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

interface EndProps {
  onEndReached: () => unknown;
  onEndReachedThreshold?: number | null;
  onScrollEndDrag?: ((event: ScrollEvent) => void) | null;
}

/**
 * Creates the `onScrollEndDrag` of a list with further pages. A list reports its end only once for the same
 * number of rows. So after a failed request, the next drag at the end repeats it.
 */
export const retryAtEnd =
  ({ onEndReached, onEndReachedThreshold, onScrollEndDrag }: EndProps) =>
  (event: ScrollEvent) => {
    onScrollEndDrag?.(event);
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const rest = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (rest <= (onEndReachedThreshold ?? NEAR_END) * layoutMeasurement.height) {
      onEndReached();
    }
  };
