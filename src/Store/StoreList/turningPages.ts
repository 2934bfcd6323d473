// The pages of the two sections that change batches without asking the server.

import { averageAssignFixLength } from 'src/Core/BusinessUtils/layout';
import type { recommendItem } from 'src/Core/RecommendListSections/records';

export const DAILY_ROWS = 3;

/** More albums than one page holds are used three times over, so every page is full and they run in a circle. */
export const dailyPagesOf = (albums: recommendItem[]): recommendItem[][] =>
  averageAssignFixLength(DAILY_ROWS, albums.length > DAILY_ROWS ? [...albums, ...albums, ...albums] : albums);

interface TagPage {
  name: string;
  /** The link of the tag's first track. */
  scheme?: string;
  tracks: recommendItem[];
}

/** Tracks grouped by tag, in the order of each tag's first track. A track without a tag is left out. */
export function tagPagesOf(tracks: recommendItem[]): TagPage[] {
  const pages = new Map<string, TagPage>();
  for (const track of tracks) {
    const { title: name, scheme } = track.trackInfoExtra ?? {};
    if (!name) {
      continue;
    }
    if (!pages.has(name)) {
      pages.set(name, { name, scheme, tracks: [] });
    }
    pages.get(name)?.tracks.push(track);
  }
  return [...pages.values()];
}
