/*
 * Describes the player panel's review list to the shared list hooks: where an album's list is
 * stored and how its pages are fetched. Each album has its own three storage keys.
 */
import { type ReviewListVariant, useReviewIds } from 'src/Player/common/hooks/useReviewList';
import TrackPlayerApi from '../api';

export const albumReviewSynckeyKV = (albumId: string) =>
  `player_panel/album_review_rating_synckey_${albumId}`;
export const albumReviewLocalIdKV = (albumId: string) =>
  `player_panel/album_review_rating_localIds_${albumId}`;
export const albumReviewHasMoreKV = (albumId: string) =>
  `player_panel/album_review_rating_hasMore_${albumId}`;

const PAGE = 10;

export const panelReviews: ReviewListVariant = {
  localIdKey: albumReviewLocalIdKV,
  hasMoreKey: albumReviewHasMoreKV,
  synckeyKey: albumReviewSynckeyKV,
  async fetchFirstPage(albumId, synckey) {
    const answer = await TrackPlayerApi.getAlbumReviewListWithCount(albumId, synckey, 0, PAGE);
    // The same synckey means that nothing has changed since the last visit.
    const isUnchanged = synckey !== 0 && answer?.synckey === synckey;
    // With a stored key of 5 and an answer of 5, `hasMore` becomes false whatever the server says.
    // A key of 0 never counts as unchanged.
    return isUnchanged ? { ...answer, hasMore: false } : answer;
  },
  fetchNextPage: TrackPlayerApi.loadMoreAlbumReviewList,
};

export const useAlbumReviewLocalIdList = (albumId: string) => useReviewIds(albumId, panelReviews);
