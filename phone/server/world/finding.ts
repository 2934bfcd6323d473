// Searches the world for a keyword.

import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import { trackTitle } from '../data/trackNames';
import { hash } from '../random';
import { availableAlbums, topicsOf, trackListsOf, tracksFrom } from './selection';
import type { State } from './state';
import { trackId, tracksOf } from './trackIds';
import { findTrack, TAGS, tagsOf } from './tracks';

/** Words that are recognised inside a longer keyword, in addition to themes, albums and authors. */
const COMMON_WORDS = ['睡前', '小朋友', '故事'];
const MOST_TRACKS = 120;

/** Splits a keyword at spaces, and finds known words in the parts. */
function segments(state: State, keyword: string): string[] {
  const words = keyword.split(/\s+/).filter(Boolean);
  const names = state.albums.flatMap(({ theme, cover, author }) => [theme, cover, author]);
  const inside = [...new Set([...names, ...COMMON_WORDS])].filter(
    (name) => name.length > 1 && keyword.includes(name) && !words.includes(name),
  );
  return [...words, ...inside];
}

/** Returns how well an album matches a word, or 0 if it does not. */
function match(state: State, album: AlbumFacts, word: string): number {
  const reader = state.person(album.reader)?.name ?? '';
  if (album.name.toLowerCase().includes(word)) {
    return album.name.toLowerCase().startsWith(word) ? 5 : 4;
  }
  if (album.author.toLowerCase().includes(word) || reader.toLowerCase().includes(word)) {
    return 3;
  }
  if (album.theme.includes(word)) {
    return 2;
  }
  return album.intro.includes(word) ? 1 : 0;
}

export function find(state: State, keyword: string) {
  const words = segments(state, keyword.toLowerCase());
  const isIn = (text: string) => words.some((word) => text.toLowerCase().includes(word));
  const all = availableAlbums(state);
  const named = (album: AlbumFacts) => {
    // Every search reads thousands of titles, so they are cached.
    const titles = state.remember<string[]>(`titles/${album.id}`, () => []);
    const titleAt = (index: number) => (titles[index] ??= trackTitle(album, index, hash(album.id)));
    return tracksOf(state, album)
      .filter((index) => isIn(titleAt(index)))
      .map((index) => trackId(album.id, index));
  };
  const tagged = TAGS.includes(keyword)
    ? tracksFrom(state, 'all').filter((id) =>
        tagsOf(state, findTrack(state, id)).some(({ name }) => name === keyword),
      )
    : [];
  const memberNamed = ({ members }: Collection) =>
    all.find((album) => members.includes(album.id) && isIn(album.name));
  return {
    words,
    albums: all
      .map((album) => ({ album, score: words.reduce((sum, word) => sum + match(state, album, word), 0) }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .map(({ album }) => album),
    tracks: [...new Set([...all.flatMap(named), ...tagged])].slice(0, MOST_TRACKS),
    podcasters: state.people.filter(({ podcaster, name }) => podcaster && isIn(name)),
    themes: [...new Set(all.map(({ theme }) => theme))].filter((theme) => words.includes(theme)),
    trackLists: trackListsOf(state).filter(({ title, members }) => members.length > 0 && isIn(title)),
    /** If the topic was found by one of its albums instead of its title, `through` is that album. */
    topics: topicsOf(state).flatMap((topic) => {
      const through = isIn(topic.title) ? undefined : memberNamed(topic);
      return isIn(topic.title) || through ? [{ topic, through }] : [];
    }),
  };
}

export type Found = ReturnType<typeof find>;
