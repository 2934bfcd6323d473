import type { ChatPicture } from './model';

export enum PictureShape {
  Default = 0,
  Vertical = 1,
  VerticalLong = 2,
  /** Wider than `HorizontalLong`, in spite of the names. */
  Horizontal = 3,
  HorizontalLong = 4,
}

/** A picture beyond these ratios of width to height is cropped. */
const WIDEST = 16 / 9;
const TALLEST = 9 / 16;

export const PICTURE_MARGIN = 12;
const GAP = 4;

function shapeOf(ratio: number): PictureShape {
  if (ratio > 1) {
    return ratio > WIDEST ? PictureShape.Horizontal : PictureShape.HorizontalLong;
  }
  if (ratio < 1) {
    return ratio < TALLEST ? PictureShape.VerticalLong : PictureShape.Vertical;
  }
  return PictureShape.Default;
}

/** The size in points at which a picture is shown, given the widest that a message may be. */
export function pictureSize(picture: ChatPicture, containerWidth: number) {
  const available = containerWidth - 2 * PICTURE_MARGIN;
  const half = Math.floor((available - GAP) / 2);
  const twoThirds = 2 * Math.floor((available - 2 * GAP) / 3) + GAP;
  const ratio = (picture.width ?? Number.NaN) / (picture.height ?? Number.NaN);
  switch (shapeOf(ratio)) {
    case PictureShape.Horizontal:
      return { width: twoThirds, height: twoThirds / WIDEST };
    case PictureShape.HorizontalLong:
      return { width: twoThirds, height: twoThirds / ratio };
    case PictureShape.Vertical:
      return { width: half, height: half / ratio };
    case PictureShape.VerticalLong:
      return { width: half, height: half / TALLEST };
    default:
      return { width: half, height: half };
  }
}
