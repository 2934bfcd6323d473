/*
 * Draws the bubble around a message, with a small arrow pointing to the sender's side. One colour
 * is chosen from the theme, the side and `highlightRight`, and is used for both the background and
 * the arrow, so that they look like one shape.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import type { Position } from '../../../domain/model';

export interface SideProps {
  position: Position;
  darkMode: boolean;
}

interface Props extends SideProps {
  /**
   * Without this, `onPress` is ignored and the children are drawn without a touchable.
   */
  clickable?: boolean;
  onPress?: () => void;
  /** Whether the viewer's own bubble has a colour. */
  highlightRight?: boolean;
  children: ReactNode;
}

/**
 * The outer keys are the values that useTheme returns, so a new theme needs an entry here.
 */
const colours = {
  white: { plain: '#fff', highlight: '#ffe5e9' },
  dark: { plain: '#262626', highlight: '#2C181B' },
};

const arrows = {
  left: { light: require('assets/arrow_left.png'), dark: require('assets/arrow_left_dark.png') },
  right: { light: require('assets/arrow_right.png'), dark: require('assets/arrow_right_dark.png') },
};

export default function MessageBubble(props: Props) {
  const { position, darkMode, clickable, onPress, highlightRight, children } = props;
  // In the 'dark' theme, a message on the right with `highlightRight` gets '#2C181B'; one on the
  // left gets '#262626' in any case.
  const colour = colours[useTheme()][position === 'right' && highlightRight ? 'highlight' : 'plain'];
  return (
    <View style={[styles.bubble, { backgroundColor: colour }]}>
      <Image
        source={arrows[position][darkMode ? 'dark' : 'light']}
        style={[styles.arrow, styles[position], { tintColor: colour }]}
      />
      {clickable ? (
        <CustomTouchable activeOpacity={0.7} onPress={onPress}>
          {children}
        </CustomTouchable>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * `left` and `right` are looked up by `position`, so their names must match its values. The arrow
 * is 6 points wide and shifted by 6, which puts it just outside the bubble, within the margin of
 * 12.
 */
const styles = StyleSheet.create({
  bubble: { flexShrink: 1, marginHorizontal: 12, borderRadius: 8 },
  arrow: { position: 'absolute', top: 15, width: 6, height: 10 },
  left: { left: -6 },
  right: { right: -6 },
});
