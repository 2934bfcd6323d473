/*
 * Draws a rounded button whose title lies on a diagonal gradient. The touchable takes the press,
 * sets the shape and clips the gradient to it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { CORNER_TO_CORNER } from './gradients';

interface GradientPillProps {
  /** Gradient colours, at least one. */
  colors: string[];
  onPress: () => void;
  /** The pill's title. */
  children: ReactNode;
}

/**
 * The corner radius is half of this, 16, which makes the ends half circles. The title's line
 * height equals it, which centres the single line vertically.
 */
export const PillHeight = 32;

/** A pill with a link, for a row above a list. All pills of a row are equally wide. */
export default function GradientPill({ colors, onPress, children }: GradientPillProps) {
  // Lies behind the gradient, so it shows only where the gradient's colours are translucent.
  const underlay = { backgroundColor: themeColors(useTheme(), Colour.text, 0.04) };
  // A gradient needs two stops, so a single colour is doubled: `['#F00']` becomes `['#F00',
  // '#F00']`, a plain fill.
  return (
    <CustomTouchable
      style={[styles.pill, underlay]}
      activeOpacity={0.5}
      accessibilityRole="button"
      onPress={onPress}
    >
      <LinearGradient {...CORNER_TO_CORNER} colors={colors.length > 1 ? colors : [colors[0], colors[0]]}>
        <LKText numberOfLines={1} style={styles.title}>
          {children}
        </LKText>
      </LinearGradient>
    </CustomTouchable>
  );
}

const styles = StyleSheet.create({
  pill: { flex: 1, height: PillHeight, borderRadius: PillHeight / 2, overflow: 'hidden' },
  title: {
    fontSize: 14,
    lineHeight: PillHeight,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: '#fff',
  },
});
