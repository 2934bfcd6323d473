// Every length that follows from the width of a list. A list reserves the height of its rows with these functions and
// the rows draw with them, so both must get the same answer from the same width: nothing is kept, nothing else is read.
//
// Two widths go about: the window's decides how large the screen counts, the content's is what side paddings leave of it.

import { Platform } from 'react-native';

export const kGridLayoutBigCoverSizeWidth = 760;
export const kGridLayoutBreakLineWidth = 980;

// A cell that a layout aims at, and the space between two of them.
export const kGridLayoutDefaultAlbumWidth = 160;
export const kGridLayoutDefaultAlbumSpace = 20;
export const kGridLayoutSmallAlbumWidth = 100;
export const kGridLayoutSmallAlbumSpace = 18;
export const kRowLayoutDefaultAlbumWidth = 140;
export const kRowLayoutDefaultAlbumSpace = 18;

/** Between two rows of a grid. */
export const kItemSeparatorHeight = 14;
export const isGridItemLine1MultipleLines = true;
export const kListPaddingBottom = 20;

export const kSectionListItemStyleConfig = {
  /** Between two sections. */
  itemSpace: 6,
  itemSpaceSmall: 12,
  itemPaddingTop: 12,
  itemPaddingBottom: 28,
  itemFooterMarginTop: 20,
} as const;

export const isBigScreen = (windowWidth: number): boolean => windowWidth > kGridLayoutBigCoverSizeWidth;

/** Sections have one row of albums, and the link to all of them moves up into the header. */
export const isSuperBigScreen = (windowWidth: number): boolean => windowWidth > kGridLayoutBreakLineWidth;

export const calcPaddingHorizontal = (windowWidth: number): number => (isBigScreen(windowWidth) ? 32 : 18);
export const calcPaddingHorizontal2 = calcPaddingHorizontal;
export const calcPaddingHorizontal20 = calcPaddingHorizontal;
export const calcPaddingHorizontal24 = (windowWidth: number): number => (isBigScreen(windowWidth) ? 36 : 22);

export interface SpreadLayout {
  itemSize: number;
  column: number;
  columnSpace: number;
}

/** Up to this content width a leftover that could go either way makes cells larger instead of buying one more. */
const NARROW_CONTENT = 560;
const FEW_COLUMNS = 3;

/**
 * Columns for a content width, with cells near the size aimed at. What is left over makes the cells larger, or is used
 * for one more, smaller column. The widths of all columns and spaces may stay some points short of the content's.
 */
export function calcSpreadLayoutSize(
  width: number,
  itemSize = kGridLayoutDefaultAlbumWidth,
  columnSpace = kGridLayoutDefaultAlbumSpace,
): SpreadLayout {
  const column = Math.floor((width + columnSpace) / (itemSize + columnSpace));
  if (column < 1) {
    // Narrower than one cell, or not laid out yet.
    return { itemSize: Math.max(0, Math.floor(width)), column: 1, columnSpace };
  }
  const rest = width - (itemSize * column + columnSpace * (column - 1));
  const isSmall = rest <= itemSize / 4;
  const isLarge = rest >= (itemSize / 4) * 3;
  const buysColumn = column <= FEW_COLUMNS && (isLarge || (!isSmall && width > NARROW_CONTENT));
  if (buysColumn) {
    return {
      itemSize: Math.floor((width - columnSpace * column) / (column + 1)),
      column: column + 1,
      columnSpace,
    };
  }
  return { itemSize: itemSize + Math.floor(rest / column), column, columnSpace };
}

/** Albums on one page of a section that changes batches. */
export function itemCountInGridSection(windowWidth: number): number {
  const content = windowWidth - 2 * calcPaddingHorizontal(windowWidth);
  const { column } = isBigScreen(windowWidth)
    ? calcSpreadLayoutSize(content)
    : calcSpreadLayoutSize(content, kGridLayoutSmallAlbumWidth, kGridLayoutSmallAlbumSpace);
  return column * (isSuperBigScreen(windowWidth) ? 1 : 2);
}

const PAGES_AHEAD = 4;

/** With no more albums than this to come, a section asks for more. */
export const calcLocalNeedAlbumCount = (windowWidth: number): number =>
  PAGES_AHEAD * itemCountInGridSection(windowWidth);
export const calcRequestAlbumCount = calcLocalNeedAlbumCount;

/** With fewer tracks than this to come, a section asks for more. */
export const calcLocalNeedTracksCount = (tracksOnPage: number): number => PAGES_AHEAD * tracksOnPage;
export const calcRequestTracksCount = calcLocalNeedTracksCount;

/** Where a title stands once a page's header has shrunk into the bar. */
export function navBarTitleLeft(presentStyle?: boolean, presentMode?: boolean): number {
  if (Platform.OS !== 'ios') {
    return 48;
  }
  if (presentMode) {
    return presentStyle ? 20 : 52;
  }
  return 32;
}
