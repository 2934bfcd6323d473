// Positions and height of an album section with several pages. All pages share the same positions: each album
// flips out of view where the next page's album flips in.

import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { CalcRowsCount } from './albumGridMetrics';
import { calcTitlesHeight, footerStyleConfig, TitleType } from './blockMetrics';
import { calcGridItemHeight } from './gridItemMetrics';
import {
  calcPaddingHorizontal,
  calcSpreadLayoutSize,
  isBigScreen,
  isSuperBigScreen,
  itemCountInGridSection,
  kGridLayoutSmallAlbumSpace,
  kGridLayoutSmallAlbumWidth,
  kSectionListItemStyleConfig,
  type SpreadLayout,
} from './SizeCalcHelper';

interface AlbumBatch {
  /** The albums of all pages. */
  recommendAlbumList?: recommendItem[] | null;
  /** Index of the current page. */
  currentPageIndex?: number;
  desc?: string;
}

export const HEADER_PADDING_BOTTOM = 16;
const ROW_SPACE = 15;
/** Space in points below a section without a button. */
const BOTTOM_WITHOUT_FOOTER = 10;

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

/** With `asChildren` the grid is inside another section and has no side padding. */
export function Layout(width: number, asChildren = false): SpreadLayout {
  const content = asChildren ? width : width - 2 * calcPaddingHorizontal(width);
  return isBigScreen(width)
    ? calcSpreadLayoutSize(content)
    : calcSpreadLayoutSize(content, kGridLayoutSmallAlbumWidth, kGridLayoutSmallAlbumSpace);
}

/**
 * Index of the page to show: `currentPageIndex`, but at most the last full page. A change of width changes
 * the page size, so the stored index may be beyond the end of the list.
 */
export const shownPageIndex = (currentPageIndex: number, albumCount: number, itemsPerPage: number): number =>
  Math.min(currentPageIndex, Math.max(0, Math.floor(albumCount / itemsPerPage) - 1));

export interface BatchShape {
  layout: SpreadLayout;
  /** Number of albums on a page. */
  itemsPerPage: number;
  /** Index of the page that is shown. */
  pageIndex: number;
  columns: number;
  rows: number;
  cellHeight: number;
  contentHeight: number;
  /** True if there is more than one page. */
  hasBatches: boolean;
}

export function calcBatchShape(
  { recommendAlbumList, currentPageIndex = 0 }: AlbumBatch,
  width: number,
  asChildren = false,
  isLine1MultipleLines = false,
): BatchShape {
  const layout = Layout(width, asChildren);
  const itemsPerPage = itemCountInGridSection(width);
  const count = recommendAlbumList?.length ?? 0;
  const columns = Math.min(itemsPerPage, layout.column);
  const rows = CalcRowsCount(width, Math.min(count, itemsPerPage), columns);
  const cellHeight = calcGridItemHeight({
    coverHeight: layout.itemSize,
    big: isBigScreen(width),
    isLine1MultipleLines,
  });
  const contentHeight = rows * cellHeight + (rows - 1) * ROW_SPACE;
  return {
    layout,
    itemsPerPage,
    pageIndex: shownPageIndex(currentPageIndex, count, itemsPerPage),
    columns,
    rows,
    cellHeight,
    contentHeight,
    hasBatches: count >= 2 * itemsPerPage,
  };
}

export interface CellPosition {
  /** Index in the section's whole list. */
  index: number;
  left: number;
  top: number;
}

/** The albums to render: the current page, and the hidden pages before and after it. */
export function cellsToRender(
  { recommendAlbumList }: AlbumBatch,
  { layout, itemsPerPage, pageIndex, columns, rows, cellHeight, hasBatches }: BatchShape,
): CellPosition[] {
  const count = recommendAlbumList?.length ?? 0;
  const end = hasBatches ? (pageIndex + 2) * itemsPerPage : rows * columns;
  const cells: CellPosition[] = [];
  for (let index = Math.max(0, (pageIndex - 1) * itemsPerPage); index < Math.min(end, count); index += 1) {
    const slot = index % itemsPerPage;
    const row = Math.floor(slot / columns);
    // Inside another section a page may have more albums than fit.
    if (row < rows) {
      cells.push({
        index,
        left: (slot % columns) * (layout.itemSize + layout.columnSpace),
        top: row * (cellHeight + ROW_SPACE),
      });
    }
  }
  return cells;
}

/** Height of the grid without header and footer. */
export function CalcSectionContentHeight(
  section: AlbumBatch | null | undefined,
  width: number,
  asChildren = false,
  isLine1MultipleLines = false,
): number {
  return section?.recommendAlbumList?.length
    ? calcBatchShape(section, width, asChildren, isLine1MultipleLines).contentHeight
    : 0;
}

export function CalcSectionHeight(
  section: AlbumBatch | null | undefined,
  width: number,
  titleType: TitleType = TitleType.Middle,
  asChildren = false,
  isLine1MultipleLines = false,
): number {
  if (!section?.recommendAlbumList?.length) {
    return 0;
  }
  const { contentHeight, hasBatches } = calcBatchShape(section, width, asChildren, isLine1MultipleLines);
  const hasFooter = hasBatches && !isSuperBigScreen(width) && !asChildren;
  return (
    calcTitlesHeight(titleType, Boolean(section.desc)) +
    itemPaddingTop +
    HEADER_PADDING_BOTTOM +
    contentHeight +
    (hasFooter ? itemFooterMarginTop + footerStyleConfig.height + itemPaddingBottom : BOTTOM_WITHOUT_FOOTER)
  );
}
