/*
 * Checks the request modules against the simulated host `phone`: which storage keys they write,
 * which parameters they send and how a failure reaches the caller. The expected keys and
 * parameters are spelled out as literals, so a change to either in the modules fails here.
 */
import SearchApi from 'src/Core/Search/SearchApi';
import CommApi from './CommApi';
import userApi from './userApi';

// Keeps the output quiet and also records the calls, which the last test inspects.
beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

test('stored answers are read with the keys that all bundles share', async () => {
  await CommApi.saveAlbumList({ albumId: 'a1' }, 'a1');
  await CommApi.saveAlbumList({ albumId: 'a1', synckey: 2 }, 'a1', 'profile');
  await userApi.saveRecentUsers(5, 'share', [{ vid: 7 }]);
  expect(phone.storage.get('/common/album/list_a1_comm')).toEqual({ albumId: 'a1' });
  expect(phone.storage.get('/common/album/list_a1_profile')).toEqual({ albumId: 'a1', synckey: 2 });
  expect(phone.storage.get('/user/friend/invite/recent/share/5')).toEqual([{ vid: 7 }]);

  // Saved above without a list type, and found here under the explicit 'comm'.
  expect(await CommApi.loadAlbumList('a1', 'comm')).toEqual({ albumId: 'a1' });
  // With nothing stored, `CommApi` yields an empty object but `userApi.loadData` yields null, so
  // their callers need different checks.
  expect(await CommApi.loadAlbumInfo('a9')).toEqual({});
  expect(await userApi.loadData(9)).toBeNull();
});

// The first two rows pass a value that the module must override: `needListenCount` 0 becomes 1,
// and the given `utm_source` becomes 'search'.
test.each<[string, () => unknown, object]>([
  [
    '/album/list',
    () => CommApi.syncAlbumList({ albumId: 'a1', needListenCount: 0 }),
    { albumId: 'a1', needListenCount: 1 },
  ],
  [
    '/store/tssearch',
    () => SearchApi.sync({ keyword: '星海', utm_source: 'albumSelectList' }),
    { keyword: '星海', mixedSort: 1, version: 5, utm_source: 'search' },
  ],
  ['/user/friend', () => userApi.syncData(5), { userVid: 5, maxIdx: 0, type: 'invite', count: 50 }],
  [
    '/store/searchuser',
    () => userApi.searchUser('林', 20),
    { keyword: '林', lastSeq: 20, userType: 'RecordInvite', count: 20 },
  ],
])('parameters of %s', async (path, ask, params) => {
  phone.serve(path, () => ({}));
  await ask();
  expect(phone.calls('getCGI')).toEqual([{ method: 'getCGI', params: { path, params } }]);
});

test('a failed template request is logged and rejects', async () => {
  phone.serve('/album/info', () => {
    throw new Error('no network');
  });
  await expect(CommApi.templateGetAlbumInfo('a1')).rejects.toThrow('no network');
  expect(console.log).toHaveBeenCalledWith('templateGetAlbumInfo', new Error('no network'));
});
