/*
 * Draws the buttons of a header: one to leave the page, one to share and a small one with a text
 * and an arrow. The first two place themselves absolutely below the status bar, so they need the
 * heights of both bars and a ready tint colour. The third stays in the layout of its parent and
 * works out its colours from the theme. Leaving goes straight to the host, while the other taps go
 * to callbacks.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Theme } from 'src/Common/styleSheet';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

/**
 * Widens the touch area on each side, so the back icon of 12 by 20 reacts within 24 by 32.
 */
const AROUND = 6;

interface BarButtonProps {
  statusBarHeight: number;
  navigationBarHeight: number;
  tintColor: string;
}

export function BackButton(props: BarButtonProps & { presentMode: boolean }) {
  const { statusBarHeight, navigationBarHeight, tintColor, presentMode } = props;
  const icon = presentMode ? styles.dismissIcon : styles.backIcon;
  // Centres the icon in the navigation bar, with the height taken from the chosen style. For bars
  // of 20 and 44, the back icon starts at 20 + (44 - 20) / 2 = 32 and the lower dismiss icon at 20
  // + (44 - 12) / 2 = 36.
  const top = statusBarHeight + (navigationBarHeight - icon.height) / 2;
  return (
    <TouchableOpacity
      activeOpacity={0.7}
      hitSlop={AROUND}
      style={[styles.button, { left: presentMode ? 16 : 12, top }]}
      accessibilityRole="button"
      accessibilityLabel={presentMode ? '关闭' : '返回'}
      onPress={() => BridgeManager.navigateBack()}
    >
      <Image
        source={presentMode ? require('assets/icon_nav_dismiss.png') : require('assets/icon_nav_back.png')}
        style={[icon, { tintColor }]}
      />
    </TouchableOpacity>
  );
}

export function ShareButton(props: BarButtonProps & { onPress?: () => void }) {
  const { statusBarHeight, navigationBarHeight, tintColor, onPress } = props;
  return (
    <TouchableOpacity
      activeOpacity={0.75}
      hitSlop={AROUND}
      style={[styles.button, { right: 16, top: statusBarHeight + (navigationBarHeight - 20) / 2 }]}
      accessibilityRole="button"
      accessibilityLabel="分享"
      onPress={onPress}
    >
      <Image source={require('assets/icon_navigation_share.png')} style={[styles.shareIcon, { tintColor }]} />
    </TouchableOpacity>
  );
}

/** A small rounded button beside the title. */
export function RightButton({
  title,
  theme,
  onPress,
}: {
  title: string;
  theme: Theme;
  onPress?: () => void;
}) {
  // Shared by the text and the arrow, so that they match in each theme.
  const color = themeColors(theme, Colour.reviewer);
  return (
    <CustomTouchable
      style={[styles.pill, { backgroundColor: themeColors(theme, Colour.text, 0.04) }]}
      hitSlop={10}
      accessibilityRole="button"
      onPress={() => onPress?.()}
    >
      <LKText numberOfLines={1} style={[styles.pillText, { color }]}>
        {title}
      </LKText>
      <Image
        source={require('assets/icon_arrow_small.png')}
        style={[styles.pillArrow, { tintColor: color }]}
      />
    </CustomTouchable>
  );
}

/**
 * The radius of the pill is half of its height, which is 16 for the line of text plus twice 4 of
 * padding. A change to one of these needs a new radius to keep the ends round.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', zIndex: 1 },
  backIcon: { width: 12, height: 20 },
  dismissIcon: { width: 20, height: 12 },
  shareIcon: { width: 24, height: 24 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
  },
  pillText: { fontSize: 12, lineHeight: 16, fontWeight: FontWeightBold },
  pillArrow: { width: 4, height: 7, marginLeft: 4, marginTop: 1 },
});
