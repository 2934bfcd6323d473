// Browsers have no native driver: `Animated` would run JavaScript on every frame while the feed is open.

import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { MarqueeProps } from './Marquee';

interface Animatable {
  animate(frames: object, timing: object): { cancel(): void };
}

export default function Marquee({ distance, duration, delay, style, children }: MarqueeProps) {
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
