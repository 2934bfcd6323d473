// What a list must do on a tap on "换一批" (next page):
//
// 1. `const { needsMore, changes } = showNextAlbums(page, width)`, or `showNextTracks(page)`.
// 2. Apply `changes`, if any, to the section's page state.
// 3. If `needsMore`, request more with `recommendTrackApi.sync`. Merge the answer into the current page
//    state: albums with `addAlbums`, tracks with `modelHelper.mergeRecommendTracks`.
// 4. Store the loaded page, without the old items, for the next start, unless it is empty:
//    `recommendApi.save({ albumList }, id)`, or
//    `recommendTrackApi.save({ recommendTrackList, users: [] }, id)`.
//
// Pass the page state, not the rendered section, whose tracks begin at the current page.

import { shownPageIndex } from 'src/Core/AlbumInfoLayout/utils/albumBatchMetrics';
import {
  calcLocalNeedAlbumCount,
  calcLocalNeedTracksCount,
  itemCountInGridSection,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import { modelHelper } from './networkModel';
import type { AlbumBatchPage, AlbumPage, TrackBatchPage } from './records';

interface PageChange<Page> {
  /** True if few items are left, so that more should be requested. */
  needsMore: boolean;
  /** Absent if the next page has not been loaded yet. */
  changes?: Partial<Page>;
}

/** Appends `count` of the list's own items again, beginning with index `from`. */
function repeated<Item>(list: Item[], from: number, count: number): Item[] {
  return [...list, ...list.slice(from, from + count)];
}

export function showNextAlbums(page: AlbumBatchPage, width: number): PageChange<AlbumBatchPage> {
  const count = itemCountInGridSection(width);
  const length = page.albumList.length;
  const currentPageIndex = shownPageIndex(page.currentPageIndex, length, count);
  const next = (currentPageIndex + 1) * count;
  const needsMore = length - currentPageIndex * count <= calcLocalNeedAlbumCount(width);
  // After a change of width the stored index may be beyond the end of the list. The next page then consists
  // of repeated albums, and its index is inside the list again.
  const isBeyondList = currentPageIndex < page.currentPageIndex && length >= count;
  if (next + count > length && !isBeyondList) {
    return { needsMore };
  }
  const currentPage = { currentPageIndex: currentPageIndex + 1 };
  if (next + count === length || next + 2 * count < length) {
    return { needsMore, changes: currentPage };
  }
  return { needsMore, changes: { ...currentPage, ...withRepeats(page, count) } };
}

/** Appends the next `count` of the list's own albums again. */
function withRepeats({ albumList, repeatItemIndex }: AlbumBatchPage, count: number) {
  return {
    albumList: repeated(albumList, repeatItemIndex, count),
    repeatItemIndex: repeatItemIndex + count,
  };
}

export function showNextTracks(
  page: TrackBatchPage,
  count = getRecommendTracksCount(),
): PageChange<TrackBatchPage> {
  const { recommendTrackList, currentPageIndex, repeatItemIndex } = page;
  const length = recommendTrackList.length;
  const next = (currentPageIndex + 1) * count;
  const needsMore = length - currentPageIndex * count < calcLocalNeedTracksCount(count);
  if (length < count) {
    // A wide screen shows the link to the next page for any number of tracks. With less than one page, the
    // next one would be empty.
    return { needsMore };
  }
  const currentPage = { currentPageIndex: currentPageIndex + 1 };
  if (next + 2 * count <= length) {
    return { needsMore, changes: currentPage };
  }
  return {
    needsMore,
    changes: {
      ...currentPage,
      recommendTrackList: repeated(recommendTrackList, repeatItemIndex, count),
      repeatItemIndex: repeatItemIndex + count,
    },
  };
}

/**
 * Returns the page state with the server's albums added, or undefined if it sent none. If `pageToChange` is
 * given and still the current page, the next page is shown, filled up with repeated albums if necessary. Omit
 * it if the next page is already shown.
 */
export function addAlbums(
  page: AlbumBatchPage,
  answer: AlbumPage,
  width: number,
  pageToChange?: number,
): AlbumBatchPage | undefined {
  const merged = modelHelper.mergeRecommend(page, answer);
  if (merged.albumList.length <= page.albumList.length) {
    return undefined;
  }
  if (page.currentPageIndex !== pageToChange) {
    return merged;
  }
  const count = itemCountInGridSection(width);
  const isNextPageFull = merged.albumList.length >= (pageToChange + 2) * count;
  return {
    ...merged,
    ...(!isNextPageFull && withRepeats(merged, count)),
    currentPageIndex: pageToChange + 1,
  };
}
