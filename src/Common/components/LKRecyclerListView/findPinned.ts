interface Place {
  y: number;
  height: number;
}

export interface Pinned {
  /** Index of the row that sticks at the top. */
  index: number;
  /** Points by which the next sticky row has pushed it up. */
  push: number;
}

/**
 * Which of the rows that can be pinned is held at `top`, the distance from the list's upper edge, while the rows are
 * scrolled by `offset`; null when none has reached it. `indices` ascend.
 */
export function findPinned(
  indices: readonly number[],
  placeOf: (index: number) => Place | undefined,
  offset: number,
  top: number,
): Pinned | null {
  let pinned: { index: number; place: Place } | null = null;
  for (const index of indices) {
    const place = placeOf(index);
    if (!place) {
      break;
    }
    const distance = place.y - offset - top;
    // A row that is exactly at the sticky position needs no copy yet.
    if (distance >= 0) {
      return pinned && { index: pinned.index, push: Math.max(0, pinned.place.height - distance) };
    }
    pinned = { index, place };
  }
  return pinned && { index: pinned.index, push: 0 };
}
