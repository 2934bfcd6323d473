import { type AlbumFacts, FIGURES, type Rhythm } from '../data/albums';
import { notFound } from '../errors';
import { contributionOf } from './contributions';
import { DAY } from './days';
import type { State } from './state';

/** For each rhythm, the server's code, the displayed text, and the days between two tracks. */
export const RHYTHMS: Record<Rhythm, { finish: number; text: string; days: number }> = {
  open: { finish: 0, text: '连载中', days: 3 },
  done: { finish: 1, text: '已完结', days: 1 },
  daily: { finish: 2, text: '日更', days: 1 },
  weekly: { finish: 3, text: '周更', days: 7 },
  biweekly: { finish: 4, text: '双周更', days: 14 },
  monthly: { finish: 5, text: '月更', days: 30 },
};

/** Bit flags: 1 free for everybody, 2 for members, 4 free to try. */
const PAY = { all: 1, member: 2, trial: 6 };

export const payTypeOf = (album: AlbumFacts) => PAY[album.access];

/** Number of tracks at the start of every album that everybody can play. */
const FREE_TRACKS = 3;

export const isFreeTrack = (index: number) => index <= FREE_TRACKS;

/** Number of the last track that can be played without a membership. */
export const lastOpenTrack = ({ access, tracks }: AlbumFacts) =>
  access === 'member' ? Math.min(FREE_TRACKS, tracks) : tracks;

export function findAlbum(state: State, id: unknown): AlbumFacts {
  const album = state.album(String(id));
  if (!album || state.changes.deleted[album.id]) {
    throw notFound('album', id);
  }
  return album;
}

/**
 * Time at which a track was published. The newest track of a running album is at most one interval old;
 * finished albums ended long ago.
 */
export function publishedAt(state: State, album: AlbumFacts, index: number): number {
  const uploadedAt = contributionOf(state, album, index)?.uploadedAt;
  if (uploadedAt) {
    return uploadedAt;
  }
  const { dice, start } = state;
  const step = RHYTHMS[album.rhythm].days * DAY;
  const sinceLast =
    album.rhythm === 'done'
      ? dice.whole(`${album.id}/end`, 20, 900) * DAY
      : Math.floor(dice.share(`${album.id}/last`) * step);
  return start - sinceLast - (album.tracks - index) * step;
}

/** Number of subscribers when the world was created. */
export const firstSubscribers = (state: State, album: AlbumFacts): number =>
  FIGURES[album.id]?.subscribers ?? Math.round(heardOf(state, album) * 0.021);

/** Number of plays. A few albums have millions, most have thousands. */
export const heardOf = (state: State, album: AlbumFacts): number =>
  FIGURES[album.id]?.heard ?? Math.round(10 ** (3.2 + 3.4 * state.dice.share(`${album.id}/heard`) ** 1.6));
