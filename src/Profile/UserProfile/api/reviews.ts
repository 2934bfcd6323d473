// Review functions of the profile and the timeline page.

import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { sameId } from 'src/Core/utils/ids';

export const timelineReviewTypes = [IReviewType.TrackComment, IReviewType.AlbumRating, IReviewType.trackLike];

/** Leaves out reviews that have been deleted or that the host no longer stores. */
export function liveReviews(
  reviews: readonly (Review | null)[] | undefined,
  deletedIds?: readonly string[],
): Review[] {
  return (reviews ?? []).filter(
    (review): review is Review =>
      !!review && !review.isDel && !deletedIds?.some((id) => sameId(id, review.reviewId)),
  );
}

/** The reviews that the user is sending and that are not in the list yet. */
export function unlistedReviews(
  sending: readonly (Review | null | undefined)[],
  listed: readonly Review[],
  userVid: Id,
): Review[] {
  return sending.filter(
    (review): review is Review =>
      !!review &&
      !review.isDel &&
      sameId(review.review?.author?.vid, userVid) &&
      !listed.some((other) => other._localId === review._localId),
  );
}
