// What the profile and the timeline page both do with reviews.

import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { sameId } from 'src/Core/utils/ids';

export const timelineReviewTypes = [IReviewType.TrackComment, IReviewType.AlbumRating, IReviewType.trackLike];

/** Drops the reviews that are deleted or that the host no longer stores. */
export function liveReviews(
  reviews: readonly (Review | null)[] | undefined,
  deletedIds?: readonly string[],
): Review[] {
  return (reviews ?? []).filter(
    (review): review is Review =>
      !!review && !review.isDel && !deletedIds?.some((id) => sameId(id, review.reviewId)),
  );
}

/** Those of the reviews being sent that the user has written and the list does not hold yet, in their order. */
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
