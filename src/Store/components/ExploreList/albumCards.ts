// Number and size of the covers on an album card.

import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ExploreCardPaddingHorizontal } from './styles';

/** With `fewOnPhones` a narrow screen shows three covers instead of four. */
export function pageSizeOf(fullWidth: number, fewOnPhones: boolean): number {
  if (fullWidth > 980) {
    return 8;
  }
  if (fullWidth > 760) {
    return 6;
  }
  return fullWidth <= 520 && fewOnPhones ? 3 : 4;
}

export const albumSpaceOf = (fullWidth: number): number => (fullWidth < 760 ? 16 : 20);

/** Width of a card without its side padding, in points. */
export const innerWidthOf = (fullWidth: number): number =>
  fullWidth - 2 * calcPaddingHorizontal20(fullWidth) - 2 * ExploreCardPaddingHorizontal;

/** Side length of a cover, in points, if `slots` covers fill the card's width. */
export const albumSizeOf = (fullWidth: number, slots: number): number =>
  (innerWidthOf(fullWidth) - (slots - 1) * albumSpaceOf(fullWidth)) / slots;
