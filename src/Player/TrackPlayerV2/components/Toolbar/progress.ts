// Positions of the time pill. It stays within the line, so it travels the line's width less its own.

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
  /** Points that the finger has moved since. */
  dx: number;
}

/** The played share of the track, from 0 to 1. */
export function shareOf(time: number, duration: number): number {
  const share = time / duration;
  return duration > 0 && share > 0 ? Math.min(share, 1) : 0;
}

/** Where in the track the finger has taken the pill, in seconds. */
export function draggedTime({ from, dx }: PillDrag, { width, duration }: Line): number {
  const room = width - PILL_WIDTH;
  return room > 0 ? shareOf((dx / room) * duration + from, duration) * duration : 0;
}

/** The seek time for a drop. It stays a second before the end, or the drag would finish the track. */
export function dropTime(drag: PillDrag, line: Line): number {
  return Math.max(0, Math.min(draggedTime(drag, line), line.duration - 1));
}

export function pillOffset(time: number, { width, duration }: Line): number {
  return width > 0 ? (width - PILL_WIDTH) * shareOf(time, duration) : 0;
}
