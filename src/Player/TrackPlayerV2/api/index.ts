// What the player asks of the server. What a template request brings, the host stores: screens read it from the entity
// cache, not from the answer.

import BridgeManager from 'src/Common/BridgeManager';
import { forgettable } from 'src/Common/hostCall';
import type {
  AlbumInfo,
  AlbumInfoExtra,
  Review,
  TrackEntry,
  TrackInfo,
} from 'src/Common/NativeModelManager/records';
import {
  reviewLocalSchema,
  reviewSchema,
  trackInfoExtraSchema,
  trackInfoSchema,
  trackListSchema,
} from 'src/Core/dataSchema';
import CommApi from 'src/Core/Network/CommApi';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';

/** The template for requests of an album's reviews. */
export const reviewListSchema = { reviews: [reviewSchema] };
/** Reads an answer as a list of `_localId`s. */
export const reviewListLocalSchema = { reviews: [reviewLocalSchema] };

export interface ReviewListAnswer {
  reviews?: Review[];
  synckey?: number;
  hasMore?: boolean | number;
  /** The answer replaces everything that was known before. */
  clearAll?: boolean | number;
}

/** An album, one track of it when there is a `trackInfo`, or a topic. */
export interface RelatedItem extends TopicItem {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackInfo?: TrackInfo | null;
  /** Sent back in reports. */
  hints?: string;
}

export interface RelatedAnswer {
  subList?: { items?: RelatedItem[] }[];
  hasMore?: boolean | number;
  /** Identifies the list in requests for further pages. */
  sessionId?: string;
}

/** The `type` that requests an album's reviews. It differs from a review's own `reviewType`. */
const albumReviews = 6;

function reviewList(query: object): Promise<ReviewListAnswer> {
  return BridgeManager.templateGet('/review/list', { type: albumReviews, ...query }, reviewListSchema, {
    sync: false,
  });
}

const TrackPlayerApi = {
  fetchAlbumEntity: (albumId: string) => CommApi.templateGetAlbumInfo(albumId),

  fetchTrackEntity: (trackId: string) =>
    BridgeManager.templateGet<TrackEntry>(
      '/track/info',
      { trackId },
      { trackInfo: trackInfoSchema, trackInfoExtra: trackInfoExtraSchema },
      { sync: false },
    ),

  fetchTrackListEntity: (trackListId: string) =>
    BridgeManager.syncTrackList(trackListId, { tracklist: trackListSchema }),

  /** Give `playListId` only for a track list, not for an album. */
  reportBrowseTrackList: ({
    playListId,
    albumId,
    trackId,
  }: {
    playListId?: string;
    albumId?: string;
    trackId?: string;
  }) => BridgeManager.postCGI('/report/browse', { items: [{ trackListId: playListId, albumId, trackId }] }),

  fetchRelatedRecommend: (albumId: string, from: string, sessionId: string) => {
    const query = { albumId, from, version: 1, sessionId, count: 20 };
    const answer = BridgeManager.getCGI<RelatedAnswer>('/album/relaterecommend', query);
    return forgettable(
      answer.catch((error) => {
        console.log('fetchRelatedRecommend error', error);
        throw error;
      }),
    );
  },

  /** With a `count` the list is requested from its start, whatever the rank. */
  getAlbumReviewListWithCount: (albumId: string, synckey: number, lastRank = 0, count = 0) =>
    reviewList(count > 0 ? { albumId, synckey, count, lastRank: 0 } : { albumId, synckey, lastRank }),

  loadMoreAlbumReviewList: (albumId: string, lastRank = 0, count = 10) =>
    reviewList({ albumId, count, lastRank }),
};

export default TrackPlayerApi;
