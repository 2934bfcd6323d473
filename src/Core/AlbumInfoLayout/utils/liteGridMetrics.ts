// Number of albums in a grid of small tiles, and the height that a list reserves for the grid and its header.

import { calcSpreadLayout } from 'src/Core/Components/Category/categoryTiles';
import { calcTitlesHeight, type TitleType } from './blockMetrics';
import { isSuperBigScreen, kSectionListItemStyleConfig } from './SizeCalcHelper';

export const AlbumInfoLiteGridItemStyleConfig = {
  /** Tile height in points. */
  height: 52,
  marginTop: 6,
  lineSpace: 12,
  /** Header height and the space below it, for a section without a title. */
  headerHeight: 25,
  headerMarginBottom: 12,
  title: { paddingTop: kSectionListItemStyleConfig.itemPaddingTop, paddingBottom: 14 },
} as const;

interface LiteGridShape {
  itemSize: number;
  column: number;
  /** Number of albums shown. */
  albums: number;
  /** Number of empty cells that complete the last row. */
  blanks: number;
  rows: number;
}

/** The card for new listeners takes the first empty cell. If the grid is full, it replaces the last album. */
export function calcLiteGrid(width: number, albumCount: number, hasNewUserCard = false): LiteGridShape {
  const { itemSize, column } = calcSpreadLayout(width);
  const cellCount = column * (isSuperBigScreen(width) ? 1 : 2);
  const card = hasNewUserCard ? 1 : 0;
  const albums = Math.min(albumCount, cellCount - card);
  const rows = Math.ceil((albums + card) / column);
  return { itemSize, column, albums, rows, blanks: rows * column - albums - card };
}

interface LiteSection {
  width: number;
  albumCount: number;
  showTitle?: boolean;
  showSubTitle?: boolean;
  titleType?: TitleType;
  /** Width in points that the grid fills. Defaults to `width`. */
  contentWidth?: number;
  showNewUserCard?: boolean;
}

export function CalcContainerHeight({
  width,
  albumCount,
  showTitle,
  showSubTitle,
  titleType,
  contentWidth = width,
  showNewUserCard,
}: LiteSection): number {
  const { height, marginTop, lineSpace, headerHeight, headerMarginBottom, title } =
    AlbumInfoLiteGridItemStyleConfig;
  const head = showTitle
    ? marginTop + calcTitlesHeight(titleType, Boolean(showSubTitle)) + title.paddingTop + title.paddingBottom
    : headerHeight + headerMarginBottom;
  return head + calcLiteGrid(contentWidth, albumCount, showNewUserCard).rows * (height + lineSpace);
}
