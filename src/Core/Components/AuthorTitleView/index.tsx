/*
 * Shows a user's name with optional badges and opens the profile on a tap. The supporter badge is
 * drawn first, with a picture chosen for its size, and the text badges follow from the
 * `textBadges` table, whose `flag` values are names of props. Badge tints come from the current
 * theme, while `darkMode` is only passed on to the images and does not affect the tints.
 */
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { createHighlightComponent } from 'src/Core/Search/UIHelper';
import { openProfile } from 'src/Core/utils/openProfile';
import { getSuitableIconWithSize } from './iconHelper';

/**
 * Flags are tested for truth, so 0 and 1 work like false and true.
 */
type Flag = boolean | number;

export interface AuthorTitleViewProps {
  userVid?: Id;
  userName?: string;
  darkMode?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the supporter badge only. */
  iconStyle?: StyleProp<ImageStyle>;
  /**
   * Sets both sides of the supporter badge and picks its picture. The text badges have fixed sizes
   * and ignore it.
   */
  iconSize?: number;
  showSupportTag?: Flag;
  isDiehardFans?: Flag;
  isOwner?: Flag;
  isTopping?: Flag;
  /** Colour of all badges except the supporter badge. */
  blockIconColor?: string;
  highlightKeywords?: readonly string[];
  /** Whether a tap opens the user's profile. */
  touchable?: boolean;
}

/** Text badges, in display order. */
const textBadges = [
  {
    flag: 'isDiehardFans',
    icon: require('assets/icon_zhiyin.png'),
    imageKey: 'author_dieHard_icon',
    height: 12,
    color: Colour.hint,
  },
  {
    flag: 'isOwner',
    icon: require('assets/icon_avatar_haozhu.png'),
    imageKey: 'author_owner_icon',
    height: 12,
    color: Colour.subtitle,
  },
  {
    flag: 'isTopping',
    icon: require('assets/icon_toppingText.png'),
    imageKey: 'toppingText',
    height: 14,
    color: Colour.description,
  },
] as const;

/**
 * A user's name followed by badges, on one line. If space is short, the name is truncated, not the badges.
 */
export default function AuthorTitleView(props: AuthorTitleViewProps) {
  // `props` is kept whole beside these names, because the badge loop reads its flags with
  // `props[flag]`.
  const {
    userVid,
    userName,
    darkMode,
    iconSize,
    blockIconColor,
    highlightKeywords,
    touchable = true,
  } = props;
  const theme = useTheme();
  // The badges use conditional expressions that end in null, not `&&`: a flag of 0 would otherwise
  // be rendered as a bare number outside a text element, which React Native rejects. `iconStyle`
  // comes last in its list and so can override the size and the tint.
  return (
    <CustomTouchable
      style={[styles.row, props.containerStyle]}
      hitSlop={touchArea}
      accessible={touchable}
      // Otherwise Android reads the name as a disabled button of its own, and the row around it has no name.
      focusable={touchable}
      disabled={!touchable}
      onPress={() => openProfile(userVid)}
    >
      <LKText numberOfLines={1} style={[styles.name, props.textStyle]}>
        {highlightKeywords?.length ? createHighlightComponent(userName, highlightKeywords, '') : userName}
      </LKText>
      {props.showSupportTag ? (
        <LKImage
          source={getSuitableIconWithSize(iconSize)}
          imageKey="author_support_icon"
          darkMode={darkMode}
          style={[
            styles.support,
            { width: iconSize, height: iconSize, tintColor: themeColors(theme, Colour.description) },
            props.iconStyle,
          ]}
        />
      ) : null}
      {textBadges.map(({ flag, icon, imageKey, height, color }) =>
        props[flag] ? (
          <LKImage
            key={flag}
            source={icon}
            imageKey={imageKey}
            darkMode={darkMode}
            style={[styles.stamp, { height, tintColor: blockIconColor || themeColors(theme, color) }]}
          />
        ) : null,
      )}
    </CustomTouchable>
  );
}

const touchArea = { top: 4, bottom: 4, left: 5, right: 5 };

/**
 * The name may shrink and the badges may not, which is what truncates the name first. With all
 * four badges and an `iconSize` of 15, the badges keep 2 + 15 + 3 × (3 + 26) = 104 points, and the
 * name gets the rest.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%' },
  name: { flexShrink: 1 },
  support: { marginLeft: 2 },
  stamp: { width: 26, marginLeft: 3 },
});
