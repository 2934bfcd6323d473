export const COVER_CORNER = 12;

const PICTURE_RATIO = 420 / 702;

/** Sizes of the milestone card on the cover's back. `side` is the cover's width in points. */
export function milestoneSizes(side: number) {
  const isLarge = side > 360;
  const inset = isLarge ? 32 : 20;
  const buttonHeight = isLarge ? 44 : 38;
  const pictureHeight = side * PICTURE_RATIO;
  return {
    inset,
    buttonHeight,
    pictureHeight,
    abovePicture: Math.floor((side - pictureHeight - buttonHeight - inset) / 2),
    text: isLarge ? { fontSize: 16, lineHeight: 22 } : { fontSize: 14, lineHeight: 20 },
  };
}
