import type { User } from 'src/Common/NativeModelManager/records';

export enum NotifyType {
  Like = 1,
  Plain = 2,
  OtherLike = 3,
  Comment = 4,
  Reply = 5,
  OpenMic = 6,
}

interface NotifyContent {
  title?: string;
  subtitle?: string;
  scheme?: string;
  /** Query text for the end of `scheme`. */
  utm?: string;
}

/** A notification as the server sends it and the cache holds it. A larger id is a newer one. */
export interface NotifyMsg {
  notifId: number;
  type?: number;
  /** Seconds. */
  createTime?: number;
  /** The sender. */
  vid?: number;
  isRead?: number;
  content?: NotifyContent | null;
  /** What it is about has been deleted. */
  isDel?: boolean;
  delTips?: string;
}

export interface ShownNotifyMsg extends NotifyMsg {
  replier?: User;
  hasRead: boolean;
}

export interface ListData {
  /** Newest first. */
  items: readonly ShownNotifyMsg[];
  /** Older pages remain in the cache. */
  hasMore: boolean;
}

/** An entry of the page index. Merges widen the two bounds; deletions leave them. */
export interface NotificationPage {
  /** Names the key of the page's body, and never changes. */
  id: number;
  maxNotifyId: number;
  minNotifyId: number;
  count: number;
}

export interface NotificationPageBody {
  items: NotifyMsg[];
  users: User[];
}

export interface NotificationSyncInfo {
  synckey: number;
  /** The largest id acknowledged to the server as read. */
  ackNotifyId: number;
}

export const mapKvListToUi =
  ({ items, users }: NotificationPageBody) =>
  (readMark: number): ListData => ({
    items: items.map((item) => ({
      ...item,
      replier: users.find(({ vid }) => vid === item.vid),
      hasRead: item.notifId <= readMark || item.isRead === 1,
    })),
    hasMore: false,
  });

export function buildItemScheme({ scheme, utm }: NotifyContent): string {
  if (!scheme || !utm) {
    return scheme || '';
  }
  return `${scheme}${scheme.indexOf('?') > 0 ? '&' : '?'}${utm}`;
}

export type ListRow = ShownNotifyMsg | typeof DIVIDER;

export const DIVIDER = 'divider';

/** The items with the divider before the first read one, unless that is the very first. */
export function buildListData(items: readonly ShownNotifyMsg[]): readonly ListRow[] {
  const firstRead = items.findIndex(({ hasRead }) => hasRead);
  return firstRead > 0 ? [...items.slice(0, firstRead), DIVIDER, ...items.slice(firstRead)] : items;
}
