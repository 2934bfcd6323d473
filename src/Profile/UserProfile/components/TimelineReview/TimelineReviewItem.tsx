/*
 * Draws a review beside the timeline's circle, with its header line, text, pictures, track and a
 * row for unfolding further reviews, each of the last four only if there is something to show. The
 * review's type decides what a tap does: ratings and comments open the review page, likes play
 * their track. The `report` closure adds the viewer, the timeline's user, the index and the review
 * to each event, so the handlers only choose the event. The viewer, the width and the theme come
 * from the native props context.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper, { type LogConfig } from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, isSuperBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AttachmentPictureGrid from 'src/Core/CommunityLayout/Attachment/AttachmentPictureGrid';
import { confirmReviewDeletion } from 'src/Core/CommunityLayout/ReviewCard/utils/reviewDeletion';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { IReviewDetailSource, IReviewType } from 'src/Core/Interface/iCommunity';
import { sameId } from 'src/Core/utils/ids';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { onSeen } from '../../ProfileListV2/utils';
import { TimelineReviewFrom } from './TimelineConstants';
import TimelineReviewCircle, { indentOf } from './TimelineReviewCircle';
import { HeaderLine, TrackBlock, UnfoldRow } from './TimelineReviewParts';
import {
  type EntryReport,
  TimelineDetailOssReport_ClickItem,
  TimelineDetailOssReport_ClickTrack,
  TimelineDetailOssReport_Delete,
  TimelineDetailOssReport_ExposureItem,
} from './utils';

/**
 * Default distance below an entry.
 */
export const TimelineItemPaddingBottom = 30;

interface Props {
  reviewDetail?: Review;
  from: TimelineReviewFrom;
  /**
   * Has no effect if `hideCircleComponent` is set, since the line is part of the circle component.
   */
  hideDashedLine?: boolean;
  hideCircleComponent?: boolean;
  /**
   * Wanted distance in points below the visible content. The space that the last block brings
   * along is subtracted from it.
   */
  bottomPadding?: number;
  /**
   * Called with the review that holds the `foldedReviews`; the caller does the unfolding.
   */
  onClickFolder?: (reviewDetail: Review) => void;
  /** For reports: the timeline's user, and the entry's index. */
  targetVid: Id;
  itemIndex: number;
  logScope: string;
  logConfig: LogConfig;
}

/**
 * Shared by the tap on a like and the tap on the track block. It needs the album and the track,
 * both with ids; otherwise it logs this and opens nothing.
 */
function handlePressTrack(review: Review['review']): void {
  if (!review?.albumInfo || !review.trackInfo) {
    console.log('handlePressTrack error 2', review);
    return;
  }
  const { albumId } = review.albumInfo;
  const { trackId } = review.trackInfo;
  if (!albumId || !trackId) {
    console.log('handlePressTrack error 1');
    return;
  }
  // The two calls belong together: the page is opened with `alreadyAutoPlay`, and playback is
  // started separately with the same ids.
  BridgeManager.navigateToURL(SchemeAction.trackPlayer, { albumId, trackId, ps: 1, alreadyAutoPlay: 1 });
  BridgeManager.triggerAutoPlay(albumId, trackId);
}

/**
 * For a width of 390 and a side padding of 20, `wanted` is 390 - 40 - 40 = 310. On the timeline
 * page that is the result; in a profile card only 390 - 80 - 28 = 282 points are available, so the
 * grid gets 282.
 */
function pictureGridWidth(width: number, from: TimelineReviewFrom): number {
  const side = calcPaddingHorizontal(width);
  // On a very large screen the grid takes half of the row, which then is usually the smaller of
  // the two limits.
  const wanted = (width - 2 * side - 40) / (isSuperBigScreen(width) ? 2 : 1);
  // In a card of the profile there are margins outside and inside, and the pictures must fit between them.
  const available = from === TimelineReviewFrom.ProfileList ? width - 4 * side - indentOf(from) : wanted;
  return Math.min(wanted, available);
}

/** Entry of a timeline: a rating, a comment on a track, or a like of a track. */
function TimelineReviewItem(props: Props) {
  // A missing review is replaced by an empty one, so the optional accesses below give an entry
  // without content instead of an exception. The default does not apply to null.
  const { reviewDetail = {}, from, bottomPadding = TimelineItemPaddingBottom } = props;
  const { _localId, review } = reviewDetail;
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, rnAppId, darkMode, width } = useNativeProps();

  // Text that consists only of white space becomes empty and is then treated like no text.
  const text = toText(review?.content?.text).trim();
  const pictures = withoutNulls(review?.content?.pictures);
  // Made a real boolean because React Native would try to draw a length of 0 in `isFolded && ...`
  // as text outside a text component.
  const isFolded = Boolean(reviewDetail.foldedReviews?.length);
  // Likes are not written: they have no review page to open and get no delete button.
  const isWritten =
    review?.reviewType === IReviewType.AlbumRating || review?.reviewType === IReviewType.TrackComment;
  // Space in points that the last block already has below it.
  const ownSpace = isFolded ? 6 : review?.trackInfo || pictures.length > 0 ? 0 : text ? 7 : 9;

  // `write` is one of the four report functions from `utils`, which share this order of arguments.
  const report = (write: EntryReport) =>
    write(vid, appVersion, props.targetVid, props.itemIndex, reviewDetail);

  function handlePressItem() {
    // One of the two ids is enough, so an entry that has only its local id can be opened as well.
    // With neither, the tap is not reported.
    if (!review?.reviewId && !_localId) {
      console.log('handlePressItem error', reviewDetail);
      return;
    }
    if (isWritten) {
      BridgeManager.navigateToURL(SchemeAction.reviewDetail, {
        reviewId: review?.reviewId || reviewDetail.reviewId,
        localId: _localId ?? '',
        source: IReviewDetailSource.albumTimeline,
        hideNavigationBar: true,
      });
    } else if (review?.reviewType === IReviewType.trackLike) {
      handlePressTrack(review);
    }
    // Reached for every type, so the tap is reported even if the type opens nothing.
    report(TimelineDetailOssReport_ClickItem);
  }

  // Given to the header line only if the review is written and its author is the viewer. Deletion
  // works on reviews with a local id; without one, nothing is asked or reported.
  function pressDelete() {
    if (_localId) {
      confirmReviewDeletion(reviewDetail, rnAppId, { notifiesHost: false });
      report(TimelineDetailOssReport_Delete);
    }
  }

  // `ownSpace` checks the blocks from the bottom up. With the default of 30, the padding is 24
  // below an unfold row, 30 below a track or pictures, 23 below text and 21 below a header line
  // alone. A new block at the end needs its own case there.
  return (
    <LogReportWrapper
      logKey={reviewDetail.reviewId}
      logScope={props.logScope}
      logConfig={props.logConfig}
      handleExposureReport={onSeen(() => report(TimelineDetailOssReport_ExposureItem))}
    >
      <CustomTouchable
        style={{ paddingBottom: bottomPadding - ownSpace }}
        activeOpacity={0.8}
        // Otherwise a screen reader could not reach the buttons inside.
        accessible={false}
        testID="ViewID_TimelineReviewItem"
        onPress={handlePressItem}
      >
        {!props.hideCircleComponent && (
          <TimelineReviewCircle from={from} hideDashedLine={props.hideDashedLine} />
        )}
        <View style={{ marginLeft: indentOf(from) }}>
          <HeaderLine
            review={review}
            hasText={text !== ''}
            onDelete={isWritten && sameId(review?.author?.vid, vid) ? pressDelete : undefined}
          />
          {text !== '' && (
            <ReadMoreText
              content={text}
              style={styles.text}
              numberOfLines={5}
              fontSize={16}
              displayAreaWidth={width}
              readMoreBtn="更多"
              readMoreColor={themeColors(darkMode ? 'dark' : 'white', Colour.link)}
              canExpand
            />
          )}
          {pictures.length > 0 && (
            <AttachmentPictureGrid
              style={styles.pictures}
              pictures={pictures}
              width={pictureGridWidth(width, from)}
              attachmentKey={_localId}
              darkMode={darkMode}
            />
          )}
          {review?.trackInfo && (
            <TrackBlock
              title={review.trackInfo.title}
              onPress={() => {
                // Reported as a tap on the track, not on the entry, although for a like both play
                // the same track.
                handlePressTrack(review);
                report(TimelineDetailOssReport_ClickTrack);
              }}
            />
          )}
          {isFolded && <UnfoldRow onPress={() => props.onClickFolder?.(reviewDetail)} />}
        </View>
      </CustomTouchable>
    </LogReportWrapper>
  );
}

/**
 * Spares entries whose props are all identical. A `logConfig` or `onClickFolder` created anew on
 * each render of the list would defeat this.
 */
export default memo(TimelineReviewItem);

/**
 * The text's size of 16 is also passed to `ReadMoreText` as a prop, so both must change together.
 * Its bottom margin is part of the space that `ownSpace` assumes below text.
 */
const sheet = EStyleSheet.create({
  text: { marginTop: -2, marginBottom: 6, fontSize: 16, lineHeight: 24, color: BaseColorsFunc(Colour.title) },
  pictures: { marginBottom: 10 },
});
