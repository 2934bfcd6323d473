// Template requests shared by the player and the album's pages. The host stores the entities of the answers.
// Screens read them from the entity cache, not from the answer.

import BridgeManager from 'src/Common/BridgeManager';
import type { Review, TrackEntry } from 'src/Common/NativeModelManager/records';
import { reviewLocalSchema, reviewSchema, trackInfoExtraSchema, trackInfoSchema } from 'src/Core/dataSchema';
import CommApi from 'src/Core/Network/CommApi';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';

/** Template for requesting an album's reviews. */
export const reviewListSchema = { reviews: [reviewSchema] };
/** Template for reading an answer as a list of `_localId`s. */
export const reviewListLocalSchema = { reviews: [reviewLocalSchema] };

export interface ReviewListAnswer {
  reviews?: Review[];
  synckey?: number;
  hasMore?: boolean | number;
  /** The answer replaces all reviews that were loaded before. */
  clearAll?: boolean | number;
}

/** The `type` for an album's reviews. Not to be confused with a review's `reviewType`. */
const ALBUM_REVIEWS = 6;

const reviewList = (query: object): Promise<ReviewListAnswer> =>
  BridgeManager.templateGet<ReviewListAnswer>(
    '/review/list',
    { type: ALBUM_REVIEWS, ...query },
    reviewListSchema,
    { sync: false },
  ).then(keepSynckeyIfSound);

const albumApi = {
  fetchAlbumEntity: (albumId: string) => CommApi.templateGetAlbumInfo(albumId),

  fetchTrackEntity: (trackId: string) =>
    BridgeManager.templateGet<TrackEntry>(
      '/track/info',
      { trackId },
      { trackInfo: trackInfoSchema, trackInfoExtra: trackInfoExtraSchema },
      { sync: false },
    ),

  /** With a `count` the list starts at its top, and `lastRank` is ignored. */
  getAlbumReviewListWithCount: (albumId: string, synckey: number, lastRank = 0, count = 0) =>
    reviewList(count > 0 ? { albumId, synckey, count, lastRank: 0 } : { albumId, synckey, lastRank }),

  loadMoreAlbumReviewList: (albumId: string, lastRank = 0, count = 10) =>
    reviewList({ albumId, count, lastRank }),
};

export default albumApi;
