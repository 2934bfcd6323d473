import type { Animated } from 'react-native';
import type { Pair } from './metrics';

export type Progress = Animated.Value | Animated.AnimatedInterpolation<number>;
export type Moving = number | Animated.AnimatedInterpolation<number>;
export type Along = (range: Pair) => Moving;

/** What a pair is worth while the header collapses: bound to the progress, so that scrolling draws nothing anew. */
export function computeAnimValue(progress: Progress | undefined | null, range: Pair): Moving {
  return progress ? progress.interpolate({ inputRange: [0, 1], outputRange: [...range] }) : range[0];
}
