/*
 * Shows one album's rating card and its reviews as a single recycled list that loads further pages
 * at its end, and reports what the viewer sees and taps. The review hook supplies the reviews and
 * their count; these become rows, which a data provider compares and a layout provider sizes.
 * Scrolling and layout ask for a recheck of which reviews are exposed. Refs hold what has already
 * been reported, so they belong to one opening for one album.
 */
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type Dimension, LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { ignoreUnhandled } from 'src/Common/hostCall';
import type { AlbumInfo, AlbumInfoExtra, Review } from 'src/Common/NativeModelManager/records';
import AlbumRatingCard from 'src/Core/Components/AlbumRatingCard';
import AlbumReviewCard from 'src/Core/Components/AlbumReviewCard';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import StatusView from 'src/Core/Components/StatusView';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { DataLoadingState, useNetworkData } from 'src/Core/hooks/useNetworkData';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { useAlbumReviewList } from '../../../hooks/useAlbumReviewList';
import useTrackPlayerOssLog from '../../../logger/useTrackPlayerOssLog';

export const ReviewListItemLogScope = 'ReviewList_Item';

/**
 * Estimated heights in points of the rating card and of a review card, used until they have been measured.
 */
const HEAD_HEIGHT = 240;
const CARD_HEIGHT = 190;

interface ReviewListProps {
  albumInfo: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra | null;
}

interface HeadRow {
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra;
}

interface ReviewRow {
  review: Review;
  index: number;
}

type Row = HeadRow | ReviewRow;

/**
 * Identity of a row for the data provider. A review keeps its key when its position changes, and
 * the prefix keeps that key apart from 'head'.
 */
const idOf = (row: Row): string => ('review' in row ? `review ${row.review._localId}` : 'head');

/**
 * The wrapper objects of review rows are rebuilt with each new list, so comparing them by
 * reference would mark every review as changed. Their contents are compared instead. The head row
 * is compared by reference, which works because it is memoized.
 */
const hasRowChanged = (one: Row, other: Row) =>
  'review' in one && 'review' in other
    ? one.review !== other.review || one.index !== other.index
    : one !== other;

/** Telemetry of the panel. Each review's exposure is reported once per opening. */
function useReports(albumId: string | undefined) {
  const report = useTrackPlayerOssLog(albumId);
  // Kept in a ref so that the ids outlive a new `report`, which rebuilds the callbacks below.
  const seen = useRef(new Set<string>());
  return useMemo(
    () => ({
      reportBlock: (hasReviews: boolean) =>
        report(OvPlayerAction.player_action_exposure_review_block, { review: Number(hasReviews) }),
      reportSeen: (
        _scope: string,
        { reviewId, index }: { reviewId?: string; index: number },
        isSeen: boolean,
      ) => {
        // A review without an id is not reported. One that scrolls out and back in finds its id in
        // the set and is skipped.
        if (isSeen && reviewId && !seen.current.has(reviewId)) {
          seen.current.add(reviewId);
          report(OvPlayerAction.player_action_exposure_review, { reviewId, index });
        }
      },
      reportCard: (reviewId: string | undefined, index: number | undefined, isLike: boolean) => {
        if (reviewId) {
          report(
            isLike ? OvPlayerAction.player_action_like_review : OvPlayerAction.player_action_click_review,
            { reviewId, index },
          );
        }
      },
      reportScore: (score: number) => {
        // A score of 0 is not reported.
        if (score) {
          report(OvPlayerAction.player_action_go_score, { score });
        }
      },
    }),
    [report],
  );
}

/** The album's rating card, followed by its reviews. Must be remounted for another album. */
export default function ReviewList({ albumInfo, albumInfoExtra }: ReviewListProps) {
  const { albumId = '' } = albumInfo;
  const { width, height, insetTop, insetBottom } = useDimensionInfo();
  const { reviewList, hasMore, reviewCount, loadReviewList, loadMoreReviewList } =
    useAlbumReviewList(albumId);
  const [load, loadingState] = useNetworkData(loadReviewList);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed album may have its first rating
  useEffect(() => {
    // A count of 3 skips this load. A count of 0 does not, so a new `albumInfo` object makes an
    // album without reviews ask again.
    if (reviewCount <= 0) {
      load();
    }
  }, [reviewCount, albumInfo, load]);

  const reports = useReports(albumId);
  const { reportBlock } = reports;
  const hasReviews = reviewCount > 0 || reviewList.length > 0;
  // A negative count means that there is no answer yet, unless reviews are already at hand. With
  // -1 and an empty list nothing is reported; with 0 the block is reported as having no reviews.
  const isAnswered = reviewCount >= 0 || hasReviews;
  // The first answer decides the report. If the count later goes from 0 to 1, the effect runs
  // again, but the ref stops a second report.
  const isBlockReported = useRef(false);
  useEffect(() => {
    if (isAnswered && !isBlockReported.current) {
      isBlockReported.current = true;
      reportBlock(hasReviews);
    }
  }, [isAnswered, hasReviews, reportBlock]);

  // Holds one row, or none until the extra album data has come. Memoizing keeps the row's
  // reference stable for `hasRowChanged`.
  const head = useMemo(
    () => (albumInfoExtra ? [{ albumInfo, albumInfoExtra }] : []),
    [albumInfo, albumInfoExtra],
  );
  // A review's index counts reviews only, not rows: below the rating card, the first review is row
  // 1 but has index 0.
  const rows = useMemo<Row[]>(
    () => [...head, ...reviewList.map((review, index) => ({ review, index }))],
    [head, reviewList],
  );
  const dataProvider = useDataProvider(rows, hasRowChanged, (index) => idOf(rows[index]));
  const hasHead = head.length > 0;
  // Built anew when the head row comes or goes, because row 0 then changes its kind and its
  // estimated height.
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        // Rows keep their measured size as long as their type stays the same, so the type includes the width.
        (index) => `${hasHead && index === 0 ? 'head' : 'review'} ${width}`,
        (_kind, size: Dimension, index) => {
          size.width = width;
          size.height = hasHead && index === 0 ? HEAD_HEIGHT : CARD_HEIGHT;
        },
      ),
    [hasHead, width],
  );

  const recheckExposure = useExposureRecheck(ReviewListItemLogScope);
  const logConfig = useMemo(
    () => ({ width, height, insetTop, insetBottom, intersectPercent: 0.5 }),
    [width, height, insetTop, insetBottom],
  );
  const renderRow = (_kind: unknown, row: Row) => {
    if (!('review' in row)) {
      return <AlbumRatingCard {...row} logGoScoreAction={reports.reportScore} />;
    }
    const { review, index } = row;
    return (
      <LogReportWrapper
        logKey={`ReviewList_ReviewItem_${review.reviewId}`}
        logScope={ReviewListItemLogScope}
        logData={{ reviewId: review.reviewId, index }}
        logConfig={logConfig}
        handleExposureReport={reports.reportSeen}
      >
        <AlbumReviewCard reviewDetail={review} index={index} logAction={reports.reportCard} />
      </LogReportWrapper>
    );
  };

  const footer = () => {
    // The retry appears only while no review is listed. With reviews on screen a failed load falls
    // through, and the footer then depends on `hasMore` alone.
    if (loadingState === DataLoadingState.Failed && reviewList.length === 0) {
      return <StatusView isInline status="fail" onRetry={load} />;
    }
    return loadingState === DataLoadingState.Loading || hasMore ? <LoadMoreFooterView /> : null;
  };
  // The list does not render a row again just because `renderRow` is a new function. What the rows
  // read from its closure, `logConfig` and `reports`, is therefore also passed as `extendedState`,
  // whose change renders them again.
  return (
    <LKRecyclerListView<Row>
      style={styles.list}
      layoutSize={{ width, height }}
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      forceNonDeterministicRendering
      rowRenderer={renderRow}
      extendedState={{ logConfig, reports }}
      renderFooter={footer}
      contentContainerStyle={styles.content}
      spaceAfter={insetBottom + 16}
      showsVerticalScrollIndicator={false}
      onLayout={recheckExposure}
      onScroll={recheckExposure}
      onEndReached={() => ignoreUnhandled(loadMoreReviewList())}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Reduces the first card's top margin.
  content: { marginTop: -5 },
});
