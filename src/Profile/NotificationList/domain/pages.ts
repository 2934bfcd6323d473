// Rules for dividing the notifications into pages. The index and all pages are sorted, newest first.

import { uniqueBy } from 'src/Core/utils/lists';
import type { NotificationPage, NotificationPageBody, NotifyMsg } from './model';

/** A load reads whole pages until it has at least this many notifications. */
const LOAD_COUNT = 20;
/** New notifications start a new page if the newest page has more than this many. */
const FULL_PAGE = 200;

export const pageContaining = (pages: readonly NotificationPage[], id: number) =>
  pages.find(({ minNotifyId, maxNotifyId }) => minNotifyId <= id && id <= maxNotifyId);

/** The pages to load: the newest ones in which all ids are below `bound`. */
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

/** The newest page, or undefined if the new notifications need a page of their own. */
export const pageToMergeInto = (front: NotificationPage | undefined, fresh: readonly NotifyMsg[]) =>
  front && (front.count <= FULL_PAGE || oldestId(fresh) <= front.maxNotifyId) ? front : undefined;

/** `fresh` replaces older notifications with the same id. */
export const mergeItems = (fresh: readonly NotifyMsg[], older: readonly NotifyMsg[] = []): NotifyMsg[] =>
  uniqueBy([...fresh, ...older], ({ notifId }) => notifId).sort((a, b) => b.notifId - a.notifId);

interface Stored {
  page: NotificationPage;
  body: NotificationPageBody;
}

/** Merges new notifications into a cached page, or creates a page for them. `fresh` must not be empty. */
export function mergePage(fresh: NotificationPageBody, cached?: Stored): Stored {
  const items = mergeItems(fresh.items, cached?.body.items);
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

/** Whether all new items are older than the shown ones. False if the same page was loaded twice. */
export function continues(shown: readonly NotifyMsg[], next: readonly NotifyMsg[]): boolean {
  const last = shown.at(-1);
  return !last || next.length === 0 || last.notifId > next[0].notifId;
}
