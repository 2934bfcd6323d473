import { hslToRgb, parseColour, rgbToHsl, writeColour } from 'src/Common/utils/colour';

/** The smallest centred square that covers an area, in the area's own coordinates. */
export function squareOver(width: number, height: number) {
  const side = Math.max(width, height);
  const overhang = (Math.min(width, height) - side) / 2;
  return width === side
    ? { left: 0, top: overhang, width: side, height: side }
    : { left: overhang, top: 0, width: side, height: side };
}

/**
 * Colour drawn over a blurred cover. Yellow is replaced by a muted red, because it looks like a stain on the
 * blur.
 */
export function tintFor(mainColour: string | undefined): string | undefined {
  const colour = mainColour ? parseColour(mainColour) : undefined;
  if (!colour) {
    return undefined;
  }
  const hues = rgbToHsl(colour);
  const isYellow = hues.hue >= 40 && hues.hue <= 60;
  return isYellow
    ? writeColour(hslToRgb({ ...hues, hue: 0, saturation: hues.saturation * 0.75 }))
    : mainColour;
}
