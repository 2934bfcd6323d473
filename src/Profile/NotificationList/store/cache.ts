// Stores the notifications on the phone: an index of pages, the body of each page, the sync record and the
// read mark.
//
// All lists share this cache. Operations read and write several keys, so the exported ones run one after
// another. Never wait for the server inside `runExclusive`, because all other operations would have to wait
// too.

import { watchAccount } from 'src/Common/hostCall';
import LKStorage from 'src/Common/LKStorage';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DeletionMark, NotificationChanges } from '../api';
import {
  type ListData,
  mapKvListToUi,
  type NotificationPage,
  type NotificationPageBody,
  type NotificationSyncInfo,
  type NotifyMsg,
} from '../domain/model';
import {
  mergeItems,
  mergePage,
  oldestId,
  pageContaining,
  pagesBelow,
  pageToMergeInto,
} from '../domain/pages';
import { logError, logInfo } from '../log';

const INDEX_KEY = 'RN_NotificationList_Index';
const INFO_KEY = 'RN_NotificationList_Info';
const READ_MARK_KEY = 'RN_NotificationList_ReadHistory';
const bodyKey = ({ id }: NotificationPage) => `${INDEX_KEY}-${id}`;

type Pages = readonly NotificationPage[];

let queue: Promise<unknown> = Promise.resolve();
/** Returns true until another account logs in after the running operation was requested. */
let isSameAccount = watchAccount();

/**
 * Operations get the storage from here. This throws if another account has logged in, because an operation that
 * ignores a failure would otherwise go on in the next account's storage.
 */
function storage() {
  if (!isSameAccount()) {
    throw new Error('Another account has logged in since the operation was requested.');
  }
  return LKStorage;
}

function runExclusive<Result>(operation: () => Promise<Result>): Promise<Result> {
  const isRequestersAccount = watchAccount();
  const result = queue.then(() => {
    isSameAccount = isRequestersAccount;
    return operation();
  });
  queue = result.catch(() => {});
  return result;
}

/**
 * Resolves with undefined if there is no valid index. An index in another format must not break the list for
 * good.
 */
async function readStoredIndex(): Promise<Pages | undefined> {
  const pages = (await storage().getAnswer<{ pages?: Pages }>(INDEX_KEY))?.pages;
  const isIndex = Array.isArray(pages) && pages.every((page) => typeof page?.maxNotifyId === 'number');
  return isIndex ? pages : undefined;
}

const readIndex = async (): Promise<Pages> => (await readStoredIndex()) ?? [];

const writeIndex = (pages: Pages) => storage().setObject(INDEX_KEY, { pages });

async function readBody(page: NotificationPage): Promise<NotificationPageBody> {
  const stored = await storage().getAnswer<Partial<NotificationPageBody>>(bodyKey(page));
  const items = withoutNulls(stored?.items);
  if (items.length !== page.count) {
    logInfo('[actions] page index corrupted id:', page.id, 'expected:', page.count, 'actual:', items.length);
  }
  if (!Array.isArray(stored?.items)) {
    // Without an index, the next sync requests all notifications again.
    await storage().removeObject(INDEX_KEY);
  }
  return { items, users: withoutNulls(stored?.users) };
}

async function readInfo(): Promise<NotificationSyncInfo> {
  const stored = await storage()
    .getObject<Partial<NotificationSyncInfo>>(INFO_KEY)
    .catch(() => null);
  // Lost pages are only sent again if the server is asked without a `synckey`.
  const hasPages = Boolean(await readStoredIndex());
  return { synckey: (hasPages && stored?.synckey) || 0, ackNotifyId: stored?.ackNotifyId ?? 0 };
}

const readMark = async () => Number(await LKStorage.getObject(READ_MARK_KEY).catch(() => 0)) || 0;

/** Deletes a notification, and resolves with the new index. The caller has to store the index. */
async function deleteFromCache(pages: Pages, id: number): Promise<Pages> {
  const page = pageContaining(pages, id);
  if (!page) {
    return pages;
  }
  const body = await readBody(page);
  const items = body.items.filter(({ notifId }) => notifId !== id);
  if (items.length === body.items.length) {
    return pages;
  }
  if (items.length === 0) {
    logInfo('[actions] clear page ', page.id);
    await storage().removeObject(bodyKey(page));
    return pages.filter((other) => other !== page);
  }
  await storage().setObject(bodyKey(page), { ...body, items });
  return pages.map((other) => (other === page ? { ...page, count: items.length } : other));
}

async function markDeletedInCache(pages: Pages, { id, delTips }: DeletionMark): Promise<void> {
  const page = pageContaining(pages, id);
  const body = page && (await readBody(page));
  if (page && body?.items.some(({ notifId }) => notifId === id)) {
    const items = body.items.map((item) => (item.notifId === id ? { ...item, isDel: true, delTips } : item));
    await storage().setObject(bodyKey(page), { ...body, items });
  }
}

async function deleteAll(index: Pages, ids: readonly number[]): Promise<Pages> {
  let pages = index;
  try {
    for (const id of ids) {
      pages = await deleteFromCache(pages, id);
    }
    if (pages !== index) {
      await writeIndex(pages);
    }
  } catch (error) {
    logInfo('[actions] deletions of the server failed', error);
  }
  return pages;
}

/** Adds notifications, and resolves with the new index. The caller has to store the index. */
async function addToCache(pages: Pages, { items, users }: NotificationPageBody): Promise<Pages> {
  if (items.length === 0) {
    return pages;
  }
  // An old notification that is sent again stays on its page. If the id ranges of two pages overlapped, the
  // older page would never be loaded.
  const [front, ...below] = pages;
  const isBelow = ({ notifId }: NotifyMsg) => below.length > 0 && notifId <= below[0].maxNotifyId;
  const olderPages = await addToCache(below, { items: items.filter(isBelow), users });
  const fresh = items.filter((item) => !isBelow(item));
  if (fresh.length === 0) {
    return [front, ...olderPages];
  }

  const target = pageToMergeInto(front, fresh);
  const oldest = oldestId(fresh);
  if (target && oldest <= target.maxNotifyId) {
    logError(
      '[actions] minimum id of new items:',
      oldest,
      'maximum id of the front page:',
      target.maxNotifyId,
    );
  }
  const cached = target && { page: target, body: await readBody(target) };
  const { page, body } = mergePage({ items: fresh, users }, cached);
  await storage().setObject(bodyKey(page), body);
  return front && !target ? [page, front, ...olderPages] : [page, ...olderPages];
}

export const loadSyncInfo = (): Promise<NotificationSyncInfo> => runExclusive(readInfo);

/** Loads whole pages of notifications older than `bound`. */
export const loadPagesBelow = (bound = Number.POSITIVE_INFINITY): Promise<ListData> =>
  runExclusive(async () => {
    const { selected, hasMore } = pagesBelow(await readIndex(), bound);
    if (selected.length === 0) {
      return { items: [], hasMore };
    }
    const [mark, bodies] = await Promise.all([readMark(), Promise.all(selected.map(readBody))]);
    return { items: bodies.flatMap((body) => mapKvListToUi(body)(mark).items), hasMore };
  });

/**
 * Stores the server's changes. Resolves with false and stores nothing if the cached pages have been lost
 * since `synckey` was read.
 */
export const applyChanges = (changes: NotificationChanges, synckey: number): Promise<boolean> =>
  runExclusive(async () => {
    const info = await readInfo();
    if (synckey !== 0 && info.synckey === 0) {
      return false;
    }
    let pages = await deleteAll(await readIndex(), changes.delNotifyIds);
    // The first answer is stored even if it is empty. Otherwise the next visit would request all
    // notifications again.
    if (synckey === 0 || changes.notifyMsgs.length > 0) {
      pages = await addToCache(pages, { items: changes.notifyMsgs, users: changes.users });
      await writeIndex(pages);
    }
    for (const mark of changes.markDelNotifyIds) {
      await markDeletedInCache(pages, mark).catch((error) => logInfo('[actions] mark failed', error));
    }
    await storage().setObject(INFO_KEY, { ...info, synckey: changes.synckey || info.synckey });
    return true;
  });

/** Returns the shown list with the server's changes, for when the phone cannot store them. */
export async function withUnstoredChanges(shown: ListData, changes: NotificationChanges): Promise<ListData> {
  const { notifyMsgs, users, delNotifyIds, markDelNotifyIds } = changes;
  const items = mergeItems(notifyMsgs, shown.items)
    .filter(({ notifId }) => !delNotifyIds.includes(notifId))
    .map((item) => {
      const mark = markDelNotifyIds.find(({ id }) => id === item.notifId);
      return mark ? { ...item, isDel: true, delTips: mark.delTips } : item;
    });
  const senders = [...users, ...shown.items.flatMap(({ replier }) => replier ?? [])];
  return { ...mapKvListToUi({ items, users: senders })(await readMark()), hasMore: shown.hasMore };
}

export const removeNotification = (id: number): Promise<unknown> =>
  runExclusive(async () => {
    const pages = await readIndex();
    const remaining = await deleteFromCache(pages, id);
    // If pages have been lost, an empty index would keep them from being sent again.
    if (remaining !== pages) {
      await writeIndex(remaining);
    }
  });

export const saveAckNotifyId = (id: number): Promise<unknown> =>
  runExclusive(async () => {
    const info = await readInfo();
    return storage().setObject(INFO_KEY, { ...info, ackNotifyId: Math.max(id, info.ackNotifyId) });
  });

export function saveReadHistory(notifId: number): void {
  LKStorage.setObject(READ_MARK_KEY, notifId);
}
