import type { AlbumFacts } from '../data/albums';
import { trackIdxOf } from './albumEdits';
import type { State } from './state';

/** A track's id holds its album and its place there: the third of a12 is t12003. */
export const trackId = (albumId: string, index: number) =>
  `t${albumId.slice(1)}${String(index).padStart(3, '0')}`;

export function readTrackId(id: unknown): { albumId: string; index: number } | undefined {
  const [, album, index] = /^t(\d+)(\d{3})$/.exec(String(id)) ?? [];
  return album ? { albumId: `a${album}`, index: Number(index) } : undefined;
}

/** A track that exists and that nobody has deleted. */
export const isTrackThere = ({ changes }: State, album: AlbumFacts, index: number) =>
  index >= 1 &&
  index <= album.tracks &&
  index !== album.deletedTrack &&
  !(changes.anyTrackDeleted && changes.deleted[trackId(album.id, index)]);

/** Programmes are listed from the newest track, books and novels from the first. */
export const newestFirst = (album: AlbumFacts) => album.form === 'podcast' || album.form === 'radio';

/** The places of an album's tracks in the order that its list shows and the player plays. */
export function tracksOf(state: State, album: AlbumFacts): number[] {
  const places: number[] = [];
  for (let index = 1; index <= album.tracks; index++) {
    if (isTrackThere(state, album, index)) places.push(index);
  }
  places.sort((one, other) => trackIdxOf(state, album, one) - trackIdxOf(state, album, other));
  return newestFirst(album) ? places.reverse() : places;
}

export const trackIdsOf = (state: State, album: AlbumFacts): string[] =>
  tracksOf(state, album).map((index) => trackId(album.id, index));
