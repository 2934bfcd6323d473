import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import SearchApi from 'src/Core/Search/SearchApi';
import CommApi from './CommApi';
import userApi from './userApi';

const stored = new Map<string, unknown>();
let getCGI: jest.SpyInstance;

beforeEach(() => {
  stored.clear();
  jest.spyOn(console, 'log').mockReturnValue();
  jest.spyOn(LKStorage, 'getObject').mockImplementation(async (key) => stored.get(key) as never);
  jest.spyOn(LKStorage, 'setObject').mockImplementation(async (key, value) => {
    stored.set(key, value);
    return true;
  });
  getCGI = jest.spyOn(BridgeManager, 'getCGI').mockResolvedValue({});
});
afterEach(() => jest.restoreAllMocks());

test('stored answers come back under the keys that all bundles share', async () => {
  const album = { albumId: 'a1' };
  await CommApi.saveAlbumList(album, 'a1');
  await CommApi.saveAlbumList({}, 'a1', 'profile');
  await userApi.saveRecentUsers(5, 'share', []);
  expect([...stored.keys()]).toEqual([
    '/common/album/list_a1_comm',
    '/common/album/list_a1_profile',
    '/user/friend/invite/recent/share/5',
  ]);
  expect(await CommApi.loadAlbumList('a1', 'comm')).toBe(album);
  expect(await CommApi.loadAlbumInfo('a9')).toEqual({});
  expect(await userApi.loadData(9)).toBeUndefined();
});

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
])('what %s is asked with', async (path, ask, params) => {
  await ask();
  expect(getCGI).toHaveBeenCalledWith(path, params);
});

test('a failed template request is logged and passed on', async () => {
  const failure = new Error('no network');
  jest.spyOn(BridgeManager, 'templateGet').mockRejectedValue(failure);
  await expect(CommApi.templateGetAlbumInfo('a1')).rejects.toBe(failure);
  expect(console.log).toHaveBeenCalledWith('templateGetAlbumInfo', failure);
});
