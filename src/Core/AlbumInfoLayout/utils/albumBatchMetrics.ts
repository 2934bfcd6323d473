// Positions and height of an album section that changes batches. All pages share the same positions: an album turns
// away where the next page's album turns in.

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
  /** All pages, one after another. */
  recommendAlbumList?: recommendItem[] | null;
  /** Index of the current page. */
  currentPageIndex?: number;
  desc?: string;
}

export const HEADER_PADDING_BOTTOM = 16;
const ROW_SPACE = 15;
/** Bottom space in points of a section without a button. */
const BOTTOM_WITHOUT_FOOTER = 10;

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

/** As a child of another section the grid has no side paddings. */
export function Layout(width: number, asChildren = false): SpreadLayout {
  const content = asChildren ? width : width - 2 * calcPaddingHorizontal(width);
  return isBigScreen(width)
    ? calcSpreadLayoutSize(content)
    : calcSpreadLayoutSize(content, kGridLayoutSmallAlbumWidth, kGridLayoutSmallAlbumSpace);
}

/**
 * The page that is shown: `currentPageIndex`, but at most the last whole page. A change of width changes the page size,
 * which can leave the stored index beyond the end of the list.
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
  /** There is a next batch to turn to. */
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

export interface Place {
  /** Index in the section's whole list. */
  index: number;
  left: number;
  top: number;
}

/** The albums to render: the current page and, turned away, the pages before and after it. */
export function placesToDraw(
  { recommendAlbumList }: AlbumBatch,
  { layout, itemsPerPage, pageIndex, columns, rows, cellHeight, hasBatches }: BatchShape,
): Place[] {
  const count = recommendAlbumList?.length ?? 0;
  const end = hasBatches ? (pageIndex + 2) * itemsPerPage : rows * columns;
  const places: Place[] = [];
  for (let index = Math.max(0, (pageIndex - 1) * itemsPerPage); index < Math.min(end, count); index += 1) {
    const slot = index % itemsPerPage;
    const row = Math.floor(slot / columns);
    // A page may hold more albums than there is room for inside another section.
    if (row < rows) {
      places.push({
        index,
        left: (slot % columns) * (layout.itemSize + layout.columnSpace),
        top: row * (cellHeight + ROW_SPACE),
      });
    }
  }
  return places;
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
