import { useReviewList } from 'src/Player/common/hooks/useReviewList';
import { topReviews } from './useAlbumReviewLocalIdList';

/** The album's first three reviews that have a text. */
export const useAlbumReviewList = (albumId: string) => useReviewList(albumId, topReviews);
