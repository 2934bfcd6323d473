/*
 * Runs the store list's actions against a simulated host whose answers are set with phone.serve,
 * then checks the Redux state, the stored data and the requests sent. The helper open() plays one
 * visit: it creates a fresh store, loads what is stored and syncs. Calling it again in a test
 * therefore means closing and reopening the list with the same storage. Tests of forced syncs
 * advance the timers by hand, because such a sync lasts at least a second.
 */
import continueListenApi from 'src/Store/ContinueListen/api/api';
import { extractBatches } from 'src/Store/SectionList/batches';
import { albums, fail, requestsTo, waitFor } from 'tests/screenTest';
import * as actions from './actions';
import createStore from './index';

const PARENT = 'StoreSimpleList';
/**
 * Each letter of ids stands for one album, so "abcdefghijkl" gives 12.
 */
const batch = (id: string, ids: string) => ({
  id,
  param: `section=${id}`,
  displayType: 1,
  webType: 0,
  recommendAlbumList: albums(ids),
});
const welfare = {
  id: 'gift',
  displayType: 2,
  scheme: 'orvia://gift',
  maxCanRecvAlbumCount: 3,
  recvAlbumCount: 0,
};
const list = { synckey: 1, program: [batch('b', 'abcdefghijkl'), welfare] };

async function open() {
  const store = createStore();
  await store.dispatch(actions.reloadMainData(PARENT));
  const synced = await store.dispatch(actions.syncMainData(false, PARENT));
  // A function, so that it reads the state at the time of the call.
  const ids = () => store.getState().data.program?.map((section) => section?.id);
  return { ...store, synced, ids };
}

beforeEach(() => {
  phone.serve('/store/list', () => list);
  phone.serve('/recommend/explorelist', () => ({ recommendData: { recommendAlbumList: albums('mnopqr') } }));
});
afterEach(() => jest.restoreAllMocks());

test('a second visit shows the stored list, and requests it again only after 300 seconds', async () => {
  // A fixed clock makes the 300-second limit exact: 300,000 ms is still throttled, 301,000 is not.
  const now = jest.spyOn(Date, 'now').mockReturnValue(1e12);
  const first = await open();
  // The six albums served are appended to the batch's twelve, which gives 18, and the page index
  // moves from 0 to 1.
  await first.dispatch(actions.changeRecommend('b', 'section=b', 6, 375, PARENT));
  phone.serve('/newuserwelfare/stat', () => ({ recvAlbumCount: 1 }));
  await first.dispatch(actions.syncNewUserWelfare());
  expect(first.getState().recommends.b).toMatchObject({ currentPageIndex: 1, albumList: { length: 18 } });

  now.mockReturnValue(1e12 + 300_000);
  const second = await open();
  expect(second.synced).toEqual({ throttle: 1 });
  // The stored batch holds only the six albums fetched last, not all 18.
  expect(second.getState().recommends.b.albumList).toEqual(albums('mnopqr'));
  expect(second.getState().data.program?.[1]).toMatchObject({ maxCanRecvAlbumCount: 3, recvAlbumCount: 1 });

  // With the same synckey the sections stay, but the batch is reset to the list's own albums.
  now.mockReturnValue(1e12 + 301_000);
  const third = await open();
  expect(third.getState().recommends.b).toMatchObject({ currentPageIndex: 0, albumList: { length: 12 } });
  // The server's list still says 0, but its synckey is unchanged, so the stored count of 1
  // survives.
  expect(third.getState().data.program?.[1]?.recvAlbumCount).toBe(1);
  // Three visits lead to two requests: the first sends synckey 0, the second the 1 it received.
  expect(requestsTo('/store/list')).toEqual(
    [0, 1].map((synckey) => ({ synckey, utm_source: PARENT, albumCount: 24, trackCount: 10, version: 2 })),
  );
});

test('a list that was closed before its batches were stored has all its sections the next time', async () => {
  phone.serve('/store/list', () => ({ ...list, program: [...list.program, { displayType: 3 }] }));
  // The promise never settles, so the first sync stops here, before its batches are stored.
  phone.serve('/continue/listen', () => new Promise(() => {}));
  createStore().dispatch(actions.syncMainData(false, PARENT));
  // Without this wait the second visit could begin before the first had reached the point of
  // interruption.
  await waitFor(() => expect(requestsTo('/continue/listen')).toHaveLength(1));
  phone.serve('/continue/listen', () => ({}));
  const { getState } = await open();
  expect(getState().recommends.b.albumList).toHaveLength(12);
});

test('a batch contains the authors and albums of its tracks, and the list itself is not changed', () => {
  const track = { trackInfo: { authorVid: 7 }, albumId: 'x' };
  const program = [{ ...batch('t', ''), displayType: 0, recommendTrackList: [track] }];
  const data = { program, users: [{ vid: 7 }], albums: [{ albumId: 'x' }] };
  // A deep copy is needed, because a change made in place would show up in both sides of a
  // comparison with data itself.
  const before = structuredClone(data);
  expect(extractBatches(data, '').recommendTracks.t.recommendTrackList).toEqual([
    { ...track, userInfo: { vid: 7 }, albumInfo: { albumId: 'x' } },
  ]);
  expect(data).toEqual(before);
});

test('a forced sync takes at least a second; if it fails, it shows a message and the list stays', async () => {
  const { dispatch, getState, ids } = await open();
  phone.serve('/store/list', fail);
  const sync = dispatch(actions.syncMainData(true, PARENT));
  // The request fails at once, yet at 999 ms there must be no message; the next millisecond
  // completes the second.
  await jest.advanceTimersByTimeAsync(999);
  const early = phone.calls('showTips').length;
  await jest.advanceTimersByTimeAsync(1);
  await sync;
  expect([early, phone.calls('showTips')[0].params]).toEqual([0, { type: 'error', message: '加载失败' }]);
  expect([getState().mainLoadingStatus, ids()]).toEqual(['idle', ['b', 'gift']]);
});

test('a related section is inserted after the opened one, and replaces an older one with the same id', async () => {
  const { dispatch, getState, ids } = await open();
  const relate = (sectionId: string, albumIds: string) => {
    phone.serve('/recommend/explorelist', () => ({ recommendData: batch('like', albumIds) }));
    return dispatch(actions.syncNewRelationRecommend(sectionId, 'a1', '', '', 375, 3, PARENT));
  };
  await relate('gift', 'abcdefghijkl');
  // Moves "like" to page 1, so that the index of 0 below proves that the batch was replaced and
  // not merged.
  await dispatch(actions.changeRecommend('like', 'section=like', 6, 375, PARENT));
  // Moves "like" from behind "gift" to behind "b". The next two calls change nothing: "gone" is
  // not in the list, and the last answer has no albums.
  await relate('b', 'xy');
  await relate('gone', 'z');
  await relate('gift', '');
  expect(ids()).toEqual(['b', 'like', 'gift']);
  expect(getState().recommends.like).toMatchObject({ currentPageIndex: 0, albumList: albums('xy') });
  expect(requestsTo('/recommend/explorelist')[0]).toMatchObject({
    type: 'albumRelated',
    albumCount: 24,
    trackCount: 12,
  });
});

test('a related section that arrives during a sync of the same list is kept', async () => {
  const { dispatch, getState } = await open();
  phone.serve('/recommend/explorelist', () => ({ recommendData: batch('like', 'xy') }));
  const sync = dispatch(actions.syncMainData(true, PARENT));
  await jest.advanceTimersByTimeAsync(500);
  // Sent halfway through the sync, whose answer has the same synckey and must not remove the new
  // section.
  dispatch(actions.syncNewRelationRecommend('b', 'a1', '', '', 375, 3, PARENT));
  await jest.advanceTimersByTimeAsync(500);
  await sync;
  expect(getState().recommends.like?.albumList).toEqual(albums('xy'));
});

test('albums for a section that was removed in the meantime are ignored', async () => {
  const { dispatch, getState } = await open();
  // Not awaited, so that the list without "b" is in place before the albums arrive. They must not
  // bring back a batch for "b".
  const change = dispatch(actions.changeRecommend('b', 'section=b', 6, 375, PARENT));
  const gone = { data: { program: [welfare] }, recommends: {}, recommendTracks: {}, updateTime: 0 };
  dispatch(actions.replaceListData({ ...gone, liveItems: {}, continueListen: {}, appInfo: {} }));
  await change;
  expect(getState().recommends).toEqual({});
});

test('older albums fill up the "continue listening" row, and an unchanged answer keeps it', async () => {
  const previous = { synckey: 1, recommendAlbumList: albums('daefgh') };
  phone.serve('/continue/listen', () => ({ synckey: 2, recommendAlbumList: albums('abc') }));
  // The new albums a, b, c come first, then the old ones without the duplicate a: 3 + 5 = 8, which
  // is also the limit.
  const { data } = await continueListenApi.syncAndMerge(previous, 8);
  expect([data.recommendAlbumList, phone.storage.get('continueListen')]).toEqual([albums('abcdefgh'), data]);
  // The server answers with synckey 2 again, so the data passed in is returned as it was.
  expect(await continueListenApi.syncAndMerge(data, 8)).toEqual({ changed: false, data });
});
