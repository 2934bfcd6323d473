/*
 * Draws the row with the like button and the comment count at the bottom of a post. Both use
 * `Figure`, which puts a count beside an icon. Nothing is stored here: a tap sends the opposite of
 * the current like to `likeReview`, and the row changes once a new `reviewDetail` arrives.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { likeReview } from 'src/Core/CommunityLayout/likeReview';

interface ReviewFooterProps {
  darkMode?: boolean;
  reviewDetail: Review;
}

interface FigureProps {
  /**
   * The asset number that `require` returns for an image in React Native.
   */
  icon: number;
  /**
   * Changes together with the icon, so the red and the plain heart have different keys.
   */
  imageKey: string;
  /**
   * Undefined counts as 0.
   */
  count: number | undefined;
  isRed?: boolean;
  darkMode?: boolean;
}

/**
 * Returns a fragment, so the icon and the count are laid out directly in the caller's box, and the
 * absolute position of the count refers to that box. With the limit of 1000, a count of 999 shows
 * as "999" and 1000 as "999+".
 */
function Figure({ icon, imageKey, count = 0, isRed, darkMode }: FigureProps) {
  return (
    <>
      <LKImage
        source={icon}
        imageKey={imageKey}
        darkMode={darkMode}
        style={[styles.icon, isRed && styles.redIcon]}
      />
      <LKText style={[styles.count, isRed && styles.redCount]}>
        {BusinessUtils.numberToDisplayString(count, 0, 1000)}
      </LKText>
    </>
  );
}

/**
 * Like and comment counts of a post. A like shows only after the host has updated the post. The comment count
 * is not a button, so a tap on it opens the post like the rest of the card.
 */
export function ReviewFooter({
  darkMode,
  reviewDetail: { _localId, reviewLike, reviewComment },
}: ReviewFooterProps) {
  // The post can hold 1 or 0 here. The conversion gives `likeReview` and the accessibility state a
  // real boolean, so a stored 1 sends false.
  const isLike = Boolean(reviewLike?.isLike);

  // The hit slop grows the button from 38 by 20 to 58 by 40 points. React Native does not extend
  // touches beyond the parent, and the footer's height of 48 leaves room for this.
  return (
    <View style={styles.footer}>
      <CustomTouchable
        style={styles.figure}
        hitSlop={10}
        accessibilityRole="button"
        accessibilityLabel="赞"
        accessibilityState={{ selected: isLike }}
        onPress={() => likeReview(_localId, !isLike)}
      >
        <Figure
          icon={isLike ? require('assets/icon_social_like_red.png') : require('assets/icon_social_like.png')}
          imageKey={isLike ? 'Community_Like_Red_Icon' : 'Community_Like_Icon'}
          count={reviewLike?.likesCount}
          isRed={isLike}
          darkMode={darkMode}
        />
      </CustomTouchable>
      <View style={styles.figure}>
        <Figure
          icon={require('assets/icon_social_comment.png')}
          imageKey="Community_Comment_Icon"
          count={reviewComment?.commentsCount}
          darkMode={darkMode}
        />
      </View>
    </View>
  );
}

/**
 * The count is positioned absolutely, so a longer number does not widen the box or move the icons.
 * The red styles come last in their arrays and therefore override the plain colours.
 */
const styles = EStyleSheet.create({
  footer: {
    height: 48,
    marginBottom: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
  },
  figure: { width: 38, height: 20 },
  icon: { width: 20, height: 20, tintColor: BaseColorsFunc(Colour.subtitle) },
  redIcon: { tintColor: BaseColorsFunc(Colour.accent) },
  // The count is wider than the space beside the icon, so that "999+" does not wrap.
  count: {
    position: 'absolute',
    left: 22,
    top: 0,
    width: 40,
    height: 18,
    fontSize: 12,
    lineHeight: 18,
    fontFamily: 'DIN-Medium',
    color: BaseColorsFunc(Colour.subtitle),
  },
  redCount: { color: BaseColorsFunc(Colour.accent) },
});
