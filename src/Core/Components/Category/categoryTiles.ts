// Colours and sizes of the category tiles.

import { CalcTitleStyle, type TitleType } from 'src/Core/AlbumInfoLayout/utils/blockMetrics';
import { calcSpreadLayoutSize, type SpreadLayout } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { programGradientColors } from 'src/Core/BusinessUtils/colors';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

export interface Category {
  categoryId?: string;
  type?: string;
  title?: string;
  subTitle?: string;
  colors?: readonly string[] | null;
  /** Fallback colours for a category that has none. */
  tmpColors?: readonly string[] | null;
  scheme?: string;
  utm?: string;
  hints?: string;
}

export const TILE_HEIGHT = 64;
export const TILE_SPACE = 12;
const CONTENT_MARGIN = 9;

export const calcSpreadLayout = (width: number): SpreadLayout => calcSpreadLayoutSize(width, 160, TILE_SPACE);

/** Number of empty cells that complete the last row. */
export function fullRowFillCount(list: readonly unknown[], column: number): number {
  return Math.ceil(list.length / column) * column - list.length;
}

export function calcCategoriesHeight(
  width: number,
  categories: readonly Category[],
  titleType?: TitleType,
): number {
  const { column, columnSpace } = calcSpreadLayout(width);
  const rows = Math.ceil(withoutNulls(categories).length / column);
  return (
    CalcTitleStyle(titleType, true).lineHeight +
    rows * TILE_HEIGHT +
    Math.max(0, rows - 1) * columnSpace +
    CONTENT_MARGIN
  );
}

/** Colours of the gradient, from left to right. Undefined for a tile without a gradient. */
export function tileColors(
  { colors, type }: Category,
  tmpColors?: readonly string[] | null,
): readonly [string, string] | undefined {
  const chosen = colors?.length === 2 ? colors : (programGradientColors(type) ?? tmpColors);
  return chosen?.length === 2 ? [chosen[0], chosen[1]] : undefined;
}
