import { useReviewList } from 'src/Player/common/hooks/useReviewList';
import { allReviews } from './useAlbumReviewLocalIdList';

/** All of the album's reviews with words. */
export const useAlbumReviewList = (albumId: string) => useReviewList(albumId, allReviews);
