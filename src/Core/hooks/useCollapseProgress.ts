import { useCallback, useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

/**
 * Drives a collapsing header: `progress` goes from 0 to 1 over the first `distance` points. Give `onScroll` to the list,
 * or set `offset` from a handler of your own. Scrolling renders nothing; both values run in script, because the
 * header's sizes follow them.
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
