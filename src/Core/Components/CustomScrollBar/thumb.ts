// Where the thumb stands beside a list, and where the list is to go when the thumb is dragged.

export interface Track {
  /** Height of the list's content in points. */
  contentSizeHeight: number;
  /** Height of the list's viewport in points. */
  height: number;
  insetTop: number;
  insetBottom: number;
}

export const THUMB_HEIGHT = 56;

const largestOffset = ({ contentSizeHeight, height }: Track): number =>
  Math.max(0, contentSizeHeight - height);

/** How far the thumb can travel. */
const thumbRange = ({ height, insetTop, insetBottom }: Track): number =>
  height - insetTop - insetBottom - THUMB_HEIGHT;

export const withinList = (track: Track, offset: number): number =>
  Math.min(Math.max(0, offset), largestOffset(track));

/** The thumb's place for a list's offset; it stays at its ends while the list is pulled past its own. */
export function thumbInterpolation(track: Track): { inputRange: number[]; outputRange: number[] } {
  const last = largestOffset(track);
  const run = Math.max(0, thumbRange(track));
  return { inputRange: [-1000, 0, last, last + 1000], outputRange: [0, 0, run, run] };
}

/** The thumb's place for an offset inside the list. */
export function thumbPosition(track: Track, offset: number): number {
  const last = largestOffset(track);
  return last > 0 ? (offset / last) * thumbRange(track) : 0;
}

/** The offset that the thumb asks for once it has been dragged from a place by `dy`. */
export function draggedOffset(track: Track, from: number, dy: number): number {
  const last = largestOffset(track);
  const run = thumbRange(track);
  const place = Math.max(0, from + dy);
  return run > 0 && place <= run ? (place * last) / run : last;
}
