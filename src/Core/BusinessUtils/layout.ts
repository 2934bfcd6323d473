import { Platform } from 'react-native';

interface HorizontalItems {
  itemDefaultWidth: number;
  itemDefaultMarginHorizontal?: number;
  containerWidth: number;
  containerPaddingHorizontal: number;
  minDisplyRatio?: number;
}

/**
 * Width of an item in a horizontal list, including margins. It is adjusted so that part of the next item is
 * visible at the edge.
 */
export function calcHorizontalDisplayItemWidth({
  itemDefaultWidth,
  itemDefaultMarginHorizontal: margin = 0,
  containerWidth,
  containerPaddingHorizontal,
  minDisplyRatio = 1 / 3,
}: HorizontalItems): number {
  const slot = itemDefaultWidth + 2 * margin;
  const available = containerWidth - containerPaddingHorizontal + margin;
  const rest = available % slot;
  if (rest >= slot * minDisplyRatio && rest <= slot * (1 - minDisplyRatio)) {
    return slot;
  }
  return Math.floor(available / (Math.floor(available / slot) + 0.5));
}

export function calcInsetBottomWithNotchedScreen(
  inset: number,
  isNotchedScreen: boolean | undefined,
  useNotch = true,
): number {
  if (Platform.OS !== 'ios' || !useNotch) {
    return inset;
  }
  return isNotchedScreen ? 28 : 0;
}

/** Splits a list into chunks of `size` items. The last one may be shorter. */
export function averageAssignFixLength<Item>(
  size: number,
  list: readonly Item[] | null | undefined,
): Item[][] {
  const chunks: Item[][] = [];
  if (list && size > 0) {
    for (let start = 0; start < list.length; start += size) {
      chunks.push(list.slice(start, start + size));
    }
  }
  return chunks;
}
