/*
 * Draws the row of buttons at the bottom of a user's header: follow, message, and those the host
 * has defined. The default export decides which of them appear, and Button gives them all a common
 * look through a variant, a size and an optional hint. Nothing is changed here: a tap goes to a
 * handler from the props, and the follow button takes its new look when userInfo changes.
 */
import { type ImageSourcePropType, View, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { User } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { HeaderProps } from './headerProps';
import { followHint } from './headerTexts';
import HeaderStyle from './styles/HeaderStyle';

/**
 * An iconName that isn't in this map gives undefined, and the button then has only its label.
 */
const actionIcons = new Map<string | undefined, ImageSourcePropType>([
  ['button_invite', require('assets/button_invite.png')],
  ['button_mute', require('assets/button_mute.png')],
  ['button_voice', require('assets/button_voice.png')],
]);

interface ButtonProps {
  variant: 'accent' | 'neutral' | 'faint';
  label?: string;
  icon?: ImageSourcePropType;
  imageKey: string;
  hint?: string;
  /** Whether the host has defined the button. */
  isAction?: boolean;
  isLarge: boolean;
  disabled?: boolean;
  style?: ViewStyle;
  /**
   * Called without the touch event, so a handler from the props gets no unexpected argument.
   */
  onPress?: () => void;
}

/**
 * The height is fixed and must hold label and hint together: lines of 18 and 13 points make 31,
 * within 40 or 44. The label has size 14 in a large button or one from the host, and 12 otherwise.
 */
function Button({
  variant,
  label,
  icon,
  imageKey,
  hint,
  isAction,
  isLarge,
  disabled,
  style,
  onPress,
}: ButtonProps) {
  const styles = useEStyleSheetFix(HeaderStyle);
  const theme = useTheme();
  // Picks a pair of colours, background first. The second one colours the label and also tints the
  // icon, so the two can't differ.
  const [backgroundColor, color] = {
    accent: [themeColors(theme, Colour.accent), 'white'],
    neutral: [themeColors(theme, Colour.neutralButton), themeColors(theme, Colour.author)],
    faint: [themeColors(theme, Colour.text, 0.04), themeColors(theme, Colour.figure)],
  }[variant];
  return (
    <CustomTouchable
      style={[
        styles.button,
        { height: isLarge ? 44 : 40, backgroundColor },
        disabled && styles.disabled,
        style,
      ]}
      activeOpacity={isAction ? 0.7 : 0.75}
      disabled={disabled}
      accessibilityRole="button"
      onPress={() => onPress?.()}
    >
      <View style={[styles.buttonLine, { gap: isAction ? 4 : 2 }]}>
        {icon && (
          <LKImage imageKey={imageKey} source={icon} style={[styles.buttonIcon, { tintColor: color }]} />
        )}
        <LKText
          numberOfLines={1}
          style={[styles.buttonLabel, { fontSize: isLarge || isAction ? 14 : 12, color }]}
        >
          {label}
        </LKText>
      </View>
      {hint ? (
        <LKText numberOfLines={1} style={[styles.subLine, variant === 'accent' && styles.subLineOnAccent]}>
          {BusinessUtils.formatTextWithNumber(hint, { fontFamily: 'DIN-Regular' })}
        </LKText>
      ) : null}
    </CustomTouchable>
  );
}

/**
 * Following decides first. If only the other person follows, the button still invites the viewer
 * to follow, and followHint tells the rest. "as const" keeps the variant a literal type, which the
 * spread into Button needs.
 */
function followState({ isFollow, isFollowBy }: User, followText: string) {
  if (!isFollow) {
    return { variant: 'accent', label: followText, icon: require('assets/icon_follow_add.png') } as const;
  }
  return isFollowBy
    ? ({ variant: 'neutral', label: '互相关注', icon: require('assets/icon_follow_mutual.png') } as const)
    : ({ variant: 'neutral', label: '已关注', icon: require('assets/icon_follow_already.png') } as const);
}

export default function HeaderButtons(props: HeaderProps & { asPanel: boolean }) {
  const { userInfo, asPanel } = props;
  const styles = useEStyleSheetFix(HeaderStyle);
  // Undefined for the viewer's own header and also while the user isn't loaded. Follow and message
  // buttons then stay away, but the host's buttons are still drawn.
  const other = userInfo && !sameId(userInfo.vid, props.vid) ? userInfo : undefined;
  const actions = withoutNulls(props.actions);
  // Returning null also avoids the top margin that an empty row would leave.
  if (!other && actions.length === 0) {
    return null;
  }
  // The message button's flex of 1 replaces the 1.875 from the sheet. If 287.5 points are left for
  // two buttons, follow gets 187.5 and message 100.
  return (
    <View style={[styles.buttons, { marginHorizontal: asPanel ? 20 : 16 }]}>
      {other && (
        <Button
          {...followState(other, props.attentionButtonText)}
          imageKey="iconFollow"
          hint={followHint(other, props.userInfoExtra)}
          isLarge={asPanel}
          onPress={props.clickAttentionButton}
        />
      )}
      {other && props.onMessage && (
        <Button
          variant="neutral"
          label="私信"
          icon={require('assets/icon_lecture_list_white.png')}
          imageKey="iconMessage"
          isLarge={asPanel}
          style={{ flex: 1 }}
          onPress={props.onMessage}
        />
      )}
      {actions.map((action) => (
        <Button
          key={`${action.iconName}_${action.actionId}`}
          variant={action.style === 1 ? 'accent' : 'faint'}
          label={action.nameText}
          icon={actionIcons.get(action.iconName)}
          imageKey={`actionIcon_${action.iconName}`}
          isAction
          isLarge={asPanel}
          disabled={Boolean(action.disabled)}
          onPress={() => props.onClickAction?.(action)}
        />
      ))}
    </View>
  );
}
