// Chooses the albums and tracks for sections, rankings and recommendations.

import type { AlbumFacts } from '../data/albums';
import { type Collection, readTopics, readTrackLists } from '../data/collections';
import { heardOf, publishedAt } from './albumFacts';
import { lastListened } from './listening';
import { savedState } from './savedState';
import type { State } from './state';
import { readTrackId, trackExists, trackId, trackIdsOf } from './trackIds';

/** Albums that have not been deleted or taken down. */
export const availableAlbums = (state: State): AlbumFacts[] =>
  state.albums.filter((album) => !album.off && !state.changes.deleted[album.id]);

const isThere = (state: State, trackId: string): boolean => {
  const place = readTrackId(trackId);
  const album = place && state.album(place.albumId);
  return !!album && !state.changes.deleted[album.id] && trackExists(state, album, place.index);
};

/** Albums that a user has heard, latest first. */
export function heardBy(state: State, vid: number): AlbumFacts[] {
  const heard = availableAlbums(state).flatMap((album) => {
    const last = lastListened(state, vid, album);
    return last ? [{ album, time: last.time }] : [];
  });
  return sortedBy(heard, ({ time }) => time).map(({ album }) => album);
}

/** Albums that editors have added to topics, by topic id. */
export const addedToTopics = savedState('addedToTopics', (): Record<string, string[]> => ({}));

export const topicsOf = (state: State): Collection[] =>
  state.remember('topics', readTopics).map((topic) => ({
    ...topic,
    members: [...topic.members, ...(addedToTopics(state)[topic.id] ?? [])].filter(
      (id) => !state.changes.deleted[id],
    ),
  }));

export const trackListsOf = (state: State): Collection[] =>
  state
    .remember('trackLists', readTrackLists)
    .map((list) => ({ ...list, members: list.members.filter((id) => isThere(state, id)) }));

/** Sorts by descending key. */
function sortedBy<T>(list: T[], keyOf: (entry: T) => number): T[] {
  const keyed = list.map((entry) => ({ entry, key: keyOf(entry) }));
  return keyed.sort((a, b) => b.key - a.key).map(({ entry }) => entry);
}

/** Sorts albums by number of plays, highest first. */
export const byHeard = (state: State, albums: AlbumFacts[]): AlbumFacts[] =>
  sortedBy(albums, (album) => heardOf(state, album));

/** Returns the albums of a section's source. Those of a theme are sorted by number of plays. */
export function albumsFrom(state: State, source: string): AlbumFacts[] {
  const albums = availableAlbums(state);
  switch (source) {
    case 'all':
    case 'first':
      return albums;
    case 'weekly':
      return shuffled(state, source, albums).slice(0, 10);
    case 'member':
      return albums.filter((album) => album.access !== 'all');
    case 'hot':
      return byHeard(state, albums);
    case 'rising':
      return sortedBy(albums, (album) => heardOf(state, album) ** 0.2 * state.dice.share(`${album.id}/rise`));
    case 'new':
      return sortedBy(albums, (album) => publishedAt(state, album, 1));
    case 'running': {
      const running = albums.filter((album) => album.rhythm !== 'done');
      return sortedBy(running, (album) => publishedAt(state, album, album.tracks));
    }
  }
  const themes = source.split(' ');
  return byHeard(
    state,
    albums.filter((album) => themes.includes(album.theme)),
  );
}

/** Returns a list in a random order that belongs to the section. */
export const shuffled = <T>(state: State, section: string, list: T[]): T[] =>
  state.dice.some(`section/${section}`, list, list.length);

/** Returns the most popular track of an album, which is one of the first. */
function knownTrack(state: State, album: AlbumFacts): string {
  let index = state.dice.whole(`${album.id}/known`, 1, Math.min(30, album.tracks));
  while (index > 1 && !trackExists(state, album, index)) {
    index--;
  }
  return trackId(album.id, index);
}

/**
 * Returns the tracks of a section's source. If the source names albums, it is the most popular track of each.
 */
export function tracksFrom(state: State, source: string): string[] {
  const [kind, id] = source.split(' ');
  if (kind === 'list') {
    return trackListsOf(state).find((list) => list.id === id)?.members ?? [];
  }
  if (kind === 'author') {
    const own = availableAlbums(state).filter((album) => album.reader === Number(id));
    return own.flatMap((album) => trackIdsOf(state, album).slice(0, 3));
  }
  return albumsFrom(state, source)
    .map((album) => knownTrack(state, album))
    .filter((id) => isThere(state, id));
}

/** Returns similar albums: first those of the same theme, then those of the same form, then all others. */
export function related(state: State, album: AlbumFacts | undefined): AlbumFacts[] {
  const likeness = (other: AlbumFacts) =>
    Number(other.theme === album?.theme) * 2 + Number(other.form === album?.form);
  return sortedBy(
    availableAlbums(state).filter((other) => other !== album),
    likeness,
  );
}
