// What the profile and the timeline page both do with reviews.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import type { Template } from 'src/Common/NativeModelManager/OVEntity';
import type { Review } from 'src/Common/NativeModelManager/records';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { sameId } from 'src/Core/utils/ids';

export const timelineReviewTypes = [IReviewType.TrackComment, IReviewType.AlbumRating, IReviewType.trackLike];

/** The record with the host's current entities in it. A failure is logged and gives nothing. */
export async function selectEntities<Answer extends object>(
  record: Answer,
  template: Template,
  rnAppId: Id,
): Promise<Answer | undefined> {
  try {
    const { result } = normalize<object>(record, template);
    const selected = await BridgeManager.selectMultiObjects<Answer | null>(result, template, rnAppId);
    if (selected) {
      return selected;
    }
    console.log('[UserProfile] the host selected nothing');
  } catch (error) {
    console.log('[UserProfile] select failed', error);
  }
  return undefined;
}

/** Without those that the host no longer holds, and those that are deleted. */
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
