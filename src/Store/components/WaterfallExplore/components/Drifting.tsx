import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export interface DriftingProps {
  /** Points to the left in one cycle; 0 stands still. */
  distance: number;
  /** Milliseconds. */
  duration: number;
  delay: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Moves its children at an even speed, again and again, without the script's help. */
export default function Drifting({ distance, duration, delay, style, children }: DriftingProps) {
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
        // Lists would wait for the end of an interaction before they render more rows.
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
