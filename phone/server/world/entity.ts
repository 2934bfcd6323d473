import { notFound } from '../errors';
import { albumInfo, albumInfoExtra } from './albums';
import { commentRecord } from './comments';
import { user } from './people';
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

const RECORDS = {
  user,
  albumInfo,
  albumInfoExtra,
  trackInfo,
  trackInfoExtra,
  trackList,
  comment: commentRecord,
  review: (state: State, id: unknown, viewer: number) =>
    reviewRecord(state, (isLikeId(id) ? findLike : findReview)(state, id), viewer),
};

export type EntityType = keyof typeof RECORDS;

/** Returns a record as it appears in responses, by its server id. */
export const entity = (state: State, type: EntityType, id: string | number, viewer: number) =>
  RECORDS[type](state, id, viewer);
