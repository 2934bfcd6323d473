/*
 * Draws an imitation of a text field that is fixed to the bottom edge of its parent and reports
 * taps instead of taking input. The type picks what stands beside the field: the like button gets
 * its props through the rest object of the component, while the attachment buttons come from a
 * constant table and open host pages on their own. The exported sizes let screens reserve room for
 * the bar. On iOS a separate view behind the row supplies the background, elsewhere a plain colour
 * does.
 */
import { Platform, type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EffectBackgroundView from 'src/Common/components/EffectBackgroundView';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { SchemeAction } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { logFailure } from 'src/Core/utils/async';

/** Content beside the field: nothing, a like button, or the buttons for attachments. */
export const FakeInputFooterType = { Normal: 'Normal', Praise: 'Praise', SendMsg: 'SendMsg' } as const;
/**
 * The union of the values of the object above, so a kind added there is accepted here without a
 * second edit.
 */
type FakeInputFooterKind = (typeof FakeInputFooterType)[keyof typeof FakeInputFooterType];

// Sizes in points. A list below this bar needs `CommunityInputContentHeight` + safe area - 1 of free space at
// its end.
export const CommunityInputHeight = 36;
/**
 * Height of the row without the safe area. With a safe area of 34 the bar is 86 high, and as it
 * sits at `bottom: -1`, it covers 85 points of its parent, which is where the minus 1 in the note
 * above comes from.
 */
export const CommunityInputContentHeight = 52;
/**
 * (52 - 36) / 2 = 8, the space above and below the field, since the row centres its children.
 */
export const CommunityInputPaddingTop = (CommunityInputContentHeight - CommunityInputHeight) / 2;

interface FakeInputFooterProps {
  type?: FakeInputFooterKind;
  placeholder?: string;
  /** Accessibility label of a field without a placeholder. */
  fieldLabel?: string;
  /**
   * Only the truthiness counts, so 0 is not liked and 1 is liked.
   */
  isLike?: boolean | number;
  /**
   * Both undefined and 0 leave the number out.
   */
  likeCount?: number;
  /** Called on a tap on the field. The screen must then open the host's real input. */
  clickTextField?: (input: { reviewType: IReviewType }) => void;
  /**
   * Used only with the type `Praise`, as are `isLike` and `likeCount`.
   */
  clickLikeButton?: () => void;
  /**
   * Added below the row, so that the field stays above this area. Pass 0 where there is none.
   */
  safeAreaBottom: number;
  darkMode?: boolean;
  /**
   * Merged after the defaults but before the computed height, so it can change the padding or the
   * position, while a `height` in it has no effect.
   */
  style?: StyleProp<ViewStyle>;
}

type LikeProps = Pick<FakeInputFooterProps, 'isLike' | 'likeCount' | 'clickLikeButton' | 'darkMode'>;

/**
 * `isLike` is turned into a boolean for the image key, so 1 and true share the key
 * `FakeInputFooter_like_true`, and undefined shares the other one with false. The count uses a
 * ternary because `0 && ...` would yield the number 0, which React Native must not get outside a
 * text element.
 */
function Like({ isLike, likeCount, clickLikeButton, darkMode }: LikeProps) {
  return (
    <TouchableOpacity
      style={styles.beside}
      hitSlop={15}
      accessibilityRole="button"
      accessibilityLabel="赞"
      accessibilityState={{ selected: Boolean(isLike) }}
      onPress={clickLikeButton}
    >
      <LKImage
        source={
          isLike
            ? require('assets/icon_bar_comment_like_red.png')
            : require('assets/icon_bar_comment_like.png')
        }
        imageKey={`FakeInputFooter_like_${Boolean(isLike)}`}
        darkMode={darkMode}
        style={[styles.icon, isLike ? styles.liked : styles.notLiked]}
      />
      {likeCount ? (
        <LKText numberOfLines={1} style={[styles.count, isLike ? styles.likedCount : undefined]}>
          {likeCount}
        </LKText>
      ) : null}
    </TouchableOpacity>
  );
}

/**
 * Buttons of the type `SendMsg`, in the order in which they are drawn. The scheme also serves as
 * the React key, so it must be unique in this table.
 */
const pickers = [
  {
    label: '专辑',
    icon: require('assets/icon_toolbar_album.png'),
    imageKey: 'FakeInputFooter_album',
    scheme: SchemeAction.albumSelectList,
  },
  {
    label: '图片',
    icon: require('assets/icon_toolbar_image.png'),
    imageKey: 'FakeInputFooter_image',
    scheme: SchemeAction.imageSelectList,
  },
];

/** Fills the bar's height and half of the gap between two icons. */
const PICKER_SLOP = { top: 14, bottom: 14, left: 9, right: 9 };

/** Opens a picker page. The host sends the picked item to the open chat. */
const pick = (scheme: string) =>
  logFailure(BridgeManager.jumpWithSession(scheme, 'chat'), 'nothing to pick from');

/** A bar at the bottom of a screen that looks like a text field. A tap opens the host's real input. */
export default function FakeInputFooter({
  type,
  placeholder = '发表评论...',
  fieldLabel,
  clickTextField,
  safeAreaBottom,
  darkMode = false,
  style,
  ...like
}: FakeInputFooterProps) {
  // Shared by the bar and the iOS background view, so that both reach to the end of the safe area.
  // The row keeps its own fixed height.
  const height = CommunityInputContentHeight + safeAreaBottom;
  // Read on each render, so a test can replace the platform. On iOS the bar gets no background
  // colour of its own, because an opaque one would hide the content behind the blur.
  const isBlurred = Platform.OS === 'ios';
  const background = darkMode ? 'rgba(44, 44, 44, 1)' : 'rgba(247, 247, 247, 1)';
  // Without a type, or with `Normal`, neither condition after the field holds, and the field fills
  // the row because of its `flex: 1`.
  return (
    <View
      style={[
        styles.bar,
        { borderTopWidth: hairline(), backgroundColor: isBlurred ? undefined : background },
        style,
        { height },
      ]}
    >
      {isBlurred && (
        <EffectBackgroundView defaultVisible darkMode={darkMode} style={[styles.blur, { height }]} />
      )}
      <View style={styles.row}>
        <CustomTouchable
          style={styles.field}
          accessibilityLabel={fieldLabel}
          accessibilityRole="button"
          onPress={() => clickTextField?.({ reviewType: IReviewType.TrackComment })}
        >
          <LKText numberOfLines={1} style={styles.placeholder}>
            {placeholder}
          </LKText>
        </CustomTouchable>
        {type === FakeInputFooterType.Praise && <Like darkMode={darkMode} {...like} />}
        {type === FakeInputFooterType.SendMsg &&
          pickers.map(({ label, icon, imageKey, scheme }) => (
            <CustomTouchable
              key={scheme}
              style={styles.beside}
              hitSlop={PICKER_SLOP}
              accessibilityRole="button"
              accessibilityLabel={label}
              onPress={() => pick(scheme)}
            >
              <LKImage
                source={icon}
                imageKey={imageKey}
                darkMode={darkMode}
                style={[styles.icon, styles.picker]}
              />
            </CustomTouchable>
          ))}
      </View>
    </View>
  );
}

/**
 * The radius of the field is half of its height, 18, which makes its ends semicircles. Size and
 * tint of the icons are separate entries, so that each button can combine the common 24 points
 * with its own colour.
 */
const styles = EStyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    paddingHorizontal: 16,
    borderTopColor: BaseColorsFunc(Colour.barLine),
  },
  blur: { zIndex: 0, borderBottomWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', height: CommunityInputContentHeight },
  field: {
    flex: 1,
    justifyContent: 'center',
    height: CommunityInputHeight,
    paddingHorizontal: 17,
    borderRadius: CommunityInputHeight / 2,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  placeholder: { fontSize: 16, color: BaseColorsFunc(Colour.subtitle) },
  beside: { flexDirection: 'row', alignItems: 'center', marginLeft: 18 },
  icon: { width: 24, height: 24 },
  notLiked: { tintColor: BaseColorsFunc(Colour.subtitle) },
  liked: { tintColor: BaseColorsFunc(Colour.accent) },
  picker: { tintColor: BaseColorsFunc(Colour.label) },
  count: { marginLeft: 4, fontSize: 12, fontFamily: 'DIN-Medium', color: BaseColorsFunc(Colour.subtitle) },
  likedCount: { color: BaseColorsFunc(Colour.accent) },
});
