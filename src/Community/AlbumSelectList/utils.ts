import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';

export enum CellType {
  Normal = 0,
  SectionHeader = 1,
}

/** A subscription or a search result. It may have further fields. */
export interface AlbumItem {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: (AlbumInfoExtra & { lastListenTime?: number }) | null;
  /** Paging cursor of a search result. */
  searchIdx?: number;
}

export type Row = AlbumItem & { header?: true; title?: string };

const SUBSCRIBED: Row = { header: true, title: '我的订阅' };
const CATALOGUE: Row = { header: true, title: '全网搜索' };

export const albumIdOf = (row: Row) => row.albumInfo?.albumId;

/** The entries with an album, from a list of the server. */
export const albumsIn = (list: unknown): AlbumItem[] =>
  Array.isArray(list) ? list.filter((item) => item?.albumInfo) : [];

export const byLastListened = (items: AlbumItem[]): AlbumItem[] =>
  [...items].sort(
    (one, other) => (other.albumInfoExtra?.lastListenTime ?? 0) - (one.albumInfoExtra?.lastListenTime ?? 0),
  );

export function createSearchList(
  subscriptions: AlbumItem[],
  results: AlbumItem[],
  localMatches: AlbumItem[],
): Row[] {
  if (results.length === 0 && localMatches.length === 0) {
    return [SUBSCRIBED, ...subscriptions];
  }
  const section = (header: Row, items: AlbumItem[]) => (items.length > 0 ? [header, ...items] : []);
  return [...section(SUBSCRIBED, localMatches), ...section(CATALOGUE, results)];
}
