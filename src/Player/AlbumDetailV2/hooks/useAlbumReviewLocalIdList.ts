/*
 * Describes the album page's short review list to the shared review hooks. The three key functions
 * name the stored values for one album, and `topReviews` joins them with the requests for the
 * first and the next page.
 */
import { type ReviewListVariant, useReviewIds } from 'src/Player/common/hooks/useReviewList';
import albumDetailApi from '../api';

export { reviewListLocalSchema } from 'src/Player/common/api/albumApi';

export const albumReviewLocalIdKV = (albumId: string) => `player/album_review_rating_localIds_${albumId}`;
export const albumReviewLastRankKV = (albumId: string) => `player/album_review_rating_lastRank_${albumId}`;
export const albumReviewHasMoreKV = (albumId: string) => `player/album_review_rating_hasMore_${albumId}`;

const SHOWN = 3;

export const topReviews: ReviewListVariant = {
  localIdKey: albumReviewLocalIdKV,
  lastRankKey: albumReviewLastRankKV,
  hasMoreKey: albumReviewHasMoreKV,
  limit: SHOWN,
  // A first page without a rank (`lastRank` 0) asks for 3 reviews; with a rank it passes -1
  // instead.
  fetchFirstPage: (albumId, synckey, lastRank) =>
    albumDetailApi.getAlbumReviewListWithCount(albumId, synckey, lastRank, lastRank ? -1 : SHOWN),
  fetchNextPage: albumDetailApi.loadMoreAlbumReviewList,
};

export const useAlbumReviewLocalIdList = (albumId: string) => useReviewIds(albumId, topReviews);
