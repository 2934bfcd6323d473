/*
 * Draws a round user picture with an optional thin ring, tap handling and certification badge. The
 * caller's `style` sizes the outer view; the picture fills a clipped circle inside it, and the
 * remaining props go on to `LKImage`. A source that cannot be drawn is replaced by the default
 * avatar. The badge takes its size class from `iconType` or, without one, from the width in
 * `style`, and looks up its measurements in `BADGES`.
 */
import { PureComponent } from 'react';
import {
  type GestureResponderEvent,
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { hairline } from 'src/Common/kit/device';
import LKImage, { isDrawable, type LKImageProps } from '../BaseUIKit/LKImage';

export const AvatarIconType = { mini: 'Mini', small: 'Small', default: 'Default', large: 'Large' } as const;
type AvatarIconTypeValue = (typeof AvatarIconType)[keyof typeof AvatarIconType];

export const AvatarBorderColor = { dark: 'rgba(0, 0, 0, 0.1)', light: 'rgba(0, 0, 0, 0.1)' };
export const AvatarBackgroundColor = { dark: '#F5F5F5', light: '#F5F5F5' };
export const certificationIconBorderColor = { light: '#FFFFFF', dark: '#262626' };

/**
 * Sizes of the badge's icon and of the border around it. The whole side is `picture + 2 * border`:
 * Mini has 6 + 2 * 0.8 = 7.6, Large has 20 + 2 * 2 = 24.
 */
const BADGES: Record<AvatarIconTypeValue, { picture: number; border: number }> = {
  Mini: { picture: 6, border: 0.8 },
  Small: { picture: 10, border: 1.2 },
  Default: { picture: 16, border: 1.6 },
  Large: { picture: 20, border: 2 },
};

/**
 * A limit belongs to the smaller class: 36 gives Mini, 37 and 52 give Small, 53 and 68 give
 * Default, 69 gives Large. A width that is missing or not a number, such as '100%', gives Large.
 */
function badgeClass(width: unknown): AvatarIconTypeValue {
  if (typeof width !== 'number' || width > 68) {
    return AvatarIconType.large;
  }
  if (width > 52) {
    return AvatarIconType.default;
  }
  return width > 36 ? AvatarIconType.small : AvatarIconType.mini;
}

export interface UserAvatarProps extends Omit<LKImageProps, 'style'> {
  /** The width in this style decides the size of the certification badge. */
  style: StyleProp<ViewStyle>;
  /** The user's name, for screen readers. Only needed with `onPress`: other avatars stand beside a name. */
  name?: string | null;
  /**
   * Adding or removing this prop changes the element type around the picture, so React mounts the
   * picture anew.
   */
  onPress?: (event: GestureResponderEvent) => void;
  hideBorder?: boolean;
  /** Shows the badge of a certified user. */
  isV?: boolean;
  /**
   * Takes precedence over the class derived from the width.
   */
  iconType?: AvatarIconTypeValue;
}

export default class UserAvatar extends PureComponent<UserAvatarProps> {
  render() {
    const { style, source, name, onPress, hideBorder, isV, iconType, darkMode, ...image } = this.props;
    const picture = (
      <>
        <LKImage
          {...image}
          darkMode={darkMode}
          style={styles.picture as ImageStyle}
          source={isDrawable(source) ? source : require('assets/icon_default_avatar.png')}
        />
        {!hideBorder && <View style={[styles.ring, { borderWidth: hairline() }]} />}
      </>
    );
    // The badge is a sibling of the clipped circle, not a child: `overflow: 'hidden'` in `clip`
    // would cut it off at the corner. `flatten` merges style arrays, so a width inside one is
    // found too.
    return (
      <View style={style}>
        {onPress ? (
          <TouchableOpacity
            activeOpacity={0.75}
            accessibilityRole="button"
            accessibilityLabel={name ? `${name}的头像` : '头像'}
            onPress={onPress}
            style={styles.clip}
          >
            {picture}
          </TouchableOpacity>
        ) : (
          <View style={styles.clip}>{picture}</View>
        )}
        {isV && this.renderBadge(iconType ?? badgeClass(StyleSheet.flatten(style)?.width))}
      </View>
    );
  }

  private renderBadge(type: AvatarIconTypeValue) {
    const { picture, border } = BADGES[type];
    // React Native counts the border as part of the width, so both borders are added to leave the
    // full `picture` for the icon.
    const side = picture + 2 * border;
    const borderColor = certificationIconBorderColor[this.props.darkMode ? 'dark' : 'light'];
    // The icon is partly transparent. Its background hides the avatar behind it.
    const background = { borderColor, backgroundColor: borderColor };
    return (
      <View style={[styles.badge, { width: side, height: side, borderWidth: border }, background]}>
        <Image
          source={require('assets/icon_authentication.png')}
          style={{ width: picture, height: picture }}
        />
      </View>
    );
  }
}

/**
 * A radius of 200 gives a circle for avatars up to 400 wide.
 */
const styles = StyleSheet.create({
  clip: {
    width: '100%',
    height: '100%',
    overflow: 'hidden',
    borderRadius: 200,
    backgroundColor: AvatarBackgroundColor.light,
  },
  picture: { width: '100%', height: '100%' },
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 2,
    borderRadius: 200,
    borderColor: AvatarBorderColor.light,
    pointerEvents: 'none',
  },
  badge: { position: 'absolute', right: 0, bottom: 0, borderRadius: 100 },
});
