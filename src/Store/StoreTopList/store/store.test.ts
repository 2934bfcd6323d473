/*
 * Runs the thunks against a real store, with a simulated phone for storage and network. The cases
 * follow the order that the thunks expect: reload from storage, sync with the server, then load
 * further pages. They check the rows shown, the statuses and the parameters of the requests.
 */
import { requestsTo } from 'tests/screenTest';
import { fetchLoadMore, reloadMainData, syncMainData } from './actions';
import createTopListStore from './index';

const ID = { id: 'top' };
const KEY = 'store/toplist_top_0';
const PATH = '/store/toplist';

const ranks = (synckey: number, names: string[], child: object = {}) => ({
  synckey,
  data: [
    {
      id: 'top',
      dataType: 0,
      hasMore: true,
      albumList: names.map((name) => ({ album: { name } })),
      ...child,
    },
  ],
});

/**
 * Each test opens a store of its own, so no rows or pagings carry over.
 */
function open() {
  const { dispatch, getState } = createTopListStore();
  return {
    getState,
    reload: () => dispatch(reloadMainData(ID)),
    sync: () => dispatch(syncMainData(ID)),
    more: () => dispatch(fetchLoadMore(ID, 'top')),
    // The names are joined into one text, so albums "a" and "b" read as "ab", next to the list's
    // load-more status.
    shown: () => [
      getState()
        .data[0]?.albumList?.map((entry) => entry?.album?.name)
        .join(''),
      getState().data[0]?.loadMoreStatus,
    ],
  };
}

test.each([
  [7, 'a'],
  [8, 'b'],
])(
  'with synckey 7 stored, an answer with synckey %i leaves "%s" in the state and the storage',
  async (synckey, name) => {
    phone.storage.set(KEY, ranks(7, ['a']));
    // The server sends "b" in both cases. With synckey 7 it must be ignored, so "a" stays; with 8
    // it replaces "a" in the state and in the storage.
    phone.serve(PATH, () => ranks(synckey, ['b']));
    const store = open();
    await store.reload();
    await store.sync();
    // The 7 in the request comes from the stored answer, which shows that the sync used the
    // reloaded state.
    expect(requestsTo(PATH)).toEqual([
      { id: 'top', expand: 0, count: 20, maxIdx: 0, synckey: 7, needPeer: 1, version: 3 },
    ]);
    expect(store.shown()).toEqual([name, 'idle']);
    expect(phone.storage.get(KEY)).toEqual(ranks(synckey, [name]));
  },
);

// A classify answer counts as empty for this page, so the status is still "loading" when the
// request fails. With a ranking stored, the status is already "idle" and must stay so.
test.each([
  ['nothing', 'fail', null],
  ['a classify answer', 'fail', { listType: 3, albumList: [{}] }],
  ['a ranking', 'idle', ranks(7, ['a'])],
])('with %s stored, a failed request leaves the status "%s"', async (_name, status, stored) => {
  phone.storage.set(KEY, stored);
  phone.device({ network: 'none' });
  const store = open();
  await store.reload();
  await store.sync();
  expect(store.getState().mainLoadingStatus).toBe(status);
});

test('further pages load one at a time, again after a failure, and until an empty answer', async () => {
  phone.storage.set(KEY, ranks(7, ['a', 'b']));
  const store = open();
  await store.reload();
  phone.serve(PATH, () => Promise.reject(new Error('down')));
  // Not awaited, so that the next call meets a request that is still running.
  const failing = store.more();
  await expect(store.more()).rejects.toBe('loading');
  await failing;
  expect(store.shown()).toEqual(['ab', 'fail']);
  // This page holds one album but reports `listIdx` 40. The next request must start at 40, not at
  // 3, the number of albums shown.
  phone.serve(PATH, () => ranks(7, ['c'], { listIdx: 40 }));
  await store.more();
  phone.serve(PATH, () => ({ data: [] }));
  await store.more();
  expect(store.shown()).toEqual(['abc', 'noMore']);
  // The failed request and its repetition both start at 2, after "a" and "b". The call rejected
  // with "loading" sent nothing.
  expect(requestsTo(PATH).map(({ maxIdx, version }) => `${maxIdx}/${version}`)).toEqual([
    '2/2',
    '2/2',
    '40/2',
  ]);
});

test('a page requested for replaced rows is ignored, and the new rows can load more', async () => {
  phone.storage.set(KEY, ranks(7, ['a']));
  // Replaced at once by the promise's `resolve`, because the executor runs synchronously.
  let answerLate = (_page: object) => {};
  const late = new Promise((resolve) => {
    answerLate = resolve;
  });
  const store = open();
  await store.reload();
  // Requests with `maxIdx` 0 are syncs. Of the further pages, the one for the old rows (synckey 7)
  // stays open, while the one for the new rows (synckey 8) is answered with "y".
  phone.serve(PATH, ({ maxIdx, synckey }) =>
    maxIdx === 0 ? ranks(8, ['x']) : synckey === 7 ? late : ranks(8, ['y']),
  );
  const stale = store.more();
  // The sync replaces "a" with "x" while the old page is still pending. The following call must
  // not be rejected with "loading", as the new list has a status of its own.
  await store.sync();
  await store.more();
  // The old page arrives last. Its "b" must neither be appended nor change the status.
  answerLate(ranks(7, ['b']));
  await stale;
  expect(store.shown()).toEqual(['xy', 'idle']);
});

test('tracks are joined with their album, even if their author is missing', async () => {
  phone.serve(PATH, () => ({
    data: [{ id: 'top', dataType: 1, trackList: [{ track: { authorVid: 5 }, albumId: 'a' }] }],
    users: [{ vid: 6 }],
    albums: [{ albumId: 'a' }],
  }));
  const store = open();
  await store.sync();
  // `toEqual` ignores undefined properties, so the missing `userInfo` needs no entry here. User 6
  // does not match author 5, but the album is still joined.
  expect(store.getState().data[0].recommendTrackList).toEqual([
    {
      trackInfo: { authorVid: 5 },
      albumId: 'a',
      albumInfo: { albumId: 'a' },
      hints: '',
      utm: '',
      albumListenCount: 0,
    },
  ]);
});
