// Sizes and columns of a post's pictures.

import type { Picture } from 'src/Common/NativeModelManager/records';

interface PictureLayout {
  columns: number;
  /** Space in points between two cells. */
  gap: number;
  /** Width of each cell in points. */
  cellWidth: number;
  cellHeight: number;
  /** Width of the whole grid in points. */
  width: number;
}

const MIN_RATIO = 9 / 16;
const MAX_RATIO = 16 / 9;

/** Width divided by height. NaN if the server sent no size. */
export const ratioOf = ({ width, height }: Picture): number => Number(width) / Number(height);

export function layOutPictures(pictures: readonly Picture[], width: number): PictureLayout {
  const count = pictures.length;
  const inPairs = count === 2 || count === 4;
  const gap = inPairs ? 3 : 4;
  const half = Math.floor((width - gap) / 2);
  const third = Math.floor((width - 2 * gap) / 3);
  if (count === 1) {
    const own = ratioOf(pictures[0]);
    const ratio = Number.isNaN(own) ? 1 : Math.min(Math.max(own, MIN_RATIO), MAX_RATIO);
    const cellWidth = ratio > 1 ? 2 * third + gap : half;
    return { columns: 1, gap, cellWidth, cellHeight: cellWidth / ratio, width: cellWidth };
  }
  const [columns, side] = inPairs ? [2, half] : [3, third];
  return { columns, gap, cellWidth: side, cellHeight: side, width: columns * side + (columns - 1) * gap };
}
