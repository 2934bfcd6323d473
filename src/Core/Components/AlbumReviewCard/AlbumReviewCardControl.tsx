/*
 * Draws the bar at the bottom of a review card, with the like button in one half and the comment
 * count in the other. The like button starts from the values in the review record and asks
 * `renderLike` to draw its current state. When the viewer changes the like, the button calls
 * `like`, which logs the action and then hands the change to `likeReview`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { likeReview } from 'src/Core/CommunityLayout/likeReview';
import BounceLikeButtom from 'src/Core/Components/BounceLikeButtom';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** Called on a tap on a review, and when the viewer changes its like. */
export type LogReviewAction = (
  reviewId: string | undefined,
  index: number | undefined,
  isLike: boolean,
) => void;

interface AlbumReviewCardControlProps {
  reviewDetail: Review;
  index?: number;
  style?: StyleProp<ViewStyle>;
  logAction?: LogReviewAction;
}

/**
 * A missing or zero count leaves the icon alone: 7 is drawn beside it, 0 is not. The comparison
 * also yields a boolean, where a bare `count &&` would give React Native a 0 outside a text
 * element.
 */
function Figure({ icon, imageKey, count = 0, isRed }: FigureProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.figure}>
      <LKImage source={icon} imageKey={imageKey} style={[styles.icon, isRed && styles.redIcon]} />
      {count > 0 && <LKText style={[styles.count, isRed && styles.redCount]}>{count}</LKText>}
    </View>
  );
}

interface FigureProps {
  icon: number;
  imageKey: string;
  count: number | undefined;
  isRed?: boolean;
}

/**
 * The state and count come from the button, not from the record, so a tap can change 7 to 8 before
 * the record does.
 */
const renderLike = (isLike: boolean, count: number) =>
  isLike ? (
    <Figure
      icon={require('assets/icon_social_liked.png')}
      imageKey="AlbumReviewCard_liked"
      count={count}
      isRed
    />
  ) : (
    <Figure icon={require('assets/icon_social_like.png')} imageKey="AlbumReviewCard_like" count={count} />
  );

/**
 * Like and comment counts of a review. The comment count is not a button, so a tap on it opens the review
 * like the rest of the card.
 */
export default function AlbumReviewCardControl({
  reviewDetail: { reviewId, _localId, reviewLike, reviewComment },
  index,
  style,
  logAction,
}: AlbumReviewCardControlProps) {
  const styles = useEStyleSheetFix(sheet);

  // The third argument of `logAction` is true for a removed like as well, since it tells a like
  // change from a tap that opens the review. Without `_localId` nothing is logged, but
  // `likeReview` is still called and reports the missing id.
  const like = (isLike: boolean) => {
    if (_localId) {
      logAction?.(reviewId, index, true);
    }
    likeReview(_localId, isLike);
  };

  // The key ties the like button to one review. When a recycled row receives another, React mounts
  // a new button, so the previous review's like state is dropped.
  return (
    <View style={[styles.bar, { borderTopWidth: hairline() }, style]}>
      <View style={styles.half}>
        <BounceLikeButtom
          key={_localId ?? reviewId}
          hitSlop={{ top: 12, bottom: 12, left: 20, right: 20 }}
          accessibilityProps={{ accessibilityRole: 'button', accessibilityLabel: '赞' }}
          isLike={reviewLike?.isLike}
          likeCount={reviewLike?.likesCount}
          renderLikeComponent={renderLike}
          onChange={like}
        />
      </View>
      <View style={styles.half}>
        <Figure
          icon={require('assets/icon_social_comment.png')}
          imageKey="AlbumReviewCard_comment"
          count={reviewComment?.commentsCount}
        />
      </View>
    </View>
  );
}

/**
 * The icon is 24 high, and the button's `hitSlop` adds 12 above and below, which gives 48, the
 * height of the bar.
 */
const sheet = EStyleSheet.create({
  bar: { height: 48, flexDirection: 'row', borderTopColor: BaseColorsFunc(Colour.separator) },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  figure: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24, tintColor: BaseColorsFunc(Colour.subtitle) },
  redIcon: { tintColor: BaseColorsFunc(Colour.accent) },
  count: { marginLeft: 4, fontSize: 14, fontFamily: 'DIN-Medium', color: BaseColorsFunc(Colour.subtitle) },
  redCount: { color: BaseColorsFunc(Colour.accent) },
});
