import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
} from 'src/Common/NativeModelManager/records';
import { notFound } from '../errors';
import type { Full } from '../requestContext';
import { albumInfo, albumInfoExtra } from './albums';
import { commentRecord } from './comments';
import { user } from './people';
import type { PodcastNews } from './podcastNews';
import { findReview } from './reviewFacts';
import { reviewRecord } from './reviews';
import { trackListsOf } from './selection';
import type { State } from './state';
import { findLike, isLikeId } from './timeline';
import { trackInfo, trackInfoExtra } from './tracks';

/** A track list that plays like a radio. */
export function trackList(state: State, id: unknown) {
  const list = trackListsOf(state).find((entry) => entry.id === String(id));
  if (!list) {
    throw notFound('trackList', id);
  }
  return {
    tracklistId: list.id,
    name: list.title,
    version: 1,
    synckey: 1,
    trackItems: list.members.map((member) => ({
      albumId: trackInfo(state, member).albumId,
      trackId: member,
    })),
  };
}

/** With `Full`, a field that screens read and the record lacks is a type error. */
type Makes<Entity> = (state: State, id: unknown, viewer: number) => Entity;

/** Fields that not every album has. */
type OnlySometimes =
  | keyof PodcastNews
  | 'trackId'
  | 'trackProgress'
  | 'trackDuration'
  | 'listenType'
  | 'bookAuthorScheme'
  | 'thirdPartyFrom'
  | 'thirdPartyScheme'
  | 'participants'
  | 'hints';

const RECORDS = {
  user,
  albumInfo: albumInfo satisfies Makes<Full<AlbumInfo>>,
  albumInfoExtra: albumInfoExtra satisfies Makes<Full<AlbumInfoExtra, OnlySometimes>>,
  trackInfo: trackInfo satisfies Makes<Full<TrackInfo>>,
  trackInfoExtra: trackInfoExtra satisfies Makes<Full<TrackInfoExtra>>,
  trackList,
  comment: commentRecord,
  review: (state: State, id: unknown, viewer: number) =>
    reviewRecord(state, (isLikeId(id) ? findLike : findReview)(state, id), viewer),
};

export type EntityType = keyof typeof RECORDS;

/** Returns a record as it appears in responses, by its server id. */
export const entity = (state: State, type: EntityType, id: string | number, viewer: number) =>
  RECORDS[type](state, id, viewer);
