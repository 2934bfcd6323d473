// The rating card and the review row of an album's pages. Each reports its own exposure.

import { memo } from 'react';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo, AlbumInfoExtra, Review } from 'src/Common/NativeModelManager/records';
import AlbumRatingCard from 'src/Core/Components/AlbumRatingCard';
import AlbumReviewCard from 'src/Core/Components/AlbumReviewCard';
import { type ReviewReports, useHalfSeenConfig } from '../hooks/useReviewReports';

interface RatingCardProps {
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra;
  reports: ReviewReports;
}

/**
 * The album props are split from `reports` so that they can be spread onto the card. `memo` skips
 * a render only while all three props keep their identity, which is why `useReviewReports` returns
 * a stable object.
 */
export const ReportedRatingCard = memo(function ReportedRatingCard({ reports, ...album }: RatingCardProps) {
  return (
    <LogReportWrapper
      logKey={reports.place.cardKey}
      logScope={reports.place.cardScope}
      logData={{ albumId: album.albumInfo.albumId }}
      logConfig={useHalfSeenConfig()}
      handleExposureReport={(_scope, _data, visible) => visible && reports.cardSeen()}
    >
      <AlbumRatingCard {...album} logGoScoreAction={reports.scorePressed} />
    </LogReportWrapper>
  );
});

interface ReviewRowProps {
  review: Review;
  index: number;
  reports: ReviewReports;
}

export const ReportedReviewRow = memo(function ReportedReviewRow({ review, index, reports }: ReviewRowProps) {
  const { reviewId } = review;
  const { name, scope } = reports.place;
  // This hook has to run before the early return below: React requires the same hooks on each
  // render, and a review can gain its author between two renders.
  const logConfig = useHalfSeenConfig();
  // A review without an author gets neither a row nor an exposure report. The other rows keep
  // their `index`, so the reported positions can have gaps.
  if (!review.review?.author) {
    console.log(`${name} no reviewDetail =`, review);
    return null;
  }
  return (
    <LogReportWrapper
      testID="ViewID_AlbumReviewRow"
      logKey={`${name}_ReviewItem_${reviewId}`}
      logScope={scope}
      logData={{ reviewId, index }}
      logConfig={logConfig}
      handleExposureReport={(_scope, _data, visible) => visible && reports.reviewSeen(reviewId, index)}
    >
      <AlbumReviewCard reviewDetail={review} index={index} logAction={reports.reviewPressed} />
    </LogReportWrapper>
  );
});
