import { useMemo, useState } from 'react';
import { Animated } from 'react-native';

/**
 * Drives a collapsing header: set `offset` from the list's scroll events, and `progress` goes from 0 to 1 over the
 * first `distance` points. Both run in script, because the header's sizes follow them.
 */
export function useCollapse(distance: number) {
  const [offset] = useState(() => new Animated.Value(0));
  const progress = useMemo(
    () => offset.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' }),
    [offset, distance],
  );
  return { offset, progress };
}
