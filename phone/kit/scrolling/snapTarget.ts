/** Points per millisecond from which a release goes on to the next snapping point instead of the nearest. */
const FLICK = 0.2;

/** Where a snapping list comes to rest. `velocity` is positive towards the end, which is a snapping point too. */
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
