// All lengths that depend on the width of a list. Lists reserve row heights with these functions and rows
// render with them, so the same width must always give the same result. The window width decides the screen's
// size class. The content width is the window width minus the side padding.

import { Platform } from 'react-native';

export const kGridLayoutBigCoverSizeWidth = 760;
export const kGridLayoutBreakLineWidth = 980;

// Target width of a cell, and the space between two cells, in points.
export const kGridLayoutDefaultAlbumWidth = 160;
export const kGridLayoutDefaultAlbumSpace = 20;
export const kGridLayoutSmallAlbumWidth = 100;
export const kGridLayoutSmallAlbumSpace = 18;
export const kRowLayoutDefaultAlbumWidth = 140;
export const kRowLayoutDefaultAlbumSpace = 18;

/** Space in points between two rows of a grid. */
export const kItemSeparatorHeight = 14;
export const isGridItemLine1MultipleLines = true;
export const kListPaddingBottom = 20;

export const kSectionListItemStyleConfig = {
  /** Space in points between two sections. */
  itemSpace: 6,
  itemSpaceSmall: 12,
  itemPaddingTop: 12,
  itemPaddingBottom: 28,
  itemFooterMarginTop: 20,
} as const;

export const isBigScreen = (windowWidth: number): boolean => windowWidth > kGridLayoutBigCoverSizeWidth;

/** On these screens sections have a single row of albums, and the link to all albums is in the header. */
export const isSuperBigScreen = (windowWidth: number): boolean => windowWidth > kGridLayoutBreakLineWidth;

export const calcPaddingHorizontal = (windowWidth: number): number => (isBigScreen(windowWidth) ? 32 : 18);
// The number in a name is not the padding: these two also return 18 or 32.
export const calcPaddingHorizontal2 = calcPaddingHorizontal;
export const calcPaddingHorizontal20 = calcPaddingHorizontal;
export const calcPaddingHorizontal24 = (windowWidth: number): number => (isBigScreen(windowWidth) ? 36 : 22);

export interface SpreadLayout {
  itemSize: number;
  column: number;
  columnSpace: number;
}

/** Up to this content width in points, a medium leftover widens the cells instead of adding a column. */
const NARROW_CONTENT = 560;
const FEW_COLUMNS = 3;

/**
 * Calculates the columns for a content width, with cells near the target size. Leftover width either widens
 * the cells or adds a column of narrower cells. The result may be a few points narrower than the content.
 */
export function calcSpreadLayoutSize(
  width: number,
  itemSize = kGridLayoutDefaultAlbumWidth,
  columnSpace = kGridLayoutDefaultAlbumSpace,
): SpreadLayout {
  const column = Math.floor((width + columnSpace) / (itemSize + columnSpace));
  if (column < 1) {
    // The content is narrower than one cell, or has not been laid out yet.
    return { itemSize: Math.max(0, Math.floor(width)), column: 1, columnSpace };
  }
  const rest = width - (itemSize * column + columnSpace * (column - 1));
  const isSmall = rest <= itemSize / 4;
  const isLarge = rest >= (itemSize / 4) * 3;
  const addsColumn = column <= FEW_COLUMNS && (isLarge || (!isSmall && width > NARROW_CONTENT));
  if (addsColumn) {
    return {
      itemSize: Math.floor((width - columnSpace * column) / (column + 1)),
      column: column + 1,
      columnSpace,
    };
  }
  return { itemSize: itemSize + Math.floor(rest / column), column, columnSpace };
}

/** Number of albums on one page of a section with several pages. */
export function itemCountInGridSection(windowWidth: number): number {
  const content = windowWidth - 2 * calcPaddingHorizontal(windowWidth);
  const { column } = isBigScreen(windowWidth)
    ? calcSpreadLayoutSize(content)
    : calcSpreadLayoutSize(content, kGridLayoutSmallAlbumWidth, kGridLayoutSmallAlbumSpace);
  return column * (isSuperBigScreen(windowWidth) ? 1 : 2);
}

const PAGES_AHEAD = 4;

/** A section requests more albums when at most this many are left. */
export const calcLocalNeedAlbumCount = (windowWidth: number): number =>
  PAGES_AHEAD * itemCountInGridSection(windowWidth);
export const calcRequestAlbumCount = calcLocalNeedAlbumCount;

/** A section requests more tracks when fewer than this many are left. */
export const calcLocalNeedTracksCount = (tracksOnPage: number): number => PAGES_AHEAD * tracksOnPage;
export const calcRequestTracksCount = calcLocalNeedTracksCount;

/** Left edge in points of a title that has collapsed into the navigation bar. */
export function navBarTitleLeft(presentStyle?: boolean, presentMode?: boolean): number {
  if (Platform.OS !== 'ios') {
    return 48;
  }
  if (presentMode) {
    return presentStyle ? 20 : 52;
  }
  return 32;
}
