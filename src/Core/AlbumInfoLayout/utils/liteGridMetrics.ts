// How many albums a grid of small tiles shows, and the room that a list keeps for it and the header above it.

import { calcSpreadLayout } from 'src/Core/Components/Category/categoryTiles';
import { calcTitlesHeight, type TitleType } from './blockMetrics';
import { isSuperBigScreen, kSectionListItemStyleConfig } from './SizeCalcHelper';

export const AlbumInfoLiteGridItemStyleConfig = {
  /** A tile's. */
  height: 52,
  marginTop: 6,
  lineSpace: 12,
  /** Counted for a section without a title, with the space under it. */
  headerHeight: 25,
  headerMarginBottom: 12,
  title: { paddingTop: kSectionListItemStyleConfig.itemPaddingTop, paddingBottom: 14 },
} as const;

export interface LiteGridShape {
  itemSize: number;
  column: number;
  /** Albums on show. */
  albums: number;
  /** Places that complete the last row. */
  blanks: number;
  rows: number;
}

/** For a new listener one place holds the card with free albums: the last one, or the first free one. */
export function calcLiteGrid(width: number, albumCount: number, hasNewUserCard = false): LiteGridShape {
  const { itemSize, column } = calcSpreadLayout(width);
  const places = column * (isSuperBigScreen(width) ? 1 : 2);
  const card = hasNewUserCard ? 1 : 0;
  const albums = Math.min(albumCount, places - card);
  const rows = Math.ceil((albums + card) / column);
  return { itemSize, column, albums, rows, blanks: rows * column - albums - card };
}

export interface LiteSection {
  width: number;
  albumCount: number;
  showTitle?: boolean;
  showSubTitle?: boolean;
  titleType?: TitleType;
  /** What the grid fills, where that is not the whole width. */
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
