// Layout of a grid of equally wide cards: the number of columns, and the distribution of the items.

import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { MultiColumnsSpacing } from './MultiColumnsConstants';

interface Window {
  width: number;
}

export const PlaceholderType = 'placeholder';

/** An empty cell. */
export interface Placeholder {
  type: typeof PlaceholderType;
}

type Maybe<Value> = Value | null | undefined;

/** The target column width in points. Larger windows have wider cards. */
function targetWidth(width: number): number {
  if (width < 560) {
    return 180;
  }
  return width < 860 ? 220 : 280;
}

export function calcColumns({ width }: Window): number {
  return Math.max(2, Math.floor(width / targetWidth(width)));
}

export function calcColumnWidth(window: Window, padding = calcPaddingHorizontal(window.width)): number {
  const columns = calcColumns(window);
  return Math.floor((window.width - 2 * padding - MultiColumnsSpacing * (columns - 1)) / columns);
}

/** Removes null items, and appends placeholders to complete the last row. */
export function fillDataWithPlaceholder<Item>(items: Item[], window: Window): (Item | Placeholder)[];
export function fillDataWithPlaceholder<Item>(
  items: Maybe<Item[]>,
  window: Window,
): Maybe<(Item | Placeholder)[]>;
export function fillDataWithPlaceholder<Item>(list: Maybe<Item[]>, window: Window) {
  if (!list?.length) {
    return list;
  }
  const items = withoutNulls(list);
  const columns = calcColumns(window);
  const missing = (columns - (items.length % columns)) % columns;
  return [...items, ...Array.from({ length: missing }, (): Placeholder => ({ type: PlaceholderType }))];
}

/** Removes null items, and splits the rest into rows. The last row may be shorter. */
export function splitDataToFixMultiColumns<Item>(items: Item[], window: Window): Item[][];
export function splitDataToFixMultiColumns<Item>(items: Maybe<Item[]>, window: Window): Maybe<Item[][]>;
export function splitDataToFixMultiColumns<Item>(list: Maybe<Item[]>, window: Window) {
  if (!list?.length) {
    return list;
  }
  const items = withoutNulls(list);
  const columns = calcColumns(window);
  return Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    items.slice(row * columns, (row + 1) * columns),
  );
}

// An item may match several of these. Check for a placeholder first, then for a topic, then for an album.

export const isPlaceholderData = (item: unknown): item is Placeholder =>
  (item as Maybe<Placeholder>)?.type === PlaceholderType;

export const isTopicData = (item: Maybe<{ topicInfo?: unknown }>): boolean => Boolean(item?.topicInfo);

export const isAlbumData = (item: Maybe<{ albumInfo?: unknown }>): boolean => Boolean(item?.albumInfo);
