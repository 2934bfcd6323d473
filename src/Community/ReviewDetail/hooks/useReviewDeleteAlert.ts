import type { Id } from 'src/Common/hostRecords';
import { useReviewDeletion } from 'src/Core/CommunityLayout/ReviewCard/utils/useReviewDeletion';
import { IReviewType } from 'src/Core/Interface/iCommunity';

/** Deletes the review after a confirmation. */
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
