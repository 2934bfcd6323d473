import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

/** View style with values that may be animated. */
export type AnimatedViewStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>;

interface PlaceholderViewProps {
  style?: AnimatedViewStyle;
  /** Colour of the cover. */
  color?: string;
  /** Duration of the fade in ms. */
  duration?: number;
  isReady?: boolean;
  /** Rendered on the cover. */
  placeholderComponent?: ReactNode;
  children?: ReactNode;
}

/** Covers its content until it is ready, then fades out the cover and unmounts it. */
export default function PlaceholderView(props: PlaceholderViewProps) {
  const { style, color, duration = 500, isReady = false, placeholderComponent, children } = props;
  const [opacity] = useState(() => new Animated.Value(1));
  const [isCovered, setCovered] = useState(true);

  useLayoutEffect(() => {
    if (!isReady) {
      opacity.setValue(1);
      setCovered(true);
    } else if (duration <= 0) {
      setCovered(false);
    } else {
      const fade = Animated.timing(opacity, { toValue: 0, duration, useNativeDriver: nativeDriver() });
      fade.start(({ finished }) => finished && setCovered(false));
      return () => fade.stop();
    }
  }, [isReady, duration, opacity]);

  const { borderRadius } = StyleSheet.flatten(style as StyleProp<ViewStyle>) ?? {};
  return (
    <Animated.View style={style}>
      {children}
      {isCovered && (
        <Animated.View style={[styles.cover, { backgroundColor: color, opacity, borderRadius }]}>
          {placeholderComponent}
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%', zIndex: 10_000 },
});
