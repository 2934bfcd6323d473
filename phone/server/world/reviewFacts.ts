// Reviews of albums and comments on tracks; the app uses one type of record for both. The initial ones are
// created when they are first read. Their ids contain the album or track.

import type { AlbumFacts } from '../data/albums';
import { type Kind, opinionsOn, ownOpinions, remarks } from '../data/opinions';
import { REGULARS } from '../data/regulars';
import { FIXED_COMMENTS } from '../data/trackComments';
import { trackName } from '../data/trackNames';
import { notFound } from '../errors';
import { photoUrl } from '../pictures/addresses';
import { hash } from '../random';
import { heardOf, publishedAt } from './albumFacts';
import { DAY } from './days';
import type { State } from './state';
import { findTrack, firstComments } from './tracks';
import type { Photo, ReviewFacts } from './written';

const TRACK_COMMENT = 3;
export const ALBUM_RATING = 7;

const CHILDREN = ['童话', '儿童', '亲子'];

function kindOf(album: AlbumFacts): Kind {
  if (album.theme === '助眠') {
    return 'sleep';
  }
  if (CHILDREN.includes(album.theme)) {
    return 'kids';
  }
  return album.form === 'book' || album.form === 'novel' ? 'book' : 'talk';
}

/** Replaces placeholders with names from the album. Returns an empty text if the album lacks one of them. */
function fillIn(state: State, album: AlbumFacts, line: string, key: string): string {
  const index = state.dice.whole(`${key}/track`, 2, album.tracks);
  const track = trackName(album, index, hash(album.id));
  if ((line.includes('{a}') && album.form !== 'novel') || (line.includes('{t}') && !track)) {
    return '';
  }
  const names: Record<string, string> = {
    a: album.author,
    r: state.person(album.reader)?.name ?? '',
    n: String(index),
    t: track,
  };
  return line.replace(/\{(\w)\}/g, (_, name) => names[name]);
}

/** People who have written about albums of others. */
export const listeners = (state: State) =>
  state.people.filter(({ podcaster, isNew }) => !podcaster && !isNew);

const SHAPES = [
  [1200, 900],
  [900, 1200],
  [1000, 1000],
];

function photosOf({ dice }: State, id: string): Photo[] {
  if (!dice.chance(`${id}/photos`, 0.08)) {
    return [];
  }
  return Array.from({ length: dice.whole(`${id}/photos/count`, 1, 4) }, (_, i) => {
    const [width, height] = dice.pick(`${id}/photos/${i}`, SHAPES);
    return { url: photoUrl(`${id}-${i}-${width}x${height}`), width, height };
  });
}

/** Number of random initial reviews: about thirty for popular albums, a few for small ones. */
function initialReviewCount(state: State, album: AlbumFacts): number {
  const heard = heardOf(state, album);
  if (heard < 4000) {
    return state.dice.whole(`${album.id}/reviews`, 0, 3);
  }
  return Math.round((Math.log10(heard) - 3.2) * 14);
}

function opinionsAbout(state: State, album: AlbumFacts) {
  const { dice } = state;
  const kind = kindOf(album);
  const lines = [...opinionsOn(kind)];
  if (kind === 'book' || kind === 'talk') {
    lines.push(...opinionsOn(`${kind}Named`));
  }
  const opinions = dice
    .some(`${album.id}/opinions`, lines, initialReviewCount(state, album))
    .map(({ score, text }, i) => ({ score, text: fillIn(state, album, text, `${album.id}/${i}`) }))
    .filter(({ text }) => text);
  const fixed = ownOpinions(album.id);
  const others = listeners(state).filter(({ vid }) => !fixed.some((opinion) => opinion.vid === vid));
  const writers = dice.some(`${album.id}/writers`, others, opinions.length);
  return [
    ...fixed,
    ...writers.map(({ vid }, i) => {
      // Some people rate without writing.
      const text = dice.chance(`${album.id}/silent/${i}`, 0.12) ? '' : opinions[i].text;
      return { vid, score: opinions[i].score, text, likes: undefined, comments: undefined };
    }),
  ];
}

function writeReviews(state: State, album: AlbumFacts): ReviewFacts[] {
  const { dice, start } = state;
  const opinions = opinionsAbout(state, album);
  const since = Math.max(publishedAt(state, album, 1), start - 500 * DAY);
  return opinions.map((opinion, i) => {
    const id = `r${album.id.slice(1)}-${i + 1}`;
    const warmth = dice.share(`${id}/warmth`) ** 2 / (1 + i / 6);
    const written = opinion.text !== '' && opinion.likes === undefined;
    return {
      id,
      type: ALBUM_RATING,
      author: opinion.vid,
      albumId: album.id,
      text: opinion.text,
      score: opinion.score,
      pictures: written ? photosOf(state, id) : [],
      createTime: Math.round(since + (start - since) * dice.share(`${id}/time`)),
      likes: opinion.likes ?? (written ? Math.round(heardOf(state, album) ** 0.4 * warmth) : 0),
      comments: opinion.comments ?? (written ? Math.round(9 * warmth) : 0),
      rank: (opinions.length - i) * 10,
    };
  });
}

/** The initial reviews, including deleted ones. */
export const firstReviews = (state: State, album: AlbumFacts) =>
  state.remember(`reviews/${album.id}`, () => writeReviews(state, album));

/** Puts the reviews that users have written above the initial ones. */
function withWritten(
  state: State,
  first: ReviewFacts[],
  belongs: (review: ReviewFacts) => boolean,
): ReviewFacts[] {
  const { reviews, deleted } = state.changes;
  return [...reviews.filter(belongs).reverse(), ...first].filter((review) => !deleted[review.id]);
}

/** All ratings of an album, with or without a text, in the order of the list. */
export function albumReviews(state: State, album: AlbumFacts): ReviewFacts[] {
  const first = firstReviews(state, album);
  return withWritten(state, first, (review) => review.type === ALBUM_RATING && review.albumId === album.id);
}

/** Ids of a user's ratings of an album, latest first. */
export const ratingsBy = (state: State, vid: number, album: AlbumFacts): string[] =>
  albumReviews(state, album)
    .filter(({ author, score }) => author === vid && score > 0)
    .map(({ id }) => id);

function firstTrackComments(state: State, trackId: string): ReviewFacts[] {
  const { dice, start } = state;
  const track = findTrack(state, trackId);
  const published = publishedAt(state, track.album, track.index);
  const total = firstComments(state, track);
  const lines = dice.some(`${trackId}/lines`, remarks('track'), remarks('track').length);
  const authors = listeners(state);
  const regular = REGULARS[track.album.id];
  return Array.from({ length: total }, (_, i) => {
    const place = total - i;
    const id = `m${trackId.slice(1)}-${place}`;
    const line = lines[place % lines.length];
    const createTime = Math.round(published + ((start - published) * place) / (total + 1));
    const more = dice.chance(`${id}/more`, 0.35) ? dice.pick(`${id}/second`, lines) : line;
    return {
      id,
      type: TRACK_COMMENT,
      author:
        place === 1 && track.index <= regular?.comments
          ? regular.vid
          : dice.pick(`${id}/author`, authors).vid,
      albumId: track.album.id,
      trackId,
      text: more === line ? line : line + more,
      score: 0,
      pictures: photosOf(state, id),
      createTime,
      likes: Math.round(40 * dice.share(`${id}/likes`) ** 5),
      comments: Math.round(5 * dice.share(`${id}/comments`) ** 4),
      // Falls with age within the album, is unique among its tracks, and is the same every day.
      rank: (1e9 + createTime - start) * 1000 + track.index,
      ...FIXED_COMMENTS[id],
    };
  });
}

/** The comments on a track, latest first. */
export function trackComments(state: State, trackId: string): ReviewFacts[] {
  const first = state.remember(`comments/${trackId}`, () => firstTrackComments(state, trackId));
  return withWritten(state, first, (review) => review.type === TRACK_COMMENT && review.trackId === trackId);
}

/** True for ids of reviews and of comments on tracks. The ids of comments below them contain a "c". */
export const isReviewId = (id: string) => /^([rm]\d+-|n)\d+$/.test(id);

export function findReview(state: State, id: unknown): ReviewFacts {
  const [, letter, place] = /^([rm])(\d+)-/.exec(String(id)) ?? [];
  const album = letter === 'r' && state.album(`a${place}`);
  const list = album
    ? albumReviews(state, album)
    : letter === 'm'
      ? trackComments(state, `t${place}`)
      : state.changes.reviews.filter((review) => !state.changes.deleted[review.id]);
  const review = list.find((entry) => entry.id === String(id));
  if (!review) {
    throw notFound('review', id);
  }
  return review;
}
