// A browser has no native driver, so `Animated` would render on every frame for as long as the feed is open.

import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { DriftingProps } from './Drifting';

interface Animatable {
  animate(frames: object, timing: object): { cancel(): void };
}

export default function Drifting({ distance, duration, delay, style, children }: DriftingProps) {
  const view = useRef<View & Animatable>(null);
  useEffect(() => {
    // An endless movement keeps the browser drawing, also for those who have asked it for less motion.
    if (distance === 0 || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      return;
    }
    const frames = { transform: ['none', `translateX(${-distance}px)`] };
    const loop = view.current?.animate(frames, { duration, delay, iterations: Number.POSITIVE_INFINITY });
    return () => loop?.cancel();
  }, [distance, duration, delay]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
