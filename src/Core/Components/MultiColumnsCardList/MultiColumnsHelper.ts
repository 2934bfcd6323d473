// A grid of cards that are all equally wide: as many columns as the window has room for, and how its items fill them.

import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { MultiColumnsSpacing } from './MultiColumnsConstants';

/** The window's sizes; only the width is read. */
interface Window {
  width: number;
}

export const PlaceholderType = 'placeholder';

/** Fills a cell and shows nothing. */
export interface Placeholder {
  type: typeof PlaceholderType;
}

type Maybe<Value> = Value | null | undefined;

/** The target column width in points. Larger windows have wider cards. */
function wantedWidth(width: number): number {
  if (width < 560) {
    return 180;
  }
  return width < 860 ? 220 : 280;
}

export function calcColumns({ width }: Window): number {
  return Math.max(2, Math.floor(width / wantedWidth(width)));
}

export function calcColumnWidth(window: Window, padding = calcPaddingHorizontal(window.width)): number {
  const columns = calcColumns(window);
  return Math.floor((window.width - 2 * padding - MultiColumnsSpacing * (columns - 1)) / columns);
}

/** The items without nulls, followed by the placeholders that complete the last row. */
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

/** The items without nulls, cut into rows. The last row may be shorter. */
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

// An item may look like several of these: ask for a placeholder first, then for a topic, then for an album.

export const isPlaceholderData = (item: unknown): item is Placeholder =>
  (item as Maybe<Placeholder>)?.type === PlaceholderType;

export const isTopicData = (item: Maybe<{ topicInfo?: unknown }>): boolean => Boolean(item?.topicInfo);

export const isAlbumData = (item: Maybe<{ albumInfo?: unknown }>): boolean => Boolean(item?.albumInfo);
