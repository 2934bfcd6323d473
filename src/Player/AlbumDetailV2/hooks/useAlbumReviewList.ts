import { useReviewList } from 'src/Player/common/hooks/useReviewList';
import { topReviews } from './useAlbumReviewLocalIdList';

/** The album's first three reviews with words. */
export const useAlbumReviewList = (albumId: string) => useReviewList(albumId, topReviews);
