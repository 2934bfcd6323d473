interface RowLayout {
  y: number;
  height: number;
}

export interface Pinned {
  /** Index of the row that stays at the top. */
  index: number;
  /** How far the next sticky row has pushed it up, in points. */
  push: number;
}

/**
 * Returns which sticky row to show at the top, or null if none has scrolled that far. `indices` are the
 * sticky rows in ascending order, `offset` is the scroll offset, and `top` is the distance at which sticky
 * rows stay below the list's upper edge.
 */
export function findPinned(
  indices: readonly number[],
  getLayout: (index: number) => RowLayout | undefined,
  offset: number,
  top: number,
): Pinned | null {
  let pinned: { index: number; layout: RowLayout } | null = null;
  for (const index of indices) {
    const layout = getLayout(index);
    if (!layout) {
      break;
    }
    const distance = layout.y - offset - top;
    // At exactly 0 the row itself is still in place, and needs no copy.
    if (distance >= 0) {
      return pinned && { index: pinned.index, push: Math.max(0, pinned.layout.height - distance) };
    }
    pinned = { index, layout };
  }
  return pinned && { index: pinned.index, push: 0 };
}
