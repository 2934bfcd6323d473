import type { Id } from 'src/Common/hostRecords';
import { useReviewDeletion } from 'src/Core/CommunityLayout/ReviewCard/utils/useReviewDeletion';
import { IReviewType } from 'src/Core/Interface/iCommunity';

/** Asks whether the review shall be deleted, and deletes it on a yes. Unlike a card, it notifies no track. */
export function useReviewDeleteAlert(
  rnAppId: Id,
  reviewType: number | undefined,
  localId: string | undefined,
) {
  const confirmDeletion = useReviewDeletion({ _localId: localId }, rnAppId);
  const handleDeleteClick = () => {
    if (localId) {
      confirmDeletion(reviewType === IReviewType.Group ? '确定删除该帖子？' : '确定删除该想法？');
    }
  };
  return { handleDeleteClick };
}
