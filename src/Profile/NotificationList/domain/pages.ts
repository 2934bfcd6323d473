// How notifications are divided into pages. The index and every body are newest first.

import { uniqueBy } from 'src/Core/utils/lists';
import type { NotificationPage, NotificationPageBody, NotifyMsg } from './model';

/** A load takes whole pages until it has this many notifications. */
const LOAD_COUNT = 20;
/** A front page that holds more than this takes no further notifications. */
const FULL_PAGE = 200;

export const pageContaining = (pages: readonly NotificationPage[], id: number) =>
  pages.find(({ minNotifyId, maxNotifyId }) => minNotifyId <= id && id <= maxNotifyId);

/** The pages of one load: the newest ones whose ids are all below the bound. */
export function pagesBelow(pages: readonly NotificationPage[], bound: number) {
  const selected: NotificationPage[] = [];
  let total = 0;
  for (const page of pages.filter(({ maxNotifyId }) => maxNotifyId < bound)) {
    selected.push(page);
    total += page.count;
    if (total >= LOAD_COUNT) {
      return { selected, hasMore: page !== pages.at(-1) };
    }
  }
  return { selected, hasMore: false };
}

export const oldestId = (items: readonly NotifyMsg[]) =>
  items.reduce((oldest, { notifId }) => Math.min(oldest, notifId), Number.POSITIVE_INFINITY);

/** The front page, unless the new notifications start a page of their own. */
export const pageToMergeInto = (front: NotificationPage | undefined, fresh: readonly NotifyMsg[]) =>
  front && (front.count <= FULL_PAGE || oldestId(fresh) <= front.maxNotifyId) ? front : undefined;

interface Stored {
  page: NotificationPage;
  body: NotificationPageBody;
}

/** A page with the fresh notifications in it, which must not be none. A fresh copy replaces a cached one. */
export function mergePage(fresh: NotificationPageBody, cached?: Stored): Stored {
  const items = uniqueBy([...fresh.items, ...(cached?.body.items ?? [])], (item) => item.notifId).sort(
    (a, b) => b.notifId - a.notifId,
  );
  const users = uniqueBy([...fresh.users, ...(cached?.body.users ?? [])], (user) => user.vid);
  const [newest, oldest] = [items[0].notifId, oldestId(items)];
  return {
    page: {
      id: cached?.page.id ?? oldest,
      maxNotifyId: Math.max(newest, cached?.page.maxNotifyId ?? newest),
      minNotifyId: Math.min(oldest, cached?.page.minNotifyId ?? oldest),
      count: items.length,
    },
    body: { items, users },
  };
}

/** Whether the new items are all older than the shown ones. The same page loaded twice is not. */
export function continues(shown: readonly NotifyMsg[], next: readonly NotifyMsg[]): boolean {
  const last = shown.at(-1);
  return !last || next.length === 0 || last.notifId > next[0].notifId;
}
