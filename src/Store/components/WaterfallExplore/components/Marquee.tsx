import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export interface MarqueeProps {
  /** Points to move to the left in one cycle. 0 stops the animation. */
  distance: number;
  /** Milliseconds of one cycle. */
  duration: number;
  delay: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Moves its children to the left at a constant speed, in a loop. The animation runs natively. */
export default function Marquee({ distance, duration, delay, style, children }: MarqueeProps) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (distance === 0) {
      return;
    }
    const loop = Animated.loop(
      Animated.timing(offset, {
        toValue: -distance,
        duration,
        delay,
        easing: Easing.linear,
        // While an interaction runs, lists do not render more rows.
        isInteraction: false,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => {
      loop.stop();
      offset.setValue(0);
    };
  }, [distance, duration, delay, offset]);
  return <Animated.View style={[style, { transform: [{ translateX: offset }] }]}>{children}</Animated.View>;
}
