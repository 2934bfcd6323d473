/*
 * Stacks a picture and a translucent black layer, 40% opaque in dark mode and 20% otherwise, in a
 * container that the caller's style sizes and places.
 */
import type { ComponentProps } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import LKImage, { type LKImageProps } from 'src/Common/components/BaseUIKit/LKImage';
import { useDarkMode } from 'src/Core/context/NativePropsContext';

interface Props extends Pick<LKImageProps, 'source' | 'imageKey' | 'defaultSource'> {
  /**
   * The type of `Animated.View` covers plain and animated values alike.
   */
  style?: ComponentProps<typeof Animated.View>['style'];
  /** Whether the style has animated values. */
  hasAnimated?: boolean;
}

/** The profile's background picture. A dark layer over it keeps the white bar buttons readable. */
export default function ProfileHeaderImage({ style, hasAnimated, ...picture }: Props) {
  const darkMode = useDarkMode();
  const content = (
    <>
      <LKImage {...picture} darkMode={darkMode} style={styles.fill} />
      <View style={[styles.fill, { backgroundColor: `rgba(0, 0, 0, ${darkMode ? 0.4 : 0.2})` }]} />
    </>
  );
  // A plain `View` cannot follow animated values, so a caller that passes some must set
  // `hasAnimated`; the cast hides a mistake from the compiler.
  return hasAnimated ? (
    <Animated.View style={style}>{content}</Animated.View>
  ) : (
    <View style={style as StyleProp<ViewStyle>}>{content}</View>
  );
}

/**
 * Both layers are taken out of the layout, so they overlap and give the container no height.
 */
const styles = StyleSheet.create({ fill: { position: 'absolute', width: '100%', height: '100%' } });
