/*
 * Lets the reader of an album change its title, intro and cover, or the order of its tracks.
 * Changes are not written to the album facts but to an edits record per album, which both kinds of
 * change share, so each of them spreads the old record before it adds its own fields. Bad input is
 * answered with `succ: 0` and a message, while an exhausted monthly limit is thrown as a
 * `ServerError`.
 */
import type { AlbumFacts } from '../data/albums';
import { ServerError } from '../errors';
import type { Answers, RequestContext } from '../requestContext';
import { albumEdits, trackIdxOf } from '../world/albumEdits';
import { findAlbum } from '../world/albumFacts';
import { readTrackId, trackId, tracksOf } from '../world/trackIds';
import { countUp, versionOf } from '../world/versions';

/** Values of `updateType`. */
const NEW_ORDER = 1;
const NEW_INFO = 2;

const EDITS_PER_MONTH = 2;

const refused = (errmsg: string) => ({ succ: 0, errmsg });

/**
 * Numbers the months without gaps, so the same month of two years differs: December 2023 is 24287
 * and January 2024 is 24288. The month is taken in the local time zone.
 */
function monthOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  return date.getFullYear() * 12 + date.getMonth();
}

function changeInfo({ state, body }: RequestContext, album: AlbumFacts) {
  const { cover, title, intro } = (body.updateAlbumInfo ?? {}) as Record<string, string | undefined>;
  if (!title?.trim() || !intro?.trim() || !cover?.startsWith('https://')) {
    return refused('专辑信息不完整');
  }
  const edit = albumEdits(state)[album.id];
  // Times from earlier months are dropped here and are not written back, so the stored list stays
  // short.
  const times = (edit?.times ?? []).filter((time) => monthOf(time) === monthOf(state.now()));
  if (times.length >= EDITS_PER_MONTH) {
    throw new ServerError(-2961, '本月修改次数已用完');
  }
  albumEdits(state)[album.id] = { ...edit, name: title, intro, cover, times: [...times, state.now()] };
  return { succ: 1 };
}

function changeOrder({ state, body }: RequestContext, album: AlbumFacts) {
  // A new order is accepted only if it was made from the current track list.
  if (body.version !== versionOf(state, 'tracks', album.id)) {
    return refused('节目列表已有变动');
  }
  const moves = (body.updateTrackList ?? []) as { trackId: string; idx: number }[];
  const indexes = tracksOf(state, album);
  const before = indexes.map((index) => trackIdxOf(state, album, index));
  // A track that is not among the moves keeps its number.
  const after = indexes.map(
    (index, at) => moves.find((move) => move.trackId === trackId(album.id, index))?.idx ?? before[at],
  );
  const isOwn = moves.every((move) => readTrackId(move.trackId)?.albumId === album.id);
  // The new order must use the same track numbers as before.
  if (!isOwn || !before.every((idx) => after.includes(idx))) {
    return refused('节目顺序不正确');
  }
  // The keys are the tracks' own indexes, which stay the same, and the values are the numbers that
  // they now show. With numbers 1, 2, 3, the moves 1 to 3 and 3 to 1 give 3, 2, 1. The move 1 to 3
  // alone gives 3, 2, 3 and was refused above, because 1 is missing.
  const order = Object.fromEntries(indexes.map((index, at) => [index, after[at]]));
  albumEdits(state)[album.id] = { ...albumEdits(state)[album.id], order };
  // Marks the track list as changed, so a client that still holds the old version has to load it
  // again before its next reorder.
  countUp(state, 'tracks', album.id);
  return { succ: 1 };
}

export const albumEditAnswers: Answers = {
  '/album/edit'(context) {
    const { state, viewer, body } = context;
    if (body.updateType !== NEW_ORDER && body.updateType !== NEW_INFO) {
      return refused('未知的修改');
    }
    const album = findAlbum(state, body.albumId);
    if (album.reader !== viewer) {
      return refused('只有作者可以修改专辑');
    }
    return body.updateType === NEW_ORDER ? changeOrder(context, album) : changeInfo(context, album);
  },
};
