// A person's activity around an album: their rating, their comments on its tracks, and their likes. Ratings
// and comments are the same records as in the album's and the tracks' lists. Likes are converted to a type of
// review.

import type { AlbumFacts } from '../data/albums';
import { REGULARS } from '../data/regulars';
import { notFound } from '../errors';
import { DAY } from './days';
import { heardOfAlbum } from './listening';
import { ACCOUNTS } from './people';
import { albumReviews, trackComments } from './reviewFacts';
import type { State } from './state';
import { readTrackId, trackExists, trackId } from './trackIds';
import { albumLikes, givenLikes, type TrackLike } from './trackLikes';
import type { ReviewFacts } from './written';

export const TRACK_LIKE = 5;

/** Nobody listens for longer on one day, so a person who has heard much began some days ago. */
const HOURS_A_DAY = 4;

/** Number of first tracks that are searched for a person's comments. Regular listeners have more. */
const TRACKS_SEARCHED = 2;

const regularOf = (album: AlbumFacts, vid: number) =>
  REGULARS[album.id]?.vid === vid ? REGULARS[album.id] : undefined;

const firstTracks = (state: State, album: AlbumFacts, count: number) =>
  Array.from({ length: count }, (_, i) => i + 1)
    .filter((index) => trackExists(state, album, index))
    .map((index) => trackId(album.id, index));

function likesBy(state: State, album: AlbumFacts, vid: number): ReviewFacts[] {
  const inOneGo = firstTracks(state, album, regularOf(album, vid)?.likes ?? 0).map(
    (id, i): TrackLike => ({ vid, trackId: id, time: state.start - 2 * DAY + i * 60 }),
  );
  const likes = [...inOneGo, ...albumLikes(state, album).filter((like) => like.vid === vid)];
  return [...new Map(likes.map((like) => [like.trackId, like])).values()].map((like) => ({
    id: `z${like.trackId.slice(1)}-${vid}`,
    type: TRACK_LIKE,
    author: vid,
    albumId: album.id,
    trackId: like.trackId,
    text: '',
    score: 0,
    pictures: [],
    createTime: like.time,
    likes: 0,
    comments: 0,
    // Different from the ranks of ratings and comments, so that a rank identifies one entry of the timeline.
    rank: 5e8 + (readTrackId(like.trackId)?.index ?? 0),
  }));
}

export const isLikeId = (id: unknown) => /^z\d+-\d+$/.test(String(id));

export function findLike(state: State, id: unknown): ReviewFacts {
  const [track, vid] = String(id).slice(1).split('-');
  const album = state.album(readTrackId(`t${track}`)?.albumId ?? '');
  const like = album && likesBy(state, album, Number(vid)).find((other) => other.id === id);
  if (!like) {
    throw notFound('review', id);
  }
  return like;
}

/** Newest first. Empty if the person's only activity are likes from the start of the world. */
export function timelineOf(state: State, album: AlbumFacts, vid: number): ReviewFacts[] {
  const { reviews, deleted } = state.changes;
  const isTheirs = ({ author }: ReviewFacts) => author === vid;
  const regular = regularOf(album, vid);
  const ratings = albumReviews(state, album).filter(isTheirs);
  const written = reviews.filter(
    (review) =>
      isTheirs(review) &&
      review.albumId === album.id &&
      review.trackId &&
      !deleted[review.id] &&
      !deleted[review.trackId],
  );
  const hasLiked = givenLikes(state, album).some((like) => like.vid === vid);
  if (!regular && !hasLiked && ratings.length + written.length === 0) {
    return [];
  }
  const earlier = firstTracks(state, album, regular?.comments ?? TRACKS_SEARCHED).flatMap(
    (id) =>
      trackComments(state, id).findLast((review) => isTheirs(review) && !written.includes(review)) ?? [],
  );
  return [...likesBy(state, album, vid), ...written.toReversed(), ...ratings, ...earlier].sort(
    (one, other) => other.createTime - one.createTime,
  );
}

/**
 * Returns how long the person has listened to the album, and since when, in seconds. For the phone's accounts
 * these are real, for others random.
 */
export function listeningTo(state: State, album: AlbumFacts, vid: number, timeline: ReviewFacts[]) {
  const first = timeline.at(-1)?.createTime ?? state.start;
  if (ACCOUNTS.includes(vid)) {
    const heard = heardOfAlbum(state, vid, album);
    if (!heard) {
      return {};
    }
    const latestStart = state.start + DAY - heard.seconds * (24 / HOURS_A_DAY);
    return { listenTime: heard.seconds, listenCreateTime: Math.min(first, heard.since, latestStart) };
  }
  const key = `listening/${vid}/${album.id}`;
  return {
    listenTime: state.dice.whole(key, 600, album.tracks * 900),
    listenCreateTime: Math.min(state.start, first) - state.dice.whole(`${key}/since`, 1, 20) * DAY,
  };
}
