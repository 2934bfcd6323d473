/*
 * Works out what is shown about single tracks: title, duration, listens, likes, comments and tags.
 * `findTrack` turns an id into the facts that the other functions take, and throws if there is no
 * such track; those functions do not check again. Figures come from `TRACK_FIGURES` where it has
 * them, and otherwise from the album's listeners or from dice keyed by the track's id. Comment
 * counts add the changes in the state to these initial figures.
 */
import type { AlbumFacts } from '../data/albums';
import { TRACK_FIGURES, trackTitle } from '../data/trackNames';
import { notFound } from '../errors';
import { hash } from '../random';
import { trackIdxOf } from './albumEdits';
import { findAlbum, heardOf, isFreeTrack, payTypeOf, publishedAt } from './albumFacts';
import { contributionOf } from './contributions';
import { likesOf } from './likes';
import type { State } from './state';
import { isTopped, readTrackId, trackExists, trackId } from './trackIds';

/**
 * `id` and `index` must name the same track of `album`, with `index` counted from 1. Some figures
 * are looked up by `id` and others by `index`, so a mismatch would mix two tracks.
 */
interface TrackFacts {
  id: string;
  album: AlbumFacts;
  index: number;
}

/**
 * A malformed id, an unknown album and a deleted track all end in the same error. For t12003 the
 * result has album a12 and index 3.
 */
export function findTrack(state: State, id: unknown): TrackFacts {
  const place = readTrackId(id);
  const album = place && state.album(place.albumId);
  if (!album || !trackExists(state, album, place.index)) {
    throw notFound('track', id);
  }
  return { id: String(id), album: findAlbum(state, album.id), index: place.index };
}

/** Shortest and longest duration of a track in seconds, by the form of its album. */
const LENGTHS = { book: [780, 1900], novel: [780, 1900], podcast: [1700, 5200], radio: [1500, 3600] };

/** The same for albums whose name or introduction mentions the duration. */
const FIXED_LENGTHS: Record<string, [number, number]> = {
  a17: [1170, 1230],
  a34: [170, 200],
  a58: [570, 630],
  a95: [170, 200],
  a170: [3500, 3700],
  a240: [55, 70],
};

/** Duration in milliseconds. */
export function durationOf(state: State, album: AlbumFacts, trackId: string): number {
  // A range for the album itself takes precedence over that of its form, and a fixed duration of
  // the track over both.
  const [shortest, longest] = FIXED_LENGTHS[album.id] ?? LENGTHS[album.form];
  const fixed = TRACK_FIGURES[trackId]?.seconds;
  return (fixed ?? state.dice.whole(`${trackId}/length`, shortest, longest)) * 1000;
}

/**
 * Spreads the album's listeners evenly and varies the result by a factor that starts at 0.6. With
 * 10,000 listeners, 20 tracks and a share of 0.25, it is 500 * 0.8 = 400. Tracks beyond the
 * initial ones start at 0, which also avoids dividing by zero tracks.
 */
const heardOfTrack = (state: State, { id, album, index }: TrackFacts) =>
  index > album.tracks
    ? 0
    : Math.round((heardOf(state, album) / album.tracks) * (0.6 + 0.8 * state.dice.share(`${id}/heard`)));

/** Number of comments on a track when the world was created. */
export const firstComments = (state: State, track: TrackFacts) =>
  TRACK_FIGURES[track.id]?.comments ?? Math.round(heardOfTrack(state, track) * 0.005);

function commentCountOf(state: State, track: TrackFacts): number {
  const { reviews, deleted } = state.changes;
  const written = reviews.filter((review) => review.trackId === track.id && !deleted[review.id]).length;
  // Deleted initial comments, such as m12003-4 for the track t12003. Deleted written ones are
  // already left out above, so their ids must not have this form, or they would be subtracted
  // twice.
  const removed = Object.keys(deleted).filter(
    (id) => /^m(\d+)-\d+$/.exec(id)?.[1] === track.id.slice(1),
  ).length;
  return firstComments(state, track) + written - removed;
}

/** Number of comments on all tracks of an album. */
export function commentTotalOf(state: State, album: AlbumFacts): number {
  const { reviews, deleted } = state.changes;
  // Only the initial sum is remembered, since it does not depend on `changes`. Written and removed
  // comments are counted anew on each call.
  const first = state.remember(`commentTotal/${album.id}`, () => {
    let sum = 0;
    for (let index = 1; index <= album.tracks; index++) {
      if (index !== album.deletedTrack) {
        sum += firstComments(state, { id: trackId(album.id, index), album, index });
      }
    }
    return sum;
  });
  const written = reviews.filter(
    (review) => review.albumId === album.id && review.trackId && !deleted[review.id],
  );
  // The last three digits before the dash are the track's number, so m12003-4 counts for the album
  // a12.
  const removed = Object.keys(deleted).filter(
    (id) => /^m(\d+)\d{3}-\d+$/.exec(id)?.[1] === album.id.slice(1),
  );
  return first + written.length - removed.length;
}

const titleOf = (state: State, { album, index }: TrackFacts) =>
  contributionOf(state, album, index)?.title ?? trackTitle(album, index, hash(album.id));

export function trackInfo(state: State, id: unknown) {
  const track = findTrack(state, id);
  const { album, index } = track;
  // In milliseconds, which the word count below relies on: 780,000 / 189 gives 4,127 characters.
  const duration = durationOf(state, album, track.id);
  const author = contributionOf(state, album, index)?.author ?? album.reader;
  return {
    trackId: track.id,
    albumId: album.id,
    title: titleOf(state, track),
    duration,
    srcCtime: publishedAt(state, album, index),
    trackIdx: trackIdxOf(state, album, index),
    authorVid: author,
    authorName: state.person(author)?.name ?? '',
    payType: isFreeTrack(index) ? 1 : payTypeOf(album),
    // The synthetic voice takes 189 ms per character.
    wordCount: album.machine ? Math.round(duration / 189) : 0,
    themeTag: album.theme,
    listenCount: heardOfTrack(state, track),
  };
}

export function trackInfoExtra(state: State, id: unknown, viewer: number) {
  const track = findTrack(state, id);
  const { album } = track;
  const heard = heardOfTrack(state, track);
  // Starting value to which `likesOf` is applied. A fixed figure of 0 is kept, because `??`
  // replaces only missing ones.
  const firstLikes = TRACK_FIGURES[track.id]?.likes ?? Math.round(heard * 0.03);
  const likes = likesOf(state, track.id, firstLikes, viewer);
  return {
    trackId: track.id,
    albumId: album.id,
    title: titleOf(state, track),
    likeCount: likes.count,
    isLike: likes.isLike,
    reviewCount: commentCountOf(state, track),
    isTop: isTopped(state, album, track.index),
    rankIdx: trackIdxOf(state, album, track.index),
    listenCount: heard,
    albumListenCount: heardOf(state, album),
    tagList: tagsOf(state, track),
    scheme: `orvia://trackPlayer?albumId=${album.id}&trackId=${track.id}`,
  };
}

export const TAGS = [
  '开头就好听',
  '适合睡前',
  '通勤',
  '做饭时',
  '一个人听',
  '反复听过',
  '下雨天',
  '有点想哭',
  '笑出声',
];

/**
 * The theme comes first, followed by tags drawn under the track's own key. Names are encoded
 * because they contain Chinese characters and become part of a query.
 */
export function tagsOf(state: State, { id, album }: TrackFacts) {
  const names = [album.theme, ...state.dice.some(`${id}/tags`, TAGS, 2)];
  return names.map((name) => ({ name, scheme: `orvia://search?keyword=${encodeURIComponent(name)}` }));
}
