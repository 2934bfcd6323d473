import type { AlbumFacts } from '../data/albums';
import { trackIdxOf } from './albumEdits';
import { contributionOf, lastTrackIndex } from './contributions';
import type { State } from './state';

/** A track's id consists of its album and its number there: the third track of a12 is t12003. */
export const trackId = (albumId: string, index: number) =>
  `t${albumId.slice(1)}${String(index).padStart(3, '0')}`;

export function readTrackId(id: unknown): { albumId: string; index: number } | undefined {
  const [, album, index] = /^t(\d+)(\d{3})$/.exec(String(id)) ?? [];
  return album ? { albumId: `a${album}`, index: Number(index) } : undefined;
}

/** True if the track exists and has not been deleted. */
export const trackExists = (state: State, album: AlbumFacts, index: number) =>
  index >= 1 &&
  index <= lastTrackIndex(state, album) &&
  index !== album.deletedTrack &&
  !(state.changes.anyTrackDeleted && state.changes.deleted[trackId(album.id, index)]);

/** Podcasts and radio shows list the newest track first, books and novels the first one. */
export const newestFirst = (album: AlbumFacts) => album.form === 'podcast' || album.form === 'radio';

export const isTopped = (state: State, album: AlbumFacts, index: number) =>
  contributionOf(state, album, index)?.isTop ?? false;

/** Returns the indexes of an album's tracks in list order, which is also the playing order. */
export function tracksOf(state: State, album: AlbumFacts): number[] {
  const places: number[] = [];
  for (let index = 1; index <= lastTrackIndex(state, album); index++) {
    if (trackExists(state, album, index)) {
      places.push(index);
    }
  }
  places.sort((one, other) => trackIdxOf(state, album, one) - trackIdxOf(state, album, other));
  if (newestFirst(album)) {
    places.reverse();
  }
  const topped = (index: number) => Number(isTopped(state, album, index));
  return album.isTopic ? places.sort((a, b) => topped(b) - topped(a)) : places;
}

export const trackIdsOf = (state: State, album: AlbumFacts): string[] =>
  tracksOf(state, album).map((index) => trackId(album.id, index));
