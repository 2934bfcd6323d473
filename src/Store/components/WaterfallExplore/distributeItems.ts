// Distributes the feed's items to its two columns, and calculates the spacers that make both equally high.

import type { ExploreItem } from './interface';

/** The host's numbers for the columns. */
export const LEFT = 1;
export const RIGHT = 2;
export type Side = typeof LEFT | typeof RIGHT;
export type BySide<Value> = Record<Side, Value>;

/** The last item is left out if its column is already this much higher than the other, in points. */
const MAX_HEIGHT_DIFFERENCE = 220;

/** The columns take turns. Their heights do not matter, or a card could jump to the other column. */
export function distributeItems(
  items: readonly ExploreItem[],
  heights: BySide<number>,
): BySide<ExploreItem[]> {
  const columns: BySide<ExploreItem[]> = { [LEFT]: [], [RIGHT]: [] };
  // The id is the row's React key, and a repeated key leaves stale rows in the list.
  const distributedIds = new Set<string>();
  items.forEach((item, position) => {
    const [side, other] = position % 2 === 0 ? ([LEFT, RIGHT] as const) : ([RIGHT, LEFT] as const);
    const isLeftOut =
      position === items.length - 1 && heights[side] - heights[other] >= MAX_HEIGHT_DIFFERENCE;
    if (item.itemId && !distributedIds.has(item.itemId) && !isLeftOut) {
      distributedIds.add(item.itemId);
      columns[side].push(item);
    }
  });
  return columns;
}

export function spacerHeights(heights: BySide<number>): BySide<number> {
  const difference = Math.round(heights[LEFT] - heights[RIGHT]);
  return { [LEFT]: Math.max(0, -difference), [RIGHT]: Math.max(0, difference) };
}
