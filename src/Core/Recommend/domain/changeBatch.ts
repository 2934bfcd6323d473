// The steps a list takes on a tap on "换一批":
//
// 1. `const { needsMore, changes } = turnAlbums(page, width)`, or `turnTracks(page)`.
// 2. Apply `changes`, if any, to the section's page state at once.
// 3. If `needsMore`, request more with `recommendTrackApi.sync`. Merge the answer into the page state as it is by then:
//    albums with `addAlbums`, tracks with `modelHelper.mergeRecommendTracks`.
// 4. Store the fetched page alone, for the next start, unless it is empty: `recommendApi.save({ albumList }, id)`, or
//    `recommendTrackApi.save({ recommendTrackList, users: [] }, id)`.
//
// Pass the page state, not the section that the list renders: a section's tracks are already cut at the shown page.

import { shownPageIndex } from 'src/Core/AlbumInfoLayout/utils/albumBatchMetrics';
import {
  calcLocalNeedAlbumCount,
  calcLocalNeedTracksCount,
  itemCountInGridSection,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import { modelHelper } from './networkModel';
import type { AlbumBatchPage, AlbumPage, TrackBatchPage } from './records';

interface Turn<Page> {
  /** Few items are left, so more should be requested. */
  needsMore: boolean;
  /** Absent when the next page has not been loaded yet. */
  changes?: Partial<Page>;
}

/** The list with `count` of its own items, starting at `from`, appended again. */
function repeated<Item>(list: Item[], from: number, count: number): Item[] {
  return [...list, ...list.slice(from, from + count)];
}

export function turnAlbums(page: AlbumBatchPage, width: number): Turn<AlbumBatchPage> {
  const count = itemCountInGridSection(width);
  const length = page.albumList.length;
  const currentPageIndex = shownPageIndex(page.currentPageIndex, length, count);
  const next = (currentPageIndex + 1) * count;
  const needsMore = length - currentPageIndex * count <= calcLocalNeedAlbumCount(width);
  // After a change of width the stored index can lie beyond the list. The page then turns with repeated albums, which
  // brings the index back into the list.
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

/** The list with the next `count` of its own albums appended again. */
function withRepeats({ albumList, repeatItemIndex }: AlbumBatchPage, count: number) {
  return {
    albumList: repeated(albumList, repeatItemIndex, count),
    repeatItemIndex: repeatItemIndex + count,
  };
}

export function turnTracks(page: TrackBatchPage, count = getRecommendTracksCount()): Turn<TrackBatchPage> {
  const { recommendTrackList, currentPageIndex, repeatItemIndex } = page;
  const length = recommendTrackList.length;
  const next = (currentPageIndex + 1) * count;
  const needsMore = length - currentPageIndex * count < calcLocalNeedTracksCount(count);
  if (length < count) {
    // A wide screen shows the link for any number of tracks. With less than a page, turning would show an empty one.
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
 * The page state with the albums that the server has sent, or nothing when it sent none. The page turns if it is still
 * `pageToTurn`, which is absent when the tap itself has turned it. Albums missing on the next page are repeated ones.
 */
export function addAlbums(
  page: AlbumBatchPage,
  answer: AlbumPage,
  width: number,
  pageToTurn?: number,
): AlbumBatchPage | undefined {
  const merged = modelHelper.mergeRecommend(page, answer);
  if (merged.albumList.length <= page.albumList.length) {
    return undefined;
  }
  if (page.currentPageIndex !== pageToTurn) {
    return merged;
  }
  const count = itemCountInGridSection(width);
  const isNextPageWhole = merged.albumList.length >= (pageToTurn + 2) * count;
  return {
    ...merged,
    ...(!isNextPageWhole && withRepeats(merged, count)),
    currentPageIndex: pageToTurn + 1,
  };
}
