// Which column an item goes to, and how the two columns are made to end level.

import type { ExploreItem } from './interface';

/** The numbers by which the host knows the columns. */
export const LEFT = 1;
export const RIGHT = 2;
export type Side = typeof LEFT | typeof RIGHT;
export type BySide<Value> = Record<Side, Value>;

/** The last item is held back when its column is already this much taller, in points. */
const HOLD_BACK = 220;

/** Positions decide the column, not heights, so a card never moves when another one grows. */
export function distributeItems(
  items: readonly ExploreItem[],
  heights: BySide<number>,
): BySide<ExploreItem[]> {
  const columns: BySide<ExploreItem[]> = { [LEFT]: [], [RIGHT]: [] };
  // The id is the row's key, and a list leaves stale rows behind when a key comes twice.
  const dealtIds = new Set<string>();
  items.forEach((item, position) => {
    const [side, other] = position % 2 === 0 ? ([LEFT, RIGHT] as const) : ([RIGHT, LEFT] as const);
    const isHeldBack = position === items.length - 1 && heights[side] - heights[other] >= HOLD_BACK;
    if (item.itemId && !dealtIds.has(item.itemId) && !isHeldBack) {
      dealtIds.add(item.itemId);
      columns[side].push(item);
    }
  });
  return columns;
}

export function spacerHeights(heights: BySide<number>): BySide<number> {
  const difference = Math.round(heights[LEFT] - heights[RIGHT]);
  return { [LEFT]: Math.max(0, -difference), [RIGHT]: Math.max(0, difference) };
}
