/*
 * Runs the list's actions against a simulated phone and checks the shown list, the stored pages
 * and the requests sent. A test usually seeds the storage with `cache`, then calls `open`, which
 * sets the server's answer, creates a new store and loads and syncs it. The storage outlives the
 * store, so a second `open` in a test acts as a later visit to the same cache. Several tests
 * replace a storage method or the server's handler to bring about failures, lost pages or a change
 * of account in the middle of an operation.
 */
import { changeAccount } from 'src/Common/hostCall';
import LKStorage from 'src/Common/LKStorage';
import { expectError } from 'tests/expectError';
import type { NotifyMsg } from '../domain/model';
import { deleteNotifyById, loadMoreData, reloadAndSync, sendReadAck, syncMainData } from './actions';
import createNotificationStore from './index';

const INDEX = 'RN_NotificationList_Index';
const INFO = 'RN_NotificationList_Info';

/**
 * The fixed type 2 lets a test recognise a copy that was sent again, by giving it type 4.
 */
const notices = (...ids: number[]): NotifyMsg[] => ids.map((notifId) => ({ notifId, type: 2, vid: 7 }));
const downFrom = (newest: number, count: number) => Array.from({ length: count }, (_, i) => newest - i);

/** Fills the cache. Each list of ids becomes a page, newest first. */
function cache(...pages: number[][]): void {
  // A page is named after its smallest id, and its first id is taken as the largest, so each list
  // must be in descending order. `cache([9, 8], [3])` stores bodies under the suffixes 8 and 3.
  const index = pages.map((ids) => {
    const id = Math.min(...ids);
    phone.storage.set(`${INDEX}-${id}`, { items: notices(...ids), users: [] });
    return { id, minNotifyId: id, maxNotifyId: ids[0], count: ids.length };
  });
  phone.storage.set(INDEX, { pages: index });
  // The synckey equals the one in the default answer of `open`, so opening a seeded cache brings
  // no changes. It must not be 0, which would request all notifications again.
  phone.storage.set(INFO, { synckey: 1, ackNotifyId: 0 });
}

async function open(answer: object = { synckey: 1 }) {
  phone.serve('/notifications/list', () => answer);
  const store = createNotificationStore();
  await store.dispatch(reloadAndSync());
  // `ids` reads the state when it is called, so it also sees the effect of later actions.
  return { ...store, ids: () => store.getState().data.items.map(({ notifId }) => notifId) };
}

const pageCounts = () =>
  (phone.storage.get(INDEX) as { pages: { count: number }[] }).pages.map(({ count }) => count);
const posted = () => phone.calls('postCGI').map(({ params }) => params.params.notifIds);

afterEach(() => jest.restoreAllMocks());

test('the first sync creates one page, and shows it with senders and read state', async () => {
  phone.storage.set('RN_NotificationList_ReadHistory', 3);
  const notifyMsgs = [...notices(3, 9), { type: 2 }, { notifId: 5, isRead: 1 }];
  // The entry without an id is dropped, so the page counts 3. The read mark of 3 covers only id 3;
  // id 5 lies above it, but is read because of its own `isRead`. It has no `vid` and therefore no
  // sender.
  const store = await open({ synckey: 4, notifyMsgs, users: [{ vid: 7, name: '林溪' }] });
  expect(store.getState().data.items.map((item) => [item.notifId, item.hasRead, item.replier?.name])).toEqual(
    [
      [9, false, '林溪'],
      [5, true, undefined],
      [3, true, '林溪'],
    ],
  );
  expect(phone.storage.get(INDEX)).toEqual({ pages: [{ id: 3, minNotifyId: 3, maxNotifyId: 9, count: 3 }] });
  // Senders and read state are worked out on each load. Stored with the page, they would go stale
  // when the read mark moves.
  expect(JSON.stringify(phone.storage.get(`${INDEX}-3`))).not.toMatch(/replier|hasRead/);
});

test.each<[string, string, unknown]>([
  ['no index', INDEX, null],
  ['an index of another form', INDEX, { pages: { 5: {} } }],
  ['an index with broken pages', INDEX, { pages: [null] }],
  ['a page without notifications', `${INDEX}-5`, { items: 5 }],
])('a cache with %s is loaded again', async (_, key, broken) => {
  // The info record still holds synckey 1 in each case. The request must carry 0 nevertheless,
  // because the server would otherwise send only what is new since 1, and the lost pages would
  // stay missing. In the last case the index is valid at first, and reading the broken body
  // removes it.
  cache([9, 5]);
  phone.storage.set(key, broken);
  const store = await open({ synckey: 2, notifyMsgs: notices(9, 5) });
  expect(phone.calls('getCGI')[0].params.params).toEqual({ synckey: 0 });
  expect(store.ids()).toEqual([9, 5]);
});

test('all notifications are requested only once, even if there are none', async () => {
  // The empty answer still writes an index with no pages. That counts as a valid index, so the
  // second visit may use synckey 4.
  await open({ synckey: 4 });
  await open({ synckey: 4 });
  expect(phone.calls('getCGI').map(({ params }) => params.params.synckey)).toEqual([0, 4]);
});

test.each([{}, 'x', [null]])(
  'a first answer with the notifications %j counts as a failure',
  async (notifyMsgs) => {
    // Nothing of such an answer may be stored. If its synckey 4 and an empty index were kept, the
    // second visit would ask only for later changes.
    const store = await open({ synckey: 4, notifyMsgs });
    expect(store.getState().mainLoadingStatus).toBe('fail');
    await open({ synckey: 4, notifyMsgs: notices(9) });
    expect(phone.calls('getCGI').map(({ params }) => params.params.synckey)).toEqual([0, 0]);
  },
);

test('a phone with a full storage shows and deletes notifications all the same', async () => {
  cache([5, 3, 2]);
  // `cache` writes to the storage map directly, so only the writes of the actions fail. The answer
  // is then applied to the shown list alone: 9 is added, 2 removed and 3 marked.
  phone.answer('setItem', () => Promise.reject(new Error('full')));
  const markDelNotifyIds = [{ id: 3, delTips: '已删除' }];
  const store = await open({ synckey: 2, notifyMsgs: notices(9), delNotifyIds: [2], markDelNotifyIds });
  expect(store.getState()).toMatchObject({
    mainLoadingStatus: 'idle',
    data: { items: [{ notifId: 9 }, { notifId: 5 }, { notifId: 3, isDel: true }] },
  });
  await store.dispatch(deleteNotifyById(5));
  expect([store.ids(), posted()]).toEqual([[9, 3], ['5']]);
});

test('notifications that cannot be stored, because another account has logged in, are not shown', async () => {
  phone.answer('setItem', (_, own) => {
    // The account changes at the first write, which stores the page's body. The index write after
    // it gets no storage any more. Unlike a full storage, this failure must not lead to the answer
    // being shown, since it belongs to the previous account.
    changeAccount();
    return own();
  });
  expect((await open({ synckey: 2, notifyMsgs: notices(9) })).ids()).toEqual([]);
});

// A sync goes on if one of these storage calls fails.
test.each([1, 3, 7, 12])(
  'an account that logs in during storage call %i of a sync gets nothing',
  async (position) => {
    cache([5, 4, 3]);
    const store = await open();
    const changes = { notifyMsgs: notices(6), delNotifyIds: [4], markDelNotifyIds: [{ id: 3 }] };
    phone.serve('/notifications/list', () => ({ synckey: 2, ...changes }));
    // Reads and writes share one counter, so a position refers to the order of all storage calls
    // in the sync.
    let count = 0;
    for (const method of ['getItem', 'setItem']) {
      phone.answer(method, (_, own) => {
        count += 1;
        if (count === position) {
          changeAccount();
          // Clearing here leaves only the calls made after the change for the final check.
          phone.clearCalls();
        }
        return own();
      });
    }
    // The report of what was read still waits for the sync's first read when the account changes.
    await Promise.allSettled([store.dispatch(syncMainData()), position === 1 && sendReadAck(notices(5))]);
    // The counter stops at the position if no read or write followed, and the empty call list also
    // rules out requests for the new account.
    expect([count, phone.calls()]).toEqual([position, []]);
  },
);

test('pages lost before a delete or during a sync are requested again', async () => {
  cache([9, 5]);
  const store = await open();
  LKStorage.removeAnswersReadSince(0);
  // The index is already gone, so the delete must not write an empty one. The next sync would take
  // that for a complete cache, ask with synckey 1 and never get 5 back.
  await store.dispatch(deleteNotifyById(9));
  phone.serve('/notifications/list', ({ synckey }: { synckey: number }) => {
    LKStorage.removeAnswersReadSince(0);
    return { synckey: 2, notifyMsgs: synckey === 0 ? notices(6, 5) : notices(6) };
  });
  await store.dispatch(syncMainData());
  expect(store.ids()).toEqual([6, 5]);

  // This time the sync starts with synckey 1, and the pages vanish while the server answers.
  // Storing that answer would leave only 6, so it is refused and everything is requested with
  // synckey 0.
  cache([5]);
  await store.dispatch(reloadAndSync());
  expect(store.ids()).toEqual([6, 5]);
});

test.each([
  [200, [301], [201]],
  [201, [301], [1, 201]],
  [201, [301, 300], [202]],
])('a front page of %i and the new ids %j give pages of %j', async (size, ids, counts) => {
  if (ids.includes(300)) {
    expectError(/minimum id of new items/);
  }
  cache(downFrom(300, size));
  await open({ synckey: 2, notifyMsgs: notices(...ids) });
  expect(pageCounts()).toEqual(counts);
});

test('a notification that is sent again replaces its copy and keeps its position', async () => {
  expectError(/minimum id of new items/);
  cache([9, 5, 3]);
  // The single page ends at 9, so 5 is not above its maximum and the overlap is logged as an
  // error.
  const store = await open({ synckey: 2, notifyMsgs: [{ notifId: 5, type: 4 }] });
  expect(store.getState().data.items.map(({ notifId, type }) => `${notifId}:${type}`)).toEqual([
    '9:2',
    '5:4',
    '3:2',
  ]);
});

test('an old notification that is sent again replaces its copy on its own page, and hides no others', async () => {
  expectError(/minimum id of new items/);
  // The pages cover 45 to 26, 25 to 11 and 10 to 1. Of the sent ids, 46 joins the front page, 20
  // is at most 25 and goes to the second, and 3 is at most 10 and goes to the third. Only the
  // front page grows, from 20 to 21. If 3 were put on the front page, that page would reach down
  // to 3 and hide the pages below.
  cache(downFrom(45, 20), downFrom(25, 15), downFrom(10, 10));
  const store = await open({ synckey: 2, notifyMsgs: [46, 20, 3].map((notifId) => ({ notifId, type: 4 })) });
  await store.dispatch(loadMoreData());
  expect([store.ids(), pageCounts()]).toEqual([downFrom(46, 46), [21, 15, 10]]);
  const changed = store.getState().data.items.filter(({ type }) => type === 4);
  expect(changed.map(({ notifId }) => notifId)).toEqual([46, 20, 3]);
});

test('deletions and marks reach the cache, and the list only under a new synckey', async () => {
  cache([9, 8], [3]);
  // Deleting 3 empties its page, so the body and the index entry both go. No page contains 77, so
  // it is ignored. Synckey 1 is the one already stored, which is why the open list keeps 3
  // although the cache has lost it.
  const changes = { delNotifyIds: [3, 77], markDelNotifyIds: [{ id: 8, delTips: '没了' }] };
  expect((await open({ synckey: 1, ...changes })).ids()).toEqual([9, 8, 3]);
  expect([pageCounts(), phone.storage.get(`${INDEX}-3`)]).toEqual([[2], null]);
  expect((await open()).getState().data.items[1]).toMatchObject({ isDel: true, delTips: '没了' });
  expect((await open({ synckey: 2, delNotifyIds: [9, 8] })).ids()).toEqual([]);
});

test('pages are loaded whole, and each only once', async () => {
  cache(downFrom(45, 15), downFrom(30, 15), downFrom(15, 15));
  const store = await open();
  expect([store.ids().length, store.getState().data.hasMore]).toEqual([30, true]);
  // Both calls start while 16 is the oldest id shown. If each result were appended, 15 to 1 would
  // appear twice.
  await Promise.all([store.dispatch(loadMoreData()), store.dispatch(loadMoreData())]);
  expect([store.ids(), store.getState().data.hasMore]).toEqual([downFrom(45, 45), false]);
});

// The delete starts after this many ticks of the promise queue: before, during or after the sync's writes.
test.each([0, 15, 30, 45, 60, 80, 110, 150])(
  'a delete that starts %i ticks after a sync loses nothing',
  async (ticks) => {
    cache([5, 4]);
    const store = await open();
    phone.serve('/notifications/list', () => ({ synckey: 2, notifyMsgs: notices(6) }));
    const sync = store.dispatch(syncMainData());
    for (let tick = 0; tick < ticks; tick++) {
      // Each await lets the promise queue advance by one turn, which moves the delete to another
      // point within the sync.
      await null;
    }
    // The sync and the report both rewrite the info record, and the sync and the delete both
    // rewrite the page. If two of them overlapped, the later write would undo the other's, for
    // example by bringing back 4 or resetting `ackNotifyId` to 0.
    await Promise.all([sync, store.dispatch(deleteNotifyById(4)), sendReadAck(notices(5))]);
    expect(store.ids()).toEqual([6, 5]);
    // A new store shows what the cache holds, not just what the first list had in memory.
    expect((await open({ synckey: 2 })).ids()).toEqual([6, 5]);
    expect(phone.storage.get(INFO)).toEqual({ synckey: 2, ackNotifyId: 5 });
  },
);

test('only new notifications are reported as read, again and again until that has succeeded', async () => {
  expectError(/sendReadAck failed/);
  // Only ids above the stored 100 count as unreported, which leaves 105 and 103.
  phone.storage.set(INFO, { synckey: 1, ackNotifyId: 100 });
  const shown = notices(105, 103, 100, 98);
  phone.device({ network: 'none' });
  await sendReadAck(shown);
  phone.device({ network: 'good' });
  await sendReadAck(shown);
  await sendReadAck(shown);
  // Three reports give two posts: the one that failed without a network and its repetition. The
  // success is remembered, so the third has nothing to send.
  expect(posted()).toEqual(['105,103', '105,103']);
});

test('a failure is shown only where there is no list, and an unreadable cache is not synced', async () => {
  phone.device({ network: 'none' });
  expect((await open()).getState().mainLoadingStatus).toBe('fail');
  cache([5]);
  expect((await open()).getState().mainLoadingStatus).toBe('idle');
  expect(phone.calls('showTips').map(({ params }) => params.message)).toEqual([
    '拉取通知失败',
    '拉取通知失败',
  ]);

  phone.clearCalls();
  // A failing read is not the same as an empty cache. An empty one is requested anew with synckey
  // 0, but here no request may go out.
  phone.answer('getItem', () => Promise.reject(new Error('broken')));
  expect((await open()).getState().mainLoadingStatus).toBe('fail');
  expect(phone.calls('getCGI')).toEqual([]);
});
