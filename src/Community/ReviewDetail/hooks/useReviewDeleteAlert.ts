/*
 * Provides a click handler that asks for confirmation before a review is deleted, with wording
 * that fits a group post or an ordinary review.
 */
import type { Id } from 'src/Common/hostRecords';
import { confirmReviewDeletion } from 'src/Core/CommunityLayout/ReviewCard/utils/reviewDeletion';
import { IReviewType } from 'src/Core/Interface/iCommunity';

/** Deletes the review after a confirmation. */
export function useReviewDeleteAlert(
  rnAppId: Id,
  reviewType: number | undefined,
  localId: string | undefined,
) {
  const handleDeleteClick = () => {
    // Without a local id there is nothing to delete yet, so a click has no effect.
    if (localId) {
      const question = reviewType === IReviewType.Group ? '确定删除该帖子？' : '确定删除该想法？';
      confirmReviewDeletion({ _localId: localId }, rnAppId, { question });
    }
  };
  return { handleDeleteClick };
}
