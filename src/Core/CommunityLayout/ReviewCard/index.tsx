/*
 * Shows one post of a list, in one of two forms chosen by its review type. `ReviewCard` sends
 * likes and topic publications to `ReviewLikeCard` and everything else to `PostCard`, which stacks
 * the header, text, pictures, album or track chip and footer. The cards keep no state, so a like
 * or other change appears when the list passes a new `reviewDetail`. Inner parts such as the
 * avatar, the like button and the chips handle their own taps, and the rest of the card opens the
 * post.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { SchemeAction } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { getScoreRatingLevel } from 'src/Core/RatingUtils';
import { toText } from 'src/Core/utils/toText';
import AttachmentAlbum from '../Attachment/AttachmentAlbum';
import AttachmentPictureGrid from '../Attachment/AttachmentPictureGrid';
import AttachmentTrack from '../Attachment/AttachmentTrack';
import { HeaderAvatarSize, ReviewCardPaddingHorizontal } from './constants';
import ReviewLikeCard from './FeatureCards/ReviewLikeCard';
import { ReviewFooter } from './ReviewFooter';
import { ReviewHeader } from './ReviewHeader';
import { confirmReviewDeletion } from './utils/reviewDeletion';

export interface ReviewCardProps {
  /**
   * Handed on whole to the footer and to the delete dialog, which need the ids outside the inner
   * `review`.
   */
  reviewDetail: Review;
  /** Width of the list in points. */
  width: number;
  /**
   * Needed only by the delete dialog.
   */
  rnAppId?: Id;
  darkMode?: boolean;
  /** The viewer, who can delete their own posts. */
  selfVid?: Id;
  /** Returns the subtitle to show. It is called with the default one, the time of the post. */
  subTitleGenerator?: (subTitle: string, review: NonNullable<Review['review']>) => string;
  /** Whether supporters get a badge. */
  showSupportTag?: boolean;
}

/** Left inset in points of the author's name and of everything below it. */
const INDENT = HeaderAvatarSize + 12;
/**
 * Goes both to `ReadMoreText` as a prop and into the text style, so the two sizes cannot drift
 * apart.
 */
const FONT_SIZE = 16;

/**
 * The full card. It works for a post without a review, an author or content, and then simply
 * leaves out the parts that have nothing to show.
 */
function PostCard({
  reviewDetail,
  width,
  rnAppId,
  darkMode,
  selfVid,
  subTitleGenerator,
  showSupportTag,
}: ReviewCardProps) {
  const { reviewId, _localId } = reviewDetail;
  const review = reviewDetail.review ?? {};
  const { reviewType, author, content, albumInfo, trackInfo, createTime = 0 } = review;

  // A text of white space only becomes empty here, and then no text block is rendered.
  const text = toText(content?.text).trim();
  const pictures = content?.pictures ?? [];
  // The text width is what remains after both margins, both paddings of 16 and the indent of 44. A
  // list of 375 points leaves 299 minus the two margins. It has to follow the styles below,
  // because `ReadMoreText` is told this width. On a big screen the pictures get half of it.
  const margin = calcPaddingHorizontal(width);
  const textWidth = width - 2 * margin - INDENT - 2 * ReviewCardPaddingHorizontal;
  // `createTime` is in seconds and the formatter gets milliseconds. 0 counts as missing and gives
  // an empty time.
  const time = createTime ? BusinessUtils.formatTimeRelative(createTime * 1000, false, true) : '';

  // Sends both ids, with an empty text for a missing one. `localId` uses `??`, so an id of 0 would
  // still be sent as "0".
  const open = () =>
    BridgeManager.navigateToURL(SchemeAction.reviewDetail, {
      reviewId: reviewId || '',
      localId: String(_localId ?? ''),
      hideNavigationBar: true,
    });

  // A generator that returns an empty text hides the time, as only null or undefined falls back to
  // it. The delete callback passes on the `reviewDetail` of the render that was tapped, so a later
  // change of the card does not redirect the dialog. Album and track chips exclude each other, and
  // a track without its album shows neither.
  return (
    // Not accessible as a whole, so that a screen reader can reach each part.
    <CustomTouchable accessible={false} style={[styles.card, { marginHorizontal: margin }]} onPress={open}>
      <ReviewHeader
        darkMode={darkMode}
        user={author}
        subTitle={subTitleGenerator?.(time, review) ?? time}
        onDeleteClick={() =>
          confirmReviewDeletion(reviewDetail, rnAppId, {
            question: reviewType === IReviewType.Group ? '确定删除该帖子？' : '确定删除该想法？',
          })
        }
        selfVid={selfVid}
        showSupportTag={showSupportTag}
        isDiehardFans={review.isDiehardFansReview}
        ratingLevel={getScoreRatingLevel(content?.rating)}
      />
      <View style={styles.content}>
        {text ? (
          <ReadMoreText
            content={text}
            numberOfLines={10}
            fontSize={FONT_SIZE}
            displayAreaWidth={textWidth}
            readMoreBtn="更多"
            readMoreColor={themeColors(darkMode ? 'dark' : 'white', Colour.link)}
            style={styles.text}
          />
        ) : null}
        {pictures.length > 0 && (
          <AttachmentPictureGrid
            pictures={pictures}
            width={isBigScreen(width) ? textWidth / 2 : textWidth}
            attachmentKey={_localId}
            darkMode={darkMode}
            style={styles.attachment}
          />
        )}
        {albumInfo && !trackInfo && (
          <AttachmentAlbum albumInfo={albumInfo} darkMode={darkMode} style={styles.attachment} />
        )}
        {albumInfo && trackInfo && (
          <AttachmentTrack
            albumInfo={albumInfo}
            trackInfo={trackInfo}
            darkMode={darkMode}
            style={styles.attachment}
          />
        )}
        <ReviewFooter darkMode={darkMode} reviewDetail={reviewDetail} />
      </View>
    </CustomTouchable>
  );
}

/**
 * A post in a list. A tap opens it. A post that only likes or publishes a track is shown as a smaller
 * `ReviewLikeCard`.
 */
function ReviewCard(props: ReviewCardProps) {
  // A missing review leaves the type undefined, which leads to `PostCard`.
  const { reviewType, author, createTime, albumInfo, trackInfo } = props.reviewDetail.review ?? {};
  if (reviewType !== IReviewType.trackLike && reviewType !== IReviewType.topicPublish) {
    return <PostCard {...props} />;
  }
  // `selfVid`, `rnAppId` and `subTitleGenerator` are not passed on, so this form has no deletion
  // and always shows its own time.
  return (
    <ReviewLikeCard
      reviewType={reviewType}
      author={author}
      createTime={createTime}
      albumInfo={albumInfo}
      trackInfo={trackInfo}
      width={props.width}
      darkMode={props.darkMode}
      showSupportTag={props.showSupportTag}
    />
  );
}

/**
 * `memo` compares the props shallowly. A changed post must therefore arrive as a new object, and a
 * `subTitleGenerator` created anew on each render of the list makes the card render again each
 * time.
 */
export default memo(ReviewCard);

/**
 * The card has no bottom padding, because the footer with its height of 48 and margin of 4 already
 * provides the space there.
 */
const styles = EStyleSheet.create({
  card: {
    marginTop: 12,
    paddingTop: 14,
    paddingHorizontal: ReviewCardPaddingHorizontal,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  content: { marginLeft: INDENT },
  text: {
    marginTop: 8,
    marginBottom: 2,
    fontSize: FONT_SIZE,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.text),
  },
  attachment: { marginTop: 12, marginBottom: 4 },
});
