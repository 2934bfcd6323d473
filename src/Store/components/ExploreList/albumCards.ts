// How many covers an album card shows, and how large they are.

import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ExploreCardPaddingHorizontal } from './styles';

/** `fewOnPhones`: three covers instead of four on a narrow screen. */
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

/** The width inside a card's side padding, in points. */
export const innerWidthOf = (fullWidth: number): number =>
  fullWidth - 2 * calcPaddingHorizontal20(fullWidth) - 2 * ExploreCardPaddingHorizontal;

/** The side of each of `slots` covers that fill the card's width. */
export const albumSizeOf = (fullWidth: number, slots: number): number =>
  (innerWidthOf(fullWidth) - (slots - 1) * albumSpaceOf(fullWidth)) / slots;
