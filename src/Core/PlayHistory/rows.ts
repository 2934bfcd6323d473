// Rows of the history list: their types, their heights, and the grouping by week.

import { albumIdOf, type PlayHistoryItem } from './api';

export enum ListItemType {
  /** The screen's own cards above the history. */
  Header = 0,
  ActionHeader = 1,
  SectionHeader = 2,
  SectionHeaderTopSpace = 3,
  AlbumItem = 4,
  /** Returned for an index without a row. */
  EmptyDataView = 5,
  /** Empty space behind the host's bars. */
  Placeholder = 6,
}

export const ItemHeightForActionHeader = 64;
export const ItemHeightForSectionHeader = 26;
export const ItemHeightForSectionHeaderTopSpace = 12;
export const ItemHeightForAlbumRow = 96;
export const ItemHeaderActionSpace = 12;
export const ItemCoverSize = 72;
export const BorderRadius = 12;

/** Index of the `ActionHeader`, which stays pinned while scrolling. */
export const PINNED_ROW = 2;

interface Section {
  title: string;
  isFirst: boolean;
}

/** `id` is unique in the list, and stays the same when other rows are added or removed. */
export type Row = { id: string } & (
  | { type: ListItemType.AlbumItem; data: PlayHistoryItem; closesCard: boolean }
  | { type: ListItemType.SectionHeader; data: Section }
  | { type: Exclude<ListItemType, ListItemType.AlbumItem | ListItemType.SectionHeader>; data?: undefined }
);

/** Seconds since 1970 at the start of this week, Monday 0:00 local time. */
export function weekStart(now = new Date()): number {
  const sinceMonday = (now.getDay() + 6) % 7;
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - sinceMonday).getTime() / 1000;
}

/** An entry without a time counts as earlier if any entry before it does. */
function groupByWeek(items: readonly PlayHistoryItem[], start: number) {
  const thisWeek: PlayHistoryItem[] = [];
  const earlier: PlayHistoryItem[] = [];
  for (const item of items) {
    const isEarlier = item.latestListenTime ? item.latestListenTime <= start : earlier.length > 0;
    (isEarlier ? earlier : thisWeek).push(item);
  }
  return { thisWeek, earlier };
}

export function buildRows(items: readonly PlayHistoryItem[], start = weekStart()): Row[] {
  const rows: Row[] = [
    { type: ListItemType.Placeholder, id: 'placeholder' },
    { type: ListItemType.Header, id: 'header' },
  ];
  if (items.length === 0) {
    return rows;
  }
  const { thisWeek, earlier } = groupByWeek(items, start);
  const last = earlier.at(-1) ?? thisWeek.at(-1);
  const albumIds = new Set<string>();
  const addSection = (title: string, isFirst: boolean, entries: PlayHistoryItem[]) => {
    rows.push({ type: ListItemType.SectionHeader, id: title, data: { title, isFirst } });
    for (const data of entries) {
      const albumId = albumIdOf(data);
      const id = albumIds.has(albumId) ? `repeat_${rows.length}` : `album_${albumId}`;
      albumIds.add(albumId);
      rows.push({ type: ListItemType.AlbumItem, id, data, closesCard: data === last });
    }
  };

  rows.push({ type: ListItemType.ActionHeader, id: 'action' });
  if (thisWeek.length > 0) {
    addSection('本周', true, thisWeek);
  }
  if (earlier.length > 0) {
    if (thisWeek.length > 0) {
      rows.push({ type: ListItemType.SectionHeaderTopSpace, id: 'space' });
    }
    addSection('更早', thisWeek.length === 0, earlier);
  }
  return rows;
}

export function rowHasChanged(one: Row, other: Row): boolean {
  if (one.type === ListItemType.AlbumItem && other.type === ListItemType.AlbumItem) {
    return one.data !== other.data || one.closesCard !== other.closesCard;
  }
  return one.id !== other.id || one.data !== other.data;
}
