/*
 * Renders a touchable that swells and shrinks back when its owner calls `startAnimation` on the
 * ref. A press does not start the bounce by itself: `onPress` goes straight to the touchable, so
 * the owner decides when to animate.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import {
  type AccessibilityProps,
  Animated,
  type GestureResponderEvent,
  type Insets,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { nativeDriver } from 'src/Common/kit/device';

export interface BounceButtonHandle {
  startAnimation: () => void;
}

export interface BounceButtonProps {
  ref?: Ref<BounceButtonHandle>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Milliseconds for each half of the bounce. */
  duration?: number;
  onPress?: (event: GestureResponderEvent) => void;
  hitSlop?: Insets | number;
  disabled?: boolean;
  accessibilityProps?: AccessibilityProps & { testID?: string };
}

const Touchable = Animated.createAnimatedComponent(TouchableOpacity);

/** A touchable with a bounce animation, started through its ref, and haptic feedback at its start and end. */
export default function BounceButton({
  ref,
  children,
  style,
  duration = 100,
  accessibilityProps,
  ...rest
}: BounceButtonProps) {
  // Created once, so that a render during a bounce keeps the running value.
  const [swelling] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => swelling.interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] }));

  useImperativeHandle(
    ref,
    () => ({
      startAnimation() {
        BridgeManager.shake();
        const to = (toValue: number) =>
          Animated.timing(swelling, { toValue, duration, useNativeDriver: nativeDriver() });
        // If the bounce is cut short, for instance by another start, `finished` is false and the
        // closing vibration is skipped.
        Animated.sequence([to(1), to(0)]).start(({ finished }) => finished && BridgeManager.shake());
      },
    }),
    [swelling, duration],
  );

  // Later props win: `rest` overrides equal names in `accessibilityProps`, and the scale replaces
  // any `transform` in `style`.
  return (
    <Touchable
      {...accessibilityProps}
      {...rest}
      activeOpacity={0.7}
      style={[style, { transform: [{ scale }] }]}
    >
      {children}
    </Touchable>
  );
}
