// Changes that authors have made to their albums: name, introduction, cover and the order of the tracks.

import type { AlbumFacts } from '../data/albums';
import { coverUrl } from '../pictures/addresses';
import { coverBoxInfo } from '../pictures/bindings';
import { savedState } from './savedState';
import type { State } from './state';

interface AlbumEdit {
  name?: string;
  intro?: string;
  cover?: string;
  /** When name, introduction or cover were changed, in seconds. */
  times?: number[];
  /** The new `trackIdx` of each moved track, by the index in the track's id. */
  order?: Record<number, number>;
}

export const albumEdits = savedState('albumEdits', (): Record<string, AlbumEdit> => ({}));

/** Returns the album with getters for name and introduction, which always return the edited text. */
export const editable = (album: AlbumFacts, state: () => State): AlbumFacts => ({
  ...album,
  get name() {
    return albumEdits(state())[album.id]?.name ?? album.name;
  },
  get intro() {
    return albumEdits(state())[album.id]?.intro ?? album.intro;
  },
});

export function coverOf(state: State, album: AlbumFacts) {
  const cover = albumEdits(state)[album.id]?.cover ?? coverUrl(album.id);
  // The colours of a cover depend on the name in its address.
  const [, name = album.id] = /\/s_([\w-]+)\.\w+$/.exec(cover) ?? [];
  return { cover, coverBoxInfo: coverBoxInfo(name) };
}

/** Returns a track's number. It is the index in the track's id until the author moves the track. */
export const trackIdxOf = (state: State, album: AlbumFacts, index: number): number =>
  albumEdits(state)[album.id]?.order?.[index] ?? index;
