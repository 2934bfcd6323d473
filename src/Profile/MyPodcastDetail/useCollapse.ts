import { useCallback, useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

/** A header's collapse from 0 to 1 over the first `distance` points of scrolling. Scrolling renders nothing. */
export function useCollapse(distance: number) {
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
