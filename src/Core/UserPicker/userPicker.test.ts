/*
 * Tests the picker's hooks and the storing of picks against a simulated phone. Requests are held
 * back where their order matters, so that each test decides which answer arrives first.
 */
import { holdRequests, pass, renderHook, step } from 'tests/screenTest';
import { rememberPicks } from './recentPicks';
import { useFriends } from './useFriends';
import { useUserSearch } from './useUserSearch';

const found = (name: string, hasMore = false) => ({
  results: [{ userInfo: { name }, searchSeq: 7 }],
  hasMore,
});
const friends = (name: string, hasMore = false) => ({ friendList: [{ user: { name }, idx: 50 }], hasMore });
const names = ({ users }: { users: { name?: string }[] }) => users.map(({ name }) => name);

// Request 0 belongs to the first keyword, 1 to the second and 2 to its next page. Answer 0 arrives
// after answer 1 and must not replace it. The 7 is the `searchSeq` of the last found row.
test('answers of an earlier search are dropped, for first and further pages', async () => {
  const requests = holdRequests('/store/searchuser');
  const { result } = await renderHook(useUserSearch);
  await step(() => result.current.submit('一'));
  await step(() => result.current.submit('二'));
  await requests[1].answer(found('二', true));
  await requests[0].answer(found('一'));
  await step(result.current.loadMore);
  expect([names(result.current), requests[2].params.lastSeq]).toEqual([['二'], 7]);
  await step(() => result.current.onChangeText(''));
  await requests[2].answer(found('二的下一页'));
  expect(result.current).toMatchObject({ keyword: '', users: [], isLoadingMore: false });
});

// The array is not null, so it stays as a user without a name, while the row without `userInfo` is
// dropped: three rows give two users.
test('a list in the place of a found user leaves no empty place behind', async () => {
  phone.serve('/store/searchuser', () => ({ results: [{ userInfo: [null] }, {}, ...found('一').results] }));
  const { result } = await renderHook(useUserSearch);
  await step(() => result.current.submit('一'));
  expect(names(result.current)).toEqual([undefined, '一']);
});

// Request 1 continues the cached list, which answer 0 then replaces, so its answer must not be
// appended. Request 2 asks again for the new list. Its page has no successor, so the last
// `loadMore` sends nothing.
test('a further page of the cached friends is requested again when a new first page has replaced them', async () => {
  phone.storage.set('/user/friend/invite/1001', friends('旧', true));
  const requests = holdRequests('/user/friend');
  const { result } = await renderHook(() => useFriends(1001, 'share'));
  await pass();
  await step(result.current.loadMore);
  await requests[0].answer(friends('新', true));
  await requests[1].answer(friends('旧的下一页'));
  await requests[2].answer(friends('新的下一页'));
  await step(result.current.loadMore);
  expect([names(result.current), requests.length]).toEqual([['新', '新的下一页'], 3]);
});

// `rememberPicks` reads before it writes, so the failed read also prevents `setItem`.
test('if the storage cannot be read, the load fails without a request, and no picks are written', async () => {
  phone.answer('getItem', () => Promise.reject(new Error('no store')));
  const { result } = await renderHook(() => useFriends(1001, 'share'));
  await step(() => rememberPicks(1001, 'share', [{ vid: 1 }]));
  expect([result.current.status, phone.calls('getCGI'), phone.calls('setItem')]).toEqual(['fail', [], []]);
});

// After six picks the list is 6, 5, 4, 3, 2, as the 1 has been cut off. The second 4 then moves to
// the front instead of appearing twice.
test('picks in quick succession are all stored: at most five, the newest first, without duplicates', async () => {
  for (const vid of [1, 2, 3, 4, 5, 6, 4]) {
    rememberPicks(1001, 'watching', [{ vid }]);
  }
  await pass();
  expect(phone.storage.get('/user/friend/invite/recent/watching/1001')).toEqual(
    [4, 6, 5, 3, 2].map((vid) => ({ vid })),
  );
});
