import type { ChatPicture } from './model';

export enum PictureShape {
  Default = 0,
  Vertical = 1,
  VerticalLong = 2,
  /** Wider than `HorizontalLong`, despite the name. */
  Horizontal = 3,
  HorizontalLong = 4,
}

/** Limits for the ratio of width to height. Pictures beyond them are cropped. */
const MAX_RATIO = 16 / 9;
const MIN_RATIO = 9 / 16;

export const PICTURE_MARGIN = 12;
const GAP = 4;

function shapeOf(ratio: number): PictureShape {
  if (ratio > 1) {
    return ratio > MAX_RATIO ? PictureShape.Horizontal : PictureShape.HorizontalLong;
  }
  if (ratio < 1) {
    return ratio < MIN_RATIO ? PictureShape.VerticalLong : PictureShape.Vertical;
  }
  return PictureShape.Default;
}

/** Size in points at which a picture is shown. `containerWidth` is the maximum width of a message. */
export function pictureSize(picture: ChatPicture, containerWidth: number) {
  const available = containerWidth - 2 * PICTURE_MARGIN;
  const half = Math.floor((available - GAP) / 2);
  const twoThirds = 2 * Math.floor((available - 2 * GAP) / 3) + GAP;
  const ratio = (picture.width ?? Number.NaN) / (picture.height ?? Number.NaN);
  switch (shapeOf(ratio)) {
    case PictureShape.Horizontal:
      return { width: twoThirds, height: twoThirds / MAX_RATIO };
    case PictureShape.HorizontalLong:
      return { width: twoThirds, height: twoThirds / ratio };
    case PictureShape.Vertical:
      return { width: half, height: half / ratio };
    case PictureShape.VerticalLong:
      return { width: half, height: half / MIN_RATIO };
    default:
      return { width: half, height: half };
  }
}
