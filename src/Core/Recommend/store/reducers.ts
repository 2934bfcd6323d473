import type { AlbumBatchPage, AlbumBatchPages, TrackBatchPage, TrackBatchPages } from '../domain/records';

/** Changed fields of page states, by section id. */
export type Updates<Page> = Record<string, Partial<Page>>;

function applyUpdates<Page extends object>(
  state: Record<string, Page> | null | undefined,
  updates: Updates<Page>,
  reset: boolean,
  initial: Page,
): Record<string, Page> {
  const next = reset ? {} : { ...state };
  for (const id of Object.keys(updates)) {
    next[id] = { ...initial, ...next[id], ...updates[id] };
  }
  return next;
}

const firstAlbums: AlbumBatchPage = { albumList: [], labelList: [], currentPageIndex: 0, repeatItemIndex: 0 };
const firstTracks: TrackBatchPage = { recommendTrackList: [], currentPageIndex: 0, repeatItemIndex: 0 };

/** With `reset`, all other sections are removed, and the updated ones start from the initial state. */
export const reduceRecommendsState = (
  state: AlbumBatchPages | null | undefined,
  updates: Updates<AlbumBatchPage>,
  reset = false,
): AlbumBatchPages => applyUpdates(state, updates, reset, firstAlbums);

export const reduceRecommendTracksState = (
  state: TrackBatchPages | null | undefined,
  updates: Updates<TrackBatchPage>,
  reset = false,
): TrackBatchPages => applyUpdates(state, updates, reset, firstTracks);
