import { useReviewList } from 'src/Player/common/hooks/useReviewList';
import { panelReviews } from './useAlbumReviewLocalIdList';

/** All of the album's reviews that have a text. */
export const useAlbumReviewList = (albumId: string) => useReviewList(albumId, panelReviews);
