import type { Animated } from 'react-native';
import type { Pair } from './metrics';

export type Progress = Animated.Value | Animated.AnimatedInterpolation<number>;
export type AnimatedNumber = number | Animated.AnimatedInterpolation<number>;
export type Interpolate = (range: Pair) => AnimatedNumber;

/**
 * Interpolates an [expanded, collapsed] pair by the scroll progress, so that scrolling does not render
 * anything.
 */
export function computeAnimValue(progress: Progress | undefined | null, range: Pair): AnimatedNumber {
  return progress ? progress.interpolate({ inputRange: [0, 1], outputRange: [...range] }) : range[0];
}
