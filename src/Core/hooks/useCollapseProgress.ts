import { useCallback, useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

/**
 * Drives a collapsing header: `progress` goes from 0 to 1 over the first `distance` points of scrolling. Pass
 * `onScroll` to the list, or set `offset` in your own scroll handler. Scrolling does not render anything.
 * Both values are animated in JavaScript, because the native driver cannot animate the header's size.
 */
export function useCollapseProgress(distance: number) {
  const [offset] = useState(() => new Animated.Value(0));
  const progress = useMemo(
    () => offset.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' }),
    [offset, distance],
  );
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      offset.setValue(nativeEvent.contentOffset.y),
    [offset],
  );
  return { offset, progress, onScroll };
}
