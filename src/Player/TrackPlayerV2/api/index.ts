// The player's requests. For a template request, the host stores the entities of the answer. Screens read
// them from the entity cache, not from the answer.

import BridgeManager from 'src/Common/BridgeManager';
import { ignoreUnhandled } from 'src/Common/hostCall';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { trackListSchema } from 'src/Core/dataSchema';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';
import albumApi from 'src/Player/common/api/albumApi';

export { reviewListLocalSchema, reviewListSchema } from 'src/Player/common/api/albumApi';

/** An album, a single track of it (with `trackInfo`), or a topic. */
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

const TrackPlayerApi = {
  ...albumApi,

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
    return ignoreUnhandled(
      answer.catch((error) => {
        console.log('fetchRelatedRecommend error', error);
        throw error;
      }),
    );
  },
};

export default TrackPlayerApi;
