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
  /** Query string to append to `scheme`. */
  utm?: string;
}

/** A notification as it is sent by the server and stored in the cache. Newer ones have larger ids. */
export interface NotifyMsg {
  notifId: number;
  type?: number;
  /** Seconds. */
  createTime?: number;
  /** The sender. */
  vid?: number;
  isRead?: number;
  content?: NotifyContent | null;
  /** The notification's target has been deleted. */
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
  /** The cache has older pages. */
  hasMore: boolean;
}

/** Entry of the page index. Merges extend the range between the two ids, deletions keep it. */
export interface NotificationPage {
  /** Part of the storage key of the page's body. It never changes. */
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
  /** The largest id that has been reported to the server as read. */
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

/** Inserts the divider before the first read item, unless that is the first of all. */
export function buildListData(items: readonly ShownNotifyMsg[]): readonly ListRow[] {
  const firstRead = items.findIndex(({ hasRead }) => hasRead);
  return firstRead > 0 ? [...items.slice(0, firstRead), DIVIDER, ...items.slice(firstRead)] : items;
}
