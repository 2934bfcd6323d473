import type { AlbumBatchPage, AlbumBatchPages, TrackBatchPage, TrackBatchPages } from '../domain/records';

/** Page states by section id, with only the fields that change. */
export type Updates<Page> = Record<string, Partial<Page>>;

function lay<Page extends object>(
  state: Record<string, Page> | null | undefined,
  updates: Updates<Page>,
  reset: boolean,
  start: Page,
): Record<string, Page> {
  const next = reset ? {} : { ...state };
  for (const id of Object.keys(updates)) {
    next[id] = { ...start, ...next[id], ...updates[id] };
  }
  return next;
}

const firstAlbums: AlbumBatchPage = { albumList: [], labelList: [], currentPageIndex: 0, repeatItemIndex: 0 };
const firstTracks: TrackBatchPage = { recommendTrackList: [], currentPageIndex: 0, repeatItemIndex: 0 };

/** With `reset` only the updated sections are left, each from its start. */
export const reduceRecommendsState = (
  state: AlbumBatchPages | null | undefined,
  updates: Updates<AlbumBatchPage>,
  reset = false,
): AlbumBatchPages => lay(state, updates, reset, firstAlbums);

export const reduceRecommendTracksState = (
  state: TrackBatchPages | null | undefined,
  updates: Updates<TrackBatchPage>,
  reset = false,
): TrackBatchPages => lay(state, updates, reset, firstTracks);
