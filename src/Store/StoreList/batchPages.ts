// The pages of the two sections that change batches without a request.

import { averageAssignFixLength } from 'src/Core/BusinessUtils/layout';
import type { recommendItem } from 'src/Core/RecommendListSections/records';

export const DAILY_ROWS = 3;

/** Pages of three albums. If there are several, the albums are repeated so that the last page is full too. */
export const dailyPagesOf = (albums: recommendItem[]): recommendItem[][] =>
  averageAssignFixLength(DAILY_ROWS, albums.length > DAILY_ROWS ? [...albums, ...albums, ...albums] : albums);

interface TagPage {
  name: string;
  /** Link of the tag's first track. */
  scheme?: string;
  tracks: recommendItem[];
}

/** Groups the tracks by tag, in the order in which the tags appear. Tracks without a tag are left out. */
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
