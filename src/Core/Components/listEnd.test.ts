/*
 * Calls the drag handler directly with a made-up scroll event, on both sides of the limit.
 */
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { retryAtEnd } from './listEnd';

// The limit is inclusive and scales with the visible height of 600: 0.2 gives 120 points, and the
// default of 300 corresponds to 0.5.
test.each([
  [undefined, 300, true],
  [undefined, 301, false],
  [0.2, 120, true],
  [0.2, 121, false],
])(
  'with the threshold %p, a drag that ends %d points before the end requests the next page: %p',
  (onEndReachedThreshold, rest, isRequested) => {
    const onEndReached = jest.fn();
    const contentSize = { height: 5000 };
    const layoutMeasurement = { height: 600 };
    const contentOffset = { y: 5000 - 600 - rest };
    const event = { nativeEvent: { contentOffset, contentSize, layoutMeasurement } } as ScrollEvent;
    retryAtEnd({ onEndReached, onEndReachedThreshold })(event);
    expect(onEndReached).toHaveBeenCalledTimes(isRequested ? 1 : 0);
  },
);
