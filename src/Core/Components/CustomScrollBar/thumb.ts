// Converts between the scroll offset of a list and the position of its scroll bar's thumb, both in points.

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

/** Distance in points that the thumb can move. */
const thumbRange = ({ height, insetTop, insetBottom }: Track): number =>
  height - insetTop - insetBottom - THUMB_HEIGHT;

export const withinList = (track: Track, offset: number): number =>
  Math.min(Math.max(0, offset), largestOffset(track));

/**
 * Maps the list's offset to the position of the thumb. The thumb stays at its end while the list is pulled
 * beyond its own.
 */
export function thumbInterpolation(track: Track): { inputRange: number[]; outputRange: number[] } {
  const last = largestOffset(track);
  const range = Math.max(0, thumbRange(track));
  return { inputRange: [-1000, 0, last, last + 1000], outputRange: [0, 0, range, range] };
}

/** Position of the thumb for an offset inside the list. */
export function thumbPosition(track: Track, offset: number): number {
  const last = largestOffset(track);
  return last > 0 ? (offset / last) * thumbRange(track) : 0;
}

/** Offset for the list after the thumb has been dragged by `dy` from the position `from`. */
export function draggedOffset(track: Track, from: number, dy: number): number {
  const last = largestOffset(track);
  const range = thumbRange(track);
  const position = Math.max(0, from + dy);
  return range > 0 && position <= range ? (position * last) / range : last;
}
