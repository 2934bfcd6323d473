// Number of albums in a grid section, and the section's height. Lists and the section itself use the same
// functions.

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
  /** Link to the page with all albums. */
  scheme?: string;
  buttonText?: string;
  albumList?: (recommendItem | null)[] | null;
  isItemLine1MultipleLines?: boolean;
  hideSecondLine?: boolean;
  secondLineType?: AlbumInfoItemSecondLineType;
  /** Hides the link to all albums. */
  hideFooter?: boolean;
  /** Target width of a cell and the space between cells, in points. */
  albumSizeData?: { width?: number; space?: number };
}

export const HEADER_PADDING_BOTTOM = 14;

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

export function Layout({ albumSizeData }: AlbumGridData, width: number): SpreadLayout {
  const content = width - 2 * calcPaddingHorizontal(width);
  return calcSpreadLayoutSize(content, albumSizeData?.width, albumSizeData?.space);
}

/** Number of full rows, at least 1. */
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
  /**
   * True if the section shows the link to all albums: the grid's rows are full, and `hideFooter` is not set.
   */
  hasLinkToAll: boolean;
}

export function calcGridShape(albumData: AlbumGridData, width: number): GridShape {
  const layout = Layout(albumData, width);
  const count = albumData.albumList?.length ?? 0;
  const rows = CalcRowsCount(width, count, layout.column);
  return { layout, rows, hasLinkToAll: !albumData.hideFooter && count >= rows * layout.column };
}

export function CalcContainerHeight(albumData: AlbumGridData, width: number): number {
  const { title, subTitle, titleType = TitleType.Middle } = albumData;
  const { layout, rows, hasLinkToAll } = calcGridShape(albumData, width);
  const itemHeight = CalcItemHeight(albumData, isBigScreen(width), layout);
  const headerHeight = title
    ? calcTitlesHeight(titleType, Boolean(subTitle)) + itemPaddingTop + HEADER_PADDING_BOTTOM
    : 0;
  const footerHeight =
    hasLinkToAll && !isSuperBigScreen(width) ? footerStyleConfig.height + itemFooterMarginTop : 0;
  return (
    headerHeight + itemHeight * rows + kItemSeparatorHeight * (rows - 1) + footerHeight + itemPaddingBottom
  );
}
