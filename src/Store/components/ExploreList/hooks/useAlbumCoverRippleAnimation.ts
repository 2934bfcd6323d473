import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

interface RippleOptions {
  /** Milliseconds between the starts of two rings. */
  intervals?: number;
  /** Milliseconds that one ring takes to grow and fade. */
  spreadSpeed?: number;
}

/** Animates two rings in a loop. Each value runs from 0 to 1, the second one later by `intervals`. */
export default function useAlbumCoverRippleAnimation({
  intervals = 300,
  spreadSpeed = 1200,
}: RippleOptions = {}) {
  const [animations] = useState(() => [new Animated.Value(0), new Animated.Value(0)]);
  const running = useRef<Animated.CompositeAnimation>(undefined);

  const stopAnimation = useCallback(() => {
    const cycle = running.current;
    running.current = undefined;
    cycle?.stop();
    for (const ring of animations) {
      ring.setValue(0);
    }
  }, [animations]);

  const startAnimation = useCallback(() => {
    const runCycle = () => {
      stopAnimation();
      // While an interaction runs, lists do not render more rows. The native driver pauses while the phone is locked.
      // Frames of the script would not: while audio plays, iOS runs them there as fast as it can.
      const cycle = Animated.parallel(
        animations.map((ring, index) =>
          Animated.timing(ring, {
            toValue: 1,
            delay: intervals * index,
            duration: spreadSpeed,
            useNativeDriver: true,
            isInteraction: false,
          }),
        ),
      );
      running.current = cycle;
      cycle.start(({ finished }) => finished && running.current === cycle && runCycle());
    };
    runCycle();
  }, [animations, intervals, spreadSpeed, stopAnimation]);

  useEffect(() => stopAnimation, [stopAnimation]);
  return { animations, startAnimation, stopAnimation };
}
