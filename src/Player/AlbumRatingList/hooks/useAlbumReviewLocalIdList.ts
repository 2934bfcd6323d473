/*
 * Describes the full review list to the shared review hooks: where its ids, rank and synckey are
 * stored, and which requests fill it. The keys differ from those of the album page, so the two
 * lists do not overwrite each other.
 */
import { type ReviewListVariant, useReviewIds } from 'src/Player/common/hooks/useReviewList';
import api from '../api';

export { reviewListLocalSchema } from 'src/Player/common/api/albumApi';

export const albumReviewLocalIdKV = (albumId: string) => `player/album_rating_list_localIds_${albumId}`;
export const albumReviewLastRankKV = (albumId: string) => `player/album_rating_list_lastRank_${albumId}`;
export const albumReviewSynckeyKV = (albumId: string) => `player/album_rating_list_synckey_${albumId}`;

/**
 * Unlike `topReviews`, this variant sets no `limit`.
 */
export const allReviews: ReviewListVariant = {
  localIdKey: albumReviewLocalIdKV,
  lastRankKey: albumReviewLastRankKV,
  synckeyKey: albumReviewSynckeyKV,
  fetchFirstPage: api.getAlbumReviewList,
  fetchNextPage: api.loadMoreAlbumReviewList,
};

export const useAlbumReviewLocalIdList = (albumId: string) => useReviewIds(albumId, allReviews);
