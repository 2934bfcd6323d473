// How many albums a grid section shows, and how high it is. The section draws what these functions count.

import { Max_Grid_Album_Row } from 'src/Core/Constant/values';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { calcTitlesHeight, footerStyleConfig, TitleType } from './blockMetrics';
import { type AlbumInfoItemSecondLineType, calcGridItemHeight } from './gridItemMetrics';
import {
  calcPaddingHorizontal,
  calcSpreadLayoutSize,
  isBigScreen,
  isSuperBigScreen,
  kItemSeparatorHeight,
  kSectionListItemStyleConfig,
  type SpreadLayout,
} from './SizeCalcHelper';

export interface AlbumGridData {
  title?: string;
  subTitle?: string;
  titleType?: TitleType;
  recType?: number;
  /** Where all albums are shown. */
  scheme?: string;
  buttonText?: string;
  albumList?: (recommendItem | null)[] | null;
  isItemLine1MultipleLines?: boolean;
  hideSecondLine?: boolean;
  secondLineType?: AlbumInfoItemSecondLineType;
  /** Never a link to all albums. */
  hideFooter?: boolean;
  /** The cell to aim at. */
  albumSizeData?: { width?: number; space?: number };
}

export const HEADER_PADDING_BOTTOM = 14;

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

export function Layout({ albumSizeData }: AlbumGridData, width: number): SpreadLayout {
  const content = width - 2 * calcPaddingHorizontal(width);
  return calcSpreadLayoutSize(content, albumSizeData?.width, albumSizeData?.space);
}

/** Whole rows only, but one at least. */
export function CalcRowsCount(width: number, count: number, column: number): number {
  if (isSuperBigScreen(width)) {
    return 1;
  }
  return Math.max(1, Math.floor(Math.min(count, Max_Grid_Album_Row * column) / column));
}

export function CalcItemHeight(
  { isItemLine1MultipleLines, hideSecondLine }: AlbumGridData,
  big: boolean,
  layout: SpreadLayout,
  scaled = true,
): number {
  const cell = {
    coverHeight: layout.itemSize,
    big,
    isLine1MultipleLines: isItemLine1MultipleLines,
    hasSecondLine: !hideSecondLine,
  };
  return calcGridItemHeight(cell, scaled);
}

export interface GridShape {
  layout: SpreadLayout;
  rows: number;
  /** There is more to see than the grid shows. */
  hasMore: boolean;
}

export function calcGridShape(albumData: AlbumGridData, width: number): GridShape {
  const layout = Layout(albumData, width);
  const count = albumData.albumList?.length ?? 0;
  const rows = CalcRowsCount(width, count, layout.column);
  return { layout, rows, hasMore: !albumData.hideFooter && count >= rows * layout.column };
}

export function CalcContainerHeight(albumData: AlbumGridData, width: number): number {
  const { title, subTitle, titleType = TitleType.Middle } = albumData;
  const { layout, rows, hasMore } = calcGridShape(albumData, width);
  const itemHeight = CalcItemHeight(albumData, isBigScreen(width), layout);
  const headerHeight = title
    ? calcTitlesHeight(titleType, Boolean(subTitle)) + itemPaddingTop + HEADER_PADDING_BOTTOM
    : 0;
  const footerHeight =
    hasMore && !isSuperBigScreen(width) ? footerStyleConfig.height + itemFooterMarginTop : 0;
  return (
    headerHeight + itemHeight * rows + kItemSeparatorHeight * (rows - 1) + footerHeight + itemPaddingBottom
  );
}
