/*
 * One animated value, 0 at rest and 1 when pressed, drives both the content's scale and the halo
 * behind it, so the two cannot drift apart.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Easing, Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { nativeDriver } from 'src/Common/kit/device';

/**
 * The two press handlers are left out because the button sets them itself, after spreading the
 * other props.
 */
interface PlayerButtonProps extends Omit<PressableProps, 'children' | 'onPressIn' | 'onPressOut'> {
  /** Diameter in points of the circle that appears behind a pressed button. */
  size: number;
  children?: ReactNode;
}

const PRESS_IN = 150;
const PRESS_OUT = 250;

/** Button that shrinks while it is pressed and gives a haptic tick. */
export default function PlayerButton({ size, children, ...rest }: PlayerButtonProps) {
  // The state initialiser runs once, so value and interpolations survive renders in the middle of
  // an animation.
  const [pressed] = useState(() => new Animated.Value(0));
  const [animatedStyles] = useState(() => {
    // Halfway, at 0.5, the content's scale is 0.96 and the halo's opacity 0.06.
    const between = (from: number, to: number) =>
      pressed.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
    return {
      content: { transform: [{ scale: between(1, 0.92) }] },
      halo: { opacity: between(0, 0.12), transform: [{ scale: between(1, 0.9) }] },
    };
  });
  // Starting a timing stops the one running on the same value and continues from where it was, so
  // a short tap reverses without a jump.
  const animate = (toValue: number, duration: number) =>
    Animated.timing(pressed, {
      toValue,
      duration,
      easing: Easing.ease,
      useNativeDriver: nativeDriver(),
    }).start();
  return (
    <Pressable
      {...rest}
      onPressIn={() => {
        BridgeManager.shake();
        animate(1, PRESS_IN);
      }}
      onPressOut={() => animate(0, PRESS_OUT)}
    >
      <View style={styles.behind}>
        <Animated.View
          style={[styles.halo, { width: size, height: size, borderRadius: size / 2 }, animatedStyles.halo]}
        />
      </View>
      <Animated.View style={animatedStyles.content}>{children}</Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  behind: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  halo: { flexShrink: 0, backgroundColor: 'white' },
});
