// Who liked which track, and when. The displayed counts are higher, because the world has few people.

import type { AlbumFacts } from '../data/albums';
import { heardOf, publishedAt } from './albumFacts';
import { DAY } from './days';
import { ACCOUNTS } from './people';
import { savedState } from './savedState';
import type { State } from './state';
import { readTrackId, trackExists, trackId } from './trackIds';

/**
 * One person's like of one track. Both the made likes and the added ones hold at most one record
 * for a pair of `vid` and `trackId`.
 */
export interface TrackLike {
  vid: number;
  trackId: string;
  /** In seconds. */
  time: number;
}

/** Likes since the world was created, oldest first. */
const newLikes = savedState('trackLikes', (): TrackLike[] => []);

/**
 * Upper bound of draws per album in `makeLikes`. The resulting list can be shorter, since repeated
 * pairs of person and track merge.
 */
const MOST = 70;

export const firstLikeCount = (state: State, album: AlbumFacts) => Math.round(heardOf(state, album) * 0.03);

/**
 * Repeating a call changes nothing: a second like keeps the time of the first, and removing a
 * missing like is ignored. New entries go to the end, which `givenLikes` relies on when it
 * reverses the list.
 */
export function addTrackLike(state: State, vid: number, id: string, isLike: boolean): void {
  const likes = newLikes(state);
  const at = likes.findIndex((like) => like.vid === vid && like.trackId === id);
  if (isLike && at < 0) {
    likes.push({ vid, trackId: id, time: state.now() });
  }
  if (!isLike && at >= 0) {
    likes.splice(at, 1);
  }
}

function makeLikes(state: State, album: AlbumFacts): TrackLike[] {
  const { dice, start } = state;
  // Accounts and the album's reader get no made-up likes, so theirs can come only from
  // `addTrackLike`.
  const people = state.people.filter(({ vid }) => !ACCOUNTS.includes(vid) && vid !== album.reader);
  const likes = new Map<string, TrackLike>();
  for (let i = 0; i < Math.min(MOST, firstLikeCount(state, album)); i++) {
    const key = `${album.id}/like/${i}`;
    const index = dice.whole(`${key}/track`, 1, album.tracks);
    const { vid } = dice.pick(`${key}/who`, people);
    // The age is limited to 30 days and to the time since publication, so a like does not predate
    // its track. With a track published 10 days before the start and a share of 0.5, the like is 5
    // days old.
    const age = Math.min(start - publishedAt(state, album, index), 30 * DAY) * dice.share(`${key}/age`);
    likes.set(`${vid}/${index}`, { vid, trackId: trackId(album.id, index), time: Math.round(start - age) });
  }
  return [...likes.values()].sort((one, other) => other.time - one.time);
}

/** Initial likes, newest first. */
export const firstLikes = (state: State, album: AlbumFacts): TrackLike[] =>
  state.remember(`likes/${album.id}`, () => makeLikes(state, album));

function isOf(state: State, album: AlbumFacts, like: TrackLike): boolean {
  const place = readTrackId(like.trackId);
  return place?.albumId === album.id && trackExists(state, album, place.index);
}

/** Likes of the album's tracks since the world was created, newest first. */
export const givenLikes = (state: State, album: AlbumFacts): TrackLike[] =>
  newLikes(state)
    .filter((like) => isOf(state, album, like))
    .reverse();

/** All likes, newest first. */
export function albumLikes(state: State, album: AlbumFacts): TrackLike[] {
  // The remembered list still holds likes of deleted tracks, so it has to be filtered on each
  // read.
  const first = firstLikes(state, album).filter((like) => isOf(state, album, like));
  return [...givenLikes(state, album), ...first];
}
