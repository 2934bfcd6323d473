/*
 * Renders a user's timeline for one album: an album header, the reviews as rows and, at the very
 * end, the moment when listening began. The outer component obtains the data from the hook and
 * hands it to `Timeline`, whose wrapper shows the loading, failed or empty state when there are no
 * rows. `Timeline` asks for further pages through the same data object as the end comes near.
 * Scrolling drives both the exposure checks of the rows and the navigation bar's title.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useMountEvent } from 'src/Common/screens';
import { isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PageBackground from 'src/Core/Components/PageBackground';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { ModuleName, SchemeAction } from 'src/Core/Constant';
import { useDimensionInfo, useNativeProps } from 'src/Core/context/NativePropsContext';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useNavigationBarControl } from 'src/Core/NavigationBarControl/useNavigationBarControl';
import { surfaceOf, TimelineReviewFrom } from '../components/TimelineReview/TimelineConstants';
import TimelineReviewFooter from '../components/TimelineReview/TimelineReviewFooter';
import TimelineReviewHeader from '../components/TimelineReview/TimelineReviewHeader';
import TimelineReviewItem from '../components/TimelineReview/TimelineReviewItem';
import { type TimelineDetailData, useProfileTimelineDetailData } from './useProfileTimelineDetailData';

/**
 * Links the rows to the list: the rows register under this scope and `useExposureRecheck` checks
 * it, so both must use the same string.
 */
export const ProfileTimelineDetailListScrollScope = 'ProfileTimelineDetailListScrollScope';

const from = TimelineReviewFrom.TimelineDetail;

const Timeline = withEmptyViewWrapper(({ data }: { data: TimelineDetailData }) => {
  const { finalReviewList, listenCreateTime, targetUser, targetAlbumInfo: album } = data;
  const { width, height, insetTop, insetBottom, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // Keeps its identity until a measure changes, so the rows do not get a new object on each
  // render.
  const logConfig = useMemo(
    () => ({ width, height, insetTop, insetBottom }),
    [width, height, insetTop, insetBottom],
  );
  const recheckExposure = useExposureRecheck(ProfileTimelineDetailListScrollScope);
  const { renderNavigationBarControl, updateNavigationBarScrollOffset } = useNavigationBarControl({
    title: targetUser?.name ?? '',
    subTitle: album ? `在听《${album.name ?? ''}》` : '',
    showTitleOffset: 60,
  });
  // The server's flag may be a boolean, a number or absent; 1 becomes true, while 0 and undefined
  // become false.
  const hasMore = Boolean(data.timelineData?.hasMore);
  // The hook returns 0 while the time is unknown, and then there is no start row.
  const hasStart = listenCreateTime > 0;

  // Stays null until the album's record is available. The navigation bar above has its own
  // fallbacks, because hooks must run on each render, with or without an album.
  const header = album ? (
    <View style={{ paddingTop: 8 }}>
      <TimelineReviewHeader
        targetAlbumInfo={album}
        targetUser={targetUser}
        from={from}
        listenTime={data.listenTime}
        index={0}
        onClickAlbumCover={() =>
          album.albumId && BridgeManager.navigateToURL(SchemeAction.player, { albumId: album.albumId, ps: 1 })
        }
      />
    </View>
  ) : null;
  const start = hasStart ? (
    <TimelineReviewFooter from={from} listenCreateTime={listenCreateTime} style={{ paddingBottom: 28 }} />
  ) : null;

  // The footer is the loading row as long as pages remain; the start row belongs below the oldest
  // review and so waits for the last page. The last review drops its dashed line only if no start
  // row follows to connect to. At an `insetTop` of 0, the top padding falls back to the two bar
  // heights, for example 24 + 48 = 72.
  return (
    <>
      <PagedFlatList
        data={finalReviewList}
        keyExtractor={(review, index) => review._localId ?? `#${index}`}
        renderItem={({ item, index }) => (
          <TimelineReviewItem
            reviewDetail={item}
            from={from}
            hideDashedLine={index === finalReviewList.length - 1 && !hasStart}
            targetVid={targetUser?.vid ?? 0}
            itemIndex={index}
            logScope={ProfileTimelineDetailListScrollScope}
            logConfig={logConfig}
          />
        )}
        ListHeaderComponent={header}
        ListFooterComponent={hasMore ? <LoadMoreFooterView /> : start}
        contentContainerStyle={{
          paddingTop: insetTop || statusBarHeight + navigationBarHeight,
          paddingBottom: insetBottom,
          paddingHorizontal: isBigScreen(width) ? 32 : 24,
        }}
        showsVerticalScrollIndicator={false}
        initialNumToRender={12}
        onEndReachedThreshold={0.2}
        onEndReached={() => hasMore && data.syncTimelineDetailListData(true)}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          // Runs on each scroll event, at most about every 16 ms, so keep both calls cheap and do
          // not set state here without need.
          recheckExposure();
          updateNavigationBarScrollOffset(nativeEvent.contentOffset.y);
        }}
      />
      {renderNavigationBarControl}
    </>
  );
});

/**
 * Must be rendered inside the props and model providers. The hook reads the ids once, so the
 * parent has to remount this component when the user or the album changes.
 */
export default function ProfileTimelineDetailList({ userVid, albumId }: { userVid: Id; albumId: string }) {
  const { vid, rnAppId } = useNativeProps();
  const data = useProfileTimelineDetailData(vid, rnAppId, userVid, albumId);
  useMountEvent(rnAppId, ModuleName.profileTimelineDetail);
  // The empty view appears only without rows: `emptyViewStatus` becomes idle as soon as one
  // exists, so a failed refresh does not hide stored reviews. Retrying runs the whole load again,
  // including the user and the album.
  return (
    <PageBackground colour={surfaceOf(from)}>
      <Timeline
        data={data}
        emptyViewLoadingStatus={data.emptyViewStatus}
        emptyViewIsEmpty={data.finalReviewList.length === 0}
        emptyViewEmptyTitle="暂无操作记录"
        emptyViewRetry={data.loadAndSyncData}
      />
    </PageBackground>
  );
}
