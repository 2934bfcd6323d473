// Text lines below the cover of an album cell.

import { type LineStyle, scaleLine } from './blockMetrics';

export enum AlbumInfoItemSecondLineType {
  Author = 0,
  TrackCount = 1,
}

type CellLine = LineStyle & { marginTop: number };

export const styleConfig = {
  /** The title line. */
  calcLine1: (big?: boolean, scaled?: boolean): CellLine => ({
    marginTop: big ? 10 : 8,
    fontSize: big ? 14 : 12,
    lineHeight: scaleLine(big ? 18 : 16, scaled),
  }),
  calcLine2: (big?: boolean, scaled?: boolean): CellLine => ({
    marginTop: big ? 3 : 2,
    fontSize: big ? 13 : 12,
    lineHeight: scaleLine(18, scaled),
  }),
} as const;

interface CellShape {
  coverHeight: number;
  big: boolean;
  /** The title may have two lines. Space is always reserved for both. */
  isLine1MultipleLines?: boolean;
  hasSecondLine?: boolean;
}

/** Height of a cell. Lists reserve it with scaled line heights; the cell renders with unscaled ones. */
export function calcGridItemHeight(
  { coverHeight, big, isLine1MultipleLines, hasSecondLine }: CellShape,
  scaled = true,
): number {
  const line1 = styleConfig.calcLine1(big, scaled);
  const line2 = styleConfig.calcLine2(big, scaled);
  return (
    coverHeight +
    line1.marginTop +
    line1.lineHeight * (isLine1MultipleLines ? 2 : 1) +
    (hasSecondLine ? line2.marginTop + line2.lineHeight : 0)
  );
}
