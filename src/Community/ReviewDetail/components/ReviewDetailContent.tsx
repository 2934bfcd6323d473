/*
 * Draws the opening item of the review page: a pressable author line, the body with its
 * attachments, and a footer with time and actions. The review record is first reduced to a few
 * derived values (author id, trimmed text, rating level, inner width), and these decide which
 * blocks appear. Presses on the author line go to the host's profile page, while deleting and
 * reporting are handed to callbacks from the parent. The manage entry in the footer depends on the
 * bonus flag from context, not on props.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import AttachmentAlbum from 'src/Core/CommunityLayout/Attachment/AttachmentAlbum';
import AttachmentPictureGrid from 'src/Core/CommunityLayout/Attachment/AttachmentPictureGrid';
import AttachmentTrack from 'src/Core/CommunityLayout/Attachment/AttachmentTrack';
import AlbumRatingView from 'src/Core/Components/AlbumRatingView';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import EmotionTextView from 'src/Core/Components/EmotionTextView';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useIsBonus } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { IReviewDetailSource } from 'src/Core/Interface/iCommunity';
import { getScoreRatingLevel, ReviewRatingLevel } from 'src/Core/RatingUtils';
import { sameId } from 'src/Core/utils/ids';
import { toText } from 'src/Core/utils/toText';
import { SideInset } from '../styles';
import ReviewDetailManage from './ReviewDetailManage';

interface ReviewDetailContentProps {
  review?: Review['review'];
  /**
   * Full width available to the item, side insets included; the component subtracts the insets
   * itself.
   */
  width: number;
  /** Id of the viewer. */
  selfVid: Id;
  /**
   * Where the page was opened from. The value for clubs hides the album card, but not the track
   * card.
   */
  source?: string;
  darkMode?: boolean;
  /**
   * Called from the delete link, which appears for the review's own author. The confirmation is
   * left to the caller.
   */
  onDelete?: () => void;
  /**
   * Called on a long press anywhere on the body that a child doesn't handle itself.
   */
  onReportAccuse?: () => void;
}

/**
 * Style handed to the number formatter for the time in the footer. Kept outside the component so
 * that the object is created once.
 */
const DIGITS = { fontFamily: 'DIN-Regular' };

/** The review: author, text, attachments and time. */
function ReviewDetailContent({
  review,
  width,
  selfVid,
  source,
  darkMode,
  ...actions
}: ReviewDetailContentProps) {
  // Both hooks must stay above the early return below, because React needs the same hooks in the
  // same order on each render.
  const styles = useEStyleSheetFix(sheet);
  const isBonus = useIsBonus();
  // A review that hasn't loaded, or has no content, takes up an empty view. The code below can
  // therefore read `content` without further checks.
  if (!review?.content) {
    return <View />;
  }
  // `createTime` is multiplied by 1000 before it is formatted, so it counts seconds: 1700000000
  // becomes 1700000000000 milliseconds. A missing or zero time leaves out the time text, and the
  // rest of the footer stays.
  const { author, content, albumInfo, trackInfo, createTime } = review;
  // 0 stands for an unknown author. It makes the press on the header do nothing and keeps the
  // delete link hidden, even if `selfVid` is 0 as well.
  const authorVid = author?.vid ?? 0;
  // Trimming turns text made of blanks into an empty string. The text block is then left out, and
  // the picture grid moves up with a top margin of 6 instead of 16.
  const text = toText(content.text).trim();
  // A rating that maps to `Unknown` shows no rating view at all, so reviews without a usable score
  // keep a plain header.
  const ratingLevel = getScoreRatingLevel(content.rating);
  // Width between the side insets. The picture grid gets all of it, or half if `isBigScreen`
  // accepts it: an inner width of 800 that counts as big gives a grid of 400.
  const contentWidth = width - 2 * SideInset;

  // The album and track cards exclude each other. An album alone gives the album card, except for
  // the club source; an album with a track gives the track card for any source; a track without an
  // album gives neither, since the track card needs both records.
  return (
    <View style={styles.body}>
      <CustomTouchable
        style={styles.header}
        accessibilityRole="button"
        onPress={() =>
          authorVid && BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid: authorVid })
        }
      >
        <UserAvatar
          style={styles.avatar}
          imageKey={authorVid}
          source={{ uri: author?.avatar }}
          darkMode={darkMode}
        />
        <AuthorTitleView
          userVid={authorVid}
          userName={author?.name}
          darkMode={darkMode}
          touchable={false}
          textStyle={styles.name}
          iconSize={16}
          showSupportTag={author?.supportAuthor}
        />
        {ratingLevel !== ReviewRatingLevel.Unknown && (
          <AlbumRatingView
            ratingLevel={ratingLevel}
            darkMode={darkMode}
            iconStyle={styles.ratingIcon}
            textStyle={styles.ratingText}
          />
        )}
      </CustomTouchable>
      {/* Not accessible itself, so that a screen reader can reach the links, pictures and chips inside. */}
      <CustomTouchable style={styles.content} accessible={false} onLongPress={actions.onReportAccuse}>
        {text !== '' && (
          <LKText selectable style={styles.text}>
            <EmotionTextView text={text} size={24} offset={2} parseUrl />
          </LKText>
        )}
        {content.pictures?.length ? (
          <AttachmentPictureGrid
            pictures={content.pictures}
            width={isBigScreen(contentWidth) ? contentWidth / 2 : contentWidth}
            attachmentKey={review.reviewId}
            darkMode={darkMode}
            style={[styles.attachment, text === '' && styles.firstAttachment]}
          />
        ) : null}
        {albumInfo && !trackInfo && source !== IReviewDetailSource.Club && (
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
      </CustomTouchable>
      <View style={styles.footer}>
        {createTime ? (
          <LKText style={styles.time}>
            发表于{' '}
            {BusinessUtils.formatTextWithNumber(BusinessUtils.formatTimeRelative(createTime * 1000), DIGITS)}
          </LKText>
        ) : null}
        {Boolean(authorVid) && sameId(selfVid, authorVid) && (
          <CustomTouchable
            style={styles.delete}
            hitSlop={15}
            accessibilityRole="button"
            onPress={actions.onDelete}
          >
            <LKText style={styles.deleteText}>删除</LKText>
          </CustomTouchable>
        )}
        {isBonus && <ReviewDetailManage review={review} />}
      </View>
    </View>
  );
}

/**
 * Skips rendering while the props are shallowly equal. This works only as long as the parent
 * passes callbacks that keep their identity, so inline functions there would defeat it.
 */
export default memo(ReviewDetailContent);

/**
 * Declared below the component, which is fine because `sheet` is read when the component renders,
 * after the module has been evaluated.
 */
const sheet = EStyleSheet.create({
  body: { paddingHorizontal: SideInset, paddingTop: 8, paddingBottom: 20, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', height: 40 },
  avatar: { width: 40, height: 40, marginRight: 12 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  ratingIcon: { marginLeft: 6 },
  ratingText: { marginLeft: 3 },
  content: { marginTop: 16 },
  text: { fontSize: 17, lineHeight: 28, color: BaseColorsFunc(Colour.title) },
  attachment: { marginTop: 16, marginBottom: 4 },
  firstAttachment: { marginTop: 6 },
  footer: { flexDirection: 'row', alignItems: 'center', height: 18, marginTop: 16 },
  time: { fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  delete: { marginLeft: 6 },
  deleteText: { fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.link) },
});
