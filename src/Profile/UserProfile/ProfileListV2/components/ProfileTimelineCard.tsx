/*
 * Lays out one album of a profile's timeline: a header, up to three reviews, a footer if the start
 * of listening is known, and a row to the full timeline if there is more. The component first
 * works out which of these parts exist, because they decide the line, circle and padding of the
 * last review. The card and its reviews share one set of window measurements for their exposure
 * tracking.
 */
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo, Review, User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { Listening } from '../../api/records';
import SeeAllRow from '../../components/SeeAllRow';
import { TimelineReviewFrom } from '../../components/TimelineReview/TimelineConstants';
import TimelineReviewFooter from '../../components/TimelineReview/TimelineReviewFooter';
import TimelineReviewHeader from '../../components/TimelineReview/TimelineReviewHeader';
import TimelineReviewItem, {
  TimelineItemPaddingBottom,
} from '../../components/TimelineReview/TimelineReviewItem';
import { onSeen, ProfileListV2LogScope, UserTimelineReportCommon } from '../utils';

interface Props {
  targetUser: User;
  targetAlbumInfo: AlbumInfo;
  /**
   * If it is null or missing, the header gets a listening time of 0 and the footer is left out.
   */
  targetAlbumInfoExtra?: Listening | null;
  reviewDetailList?: readonly Review[];
  /** The server has more reviews than `reviewDetailList`. */
  hasMore?: boolean;
  index: number;
}

const SHOWN = 3;
const from = TimelineReviewFrom.ProfileList;

/** Card with a user's latest ratings, comments and likes for an album. */
function ProfileTimelineCard(props: Props) {
  const { targetUser, targetAlbumInfo, targetAlbumInfoExtra: listening, reviewDetailList, index } = props;
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, width, height, insetTop, insetBottom } = useNativeProps();
  // The reviews get this very object, so it keeps its identity until one of the four numbers
  // changes.
  const logConfig = useMemo(
    () => ({ width, height, insetTop, insetBottom }),
    [width, height, insetTop, insetBottom],
  );
  // Has to stay below the hooks, because React needs the same hooks to run on every render, also
  // when the list is empty.
  if (!reviewDetailList?.length) {
    return null;
  }
  const { albumId } = targetAlbumInfo;
  // Used twice: as the margin of the card and again for the content inside it. The last row lies
  // outside the inner view and so spans the whole card.
  const side = calcPaddingHorizontal(width);
  const shown = reviewDetailList.slice(0, SHOWN);
  // Either reason is enough. Two reviews with more on the server get the row, and so do four
  // without, because only three of them are shown.
  const hasMore = props.hasMore || reviewDetailList.length > SHOWN;
  // A missing start time becomes 0, which counts as unknown.
  const startTime = listening?.listenCreateTime ?? 0;
  const hasStart = startTime > 0;
  const report = (action: string) =>
    UserTimelineReportCommon({ vid, appVersion }, action, targetUser.vid, albumId, index);

  function openAll() {
    BridgeManager.navigateToURL(SchemeAction.profileTimelineDetail, { albumId, userVid: targetUser.vid });
    report('row_click');
  }

  return (
    <LogReportWrapper
      style={[styles.card, { marginHorizontal: side }]}
      testID={`ViewID_ProfileTimelineCard_${albumId}`}
      logKey={String(albumId)}
      logScope={ProfileListV2LogScope}
      logConfig={{ ...logConfig, intersectPercent: 0.3 }}
      handleExposureReport={onSeen(() => report('row_exposure'))}
    >
      <View style={{ marginHorizontal: side }}>
        <TimelineReviewHeader
          targetAlbumInfo={targetAlbumInfo}
          targetUser={targetUser}
          from={from}
          listenTime={listening?.listenTime ?? 0}
          index={index}
          onClickAlbumCover={() => BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 })}
        />
        {shown.map((review, place) => {
          // The timeline ends at the last shown review only if no footer follows. Of three reviews
          // without a start time, the one at place 2 loses its dashed line; with a start time it
          // keeps the line, which leads on to the footer. A single review without a footer also
          // loses its circle, as there is nothing to connect. The bottom padding of 24 applies
          // only if the row to the full timeline is missing too.
          const isTimelineEnd = place === shown.length - 1 && !hasStart;
          return (
            <TimelineReviewItem
              key={review._localId ?? place}
              reviewDetail={review}
              from={from}
              hideDashedLine={isTimelineEnd}
              hideCircleComponent={isTimelineEnd && shown.length === 1}
              bottomPadding={isTimelineEnd && !hasMore ? 24 : TimelineItemPaddingBottom}
              targetVid={targetUser.vid ?? 0}
              itemIndex={place}
              logScope={ProfileListV2LogScope}
              logConfig={logConfig}
            />
          );
        })}
        {hasStart && (
          <TimelineReviewFooter
            from={from}
            listenCreateTime={startTime}
            style={{ paddingBottom: hasMore ? 18 : 14 }}
          />
        )}
      </View>
      {hasMore && <SeeAllRow text="查看全部" onPress={openAll} />}
    </LogReportWrapper>
  );
}

export default memo(ProfileTimelineCard);

const sheet = EStyleSheet.create({
  card: { marginBottom: 12, paddingTop: 16, borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
});
