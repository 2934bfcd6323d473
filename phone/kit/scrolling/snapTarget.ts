/** Speed in points per millisecond from which a released list moves on to the next snapping point. */
const FLICK = 0.2;

/**
 * Returns the offset at which a snapping list stops. `velocity` is positive towards the end, which is a
 * snapping point too.
 */
export function snapTarget(offset: number, velocity: number, interval: number, end: number): number {
  if (offset >= end) {
    return end;
  }
  const before = Math.max(0, Math.floor(offset / interval) * interval);
  const after = Math.min(before + interval, end);
  if (Math.abs(velocity) >= FLICK) {
    return velocity > 0 ? after : before;
  }
  return offset - before < after - offset ? before : after;
}
