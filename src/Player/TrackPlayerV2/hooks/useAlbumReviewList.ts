import { useCallback, useMemo } from 'react';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import { useSendingReivewLocalIds } from 'src/Core/hooks/useSendingReivewLocalIds';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { hasWords, lastRankOf, mergeReviews } from 'src/Player/common/utils/albumReviews';
import { useAlbumReviewLocalIdList } from './useAlbumReviewLocalIdList';

/** The album's reviews, kept up to date by the host. Those that the viewer is writing come first. */
export function useAlbumReviewList(albumId: string) {
  const ids = useAlbumReviewLocalIdList(albumId);
  const { reviewLocalIdList, hasMore, reviewCount, loadLocalReviewList, loadMoreReviewList } = ids;
  const own = useMemo(
    () => ({ targetAlbumIds: [albumId], reviewTypes: [IReviewType.AlbumRating] }),
    [albumId],
  );
  const { sendingLocalIds } = useSendingReivewLocalIds(own);
  const [listed] = useMultiNativeModel('review', reviewLocalIdList);
  const [sending] = useMultiNativeModel('review', sendingLocalIds);
  const merged = useMemo(() => mergeReviews(sending, listed), [sending, listed]);
  const reviewList = useMemo(() => merged.filter(hasWords), [merged]);
  const lastRank = lastRankOf(merged);
  const loadMore = useCallback(() => loadMoreReviewList(lastRank), [loadMoreReviewList, lastRank]);
  return {
    reviewList,
    hasMore,
    reviewCount,
    loadReviewList: loadLocalReviewList,
    loadMoreReviewList: loadMore,
  };
}
