// Positions of the time pill. It stays within the line, so the distance it travels is the line's width minus
// its own.

export const PILL_WIDTH = 76;

export interface Line {
  /** Points. */
  width: number;
  /** Length of the track in seconds. */
  duration: number;
}

/** A pill that is being dragged. */
export interface PillDrag {
  /** The track's position in seconds when the drag began. */
  from: number;
  /** Points that the finger has moved so far. */
  dx: number;
}

/** The played share of the track, from 0 to 1. */
export function shareOf(time: number, duration: number): number {
  const share = time / duration;
  return duration > 0 && share > 0 ? Math.min(share, 1) : 0;
}

/** The time in seconds at the pill's position during a drag. */
export function draggedTime({ from, dx }: PillDrag, { width, duration }: Line): number {
  const travel = width - PILL_WIDTH;
  return travel > 0 ? shareOf((dx / travel) * duration + from, duration) * duration : 0;
}

/**
 * The time in seconds to seek to after a drag. It is at least a second before the end: seeking to the end
 * would finish the track.
 */
export function dropTime(drag: PillDrag, line: Line): number {
  return Math.max(0, Math.min(draggedTime(drag, line), line.duration - 1));
}

export function pillOffset(time: number, { width, duration }: Line): number {
  return width > 0 ? (width - PILL_WIDTH) * shareOf(time, duration) : 0;
}
