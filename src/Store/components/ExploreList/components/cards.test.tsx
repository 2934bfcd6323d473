/*
 * Exercises the feed through its rendered cards and, in one case, through the `useExploreList`
 * hook. Each test serves answers for the requests, taps or exposes cards, and then checks the
 * visible texts, opened links, requests or reports. `open` prepares and renders the feed, and
 * small readers such as `titles` and `names` turn the screen into comparable values.
 */
import { useScreen } from 'src/Store/common/useScreen';
import {
  act,
  album,
  albums,
  emit,
  expose,
  hostProps,
  hostViews,
  links,
  pass,
  render,
  renderHook,
  reports,
  requestsTo,
  screen,
  tap,
  waitFor,
} from 'tests/screenTest';
import { useExploreList } from '../hooks/useExploreList';
import type { ExploreItem } from '../interface';
import ExploreListView from './ExploreListView';

function Feed() {
  return <ExploreListView screen={useScreen(hostProps)} />;
}

/**
 * First pages and related cards share one path and differ in `from`. By default a related request
 * is answered with an empty object, so tests that do not care about it get no extra cards.
 */
async function open(itemList: ExploreItem[], related: (params: { itemId: string }) => unknown = () => ({})) {
  phone.serve('/explore', (params) => (params.from === 'related' ? related(params) : { itemList }));
  await render(<Feed />);
  await pass();
}

/**
 * Each id gives a distinct title and album name, so either touch area can be tapped by its text.
 * The link is the same for all tracks.
 */
const track = (itemId: string): ExploreItem => ({
  itemId,
  UIType: 1,
  itemScheme: 'orvia://audioPlayer?albumId=A1&trackId=T9',
  utm: 'src=x',
  albumInfo: { albumId: `album ${itemId}`, name: `album ${itemId}` },
  trackInfo: { title: `track ${itemId}` },
});
const titles = () => screen.getAllByText(/^track /).map(({ props }) => props.children);

test('related cards are requested once and inserted after their card, even if another one was opened since', async () => {
  // Holds the resolver of each pending related request under the id it was sent with, so the test
  // decides when each answer arrives.
  const answers: Record<string, (answer: object) => void> = {};
  await open([track('a'), track('b')], ({ itemId }) => new Promise((resolve) => (answers[itemId] = resolve)));
  const show = () => emit({ subevent: 'ExposedPage', rnAppId: 7, isExposed: true });
  await tap('track a');
  // Coming back to the page triggers the related request. The second signal must not send another
  // one while the first is still pending.
  await show();
  await show();
  // Opening through the album name sends the album's id, which is why this answer is later found
  // under "album b". The answer for "a" arrives afterwards and must still be placed after "a".
  await tap('album b');
  await act(async () => answers.a({ itemList: [track('x')] }));
  await show();
  await act(async () => answers['album b']({ itemList: [track('y')] }));
  await tap('track a');
  await expose();
  expect(titles()).toEqual(['track a', 'track x', 'track b', 'track y']);
  // Opening "a" again and coming back adds no third request.
  expect(requestsTo('/explore').filter(({ from }) => from === 'related')).toHaveLength(2);
  expect(links().slice(0, 2)).toEqual([
    'orvia://audioPlayer?albumId=A1&trackId=T9&src=x',
    'orvia://audioPlayer?albumId=A1&trackId=&autoPlay=0&tab=&src=x',
  ]);

  // "y" is the last of four cards, so its zero-based position 3 is the expected `page`.
  await tap('track y');
  await pass();
  expect(reports('ov_explore_recommend').at(-1)).toMatchObject({
    itemid: 'y',
    page: 3,
    cardType: 'rt_click',
    patchVer: 1,
  });
});

test('if a new first page arrives before a further page, the further page is requested again', async () => {
  // The stored page lets the hook show "old" before the first request is answered, so `loadMore`
  // has a last item to continue from.
  phone.storage.set('/explore/list_1001', { itemList: [track('old')] });
  const answers: ((page: object) => void)[] = [];
  phone.serve('/explore', () => new Promise((resolve) => answers.push(resolve)));
  const { result } = await renderHook(() => useExploreList(1001, 375));
  await waitFor(() => expect(answers).toHaveLength(1));
  await act(async () => result.current.loadMore());
  await act(async () => answers[0]({ itemList: [track('a')] }));
  // The first answer continues the replaced list and has to be dropped. The second exists only if
  // the further page was requested again; otherwise calling it would throw and fail the test.
  await act(async () => [answers[1]({ itemList: [track('older')] }), answers[2]({ itemList: [track('b')] })]);
  await pass();
  expect(result.current.page?.itemList?.map((item) => item?.itemId)).toEqual(['a', 'b']);
});

test('cards without their album, track or room show no time and do not fail', async () => {
  await open([
    { itemId: 'a', UIType: 2 },
    { itemId: 'b', UIType: 3 },
    { itemId: 'c', UIType: 5 },
  ]);
  // `getByText` throws unless exactly one element matches. Without an author the title consists of
  // this text alone.
  screen.getByText('开麦录制中');
  screen.getByText('数据异常，无法显示');
  // "1970" would reveal a missing time formatted as zero, and "开始于" a start time shown without a
  // value.
  expect(screen.queryByText(/1970|开始于|undefined/)).toBeNull();
});

/**
 * Picks up texts of a single lowercase letter, so the album names in these tests must have that
 * form. It throws if there are none.
 */
const names = () =>
  screen
    .getAllByText(/^[a-z]$/)
    .map(({ props }) => props.children)
    .join('');

async function changeBatch(words = '换一批') {
  await tap(words);
  await pass(1000);
}

test('a short first page can change its batch, and after 20 batches the button opens the store list', async () => {
  phone.serve('/recommend/list', () => ({ albumList: albums('cdefghijklmn') }));
  await open([
    { itemId: 'like', UIType: 5, cardStyle: 1, itemScheme: 'orvia://more', albumList: albums('ab') },
  ]);
  const coverSize = () => hostViews((props) => props.coverData)[0].props.coverData.coverSize;
  // Two covers fill the first page and are larger than the three on the next. With three places
  // per page, "def" takes positions 3 to 5 of "abcdef", which is why "c" is passed over.
  expect([names(), coverSize()]).toEqual(['ab', 145.5]);
  await changeBatch();
  expect([names(), coverSize()]).toEqual(['def', 275 / 3]);
  await changeBatch();
  expect(names()).toBe('ghi');
  // Two changes came before and this loop adds 18, which leads to page 20, where the button opens
  // the store list.
  for (let page = 2; page < 20; page++) {
    await changeBatch();
  }
  await changeBatch('查看更多');
  expect(links()).toEqual([
    expect.stringContaining('orvia://commonPage?bundleName=store&moduleName=RNStoreSimpleList'),
  ]);
});

// Both "a" and "b" carry `recentUpdate`, but only "a" is subscribed, so one badge is expected. The
// benefit takes the third place next to "ab".
test('the benefit is a cell of the first page, until the viewer has received an album', async () => {
  const subscribed = { ...album('a'), albumInfoExtra: { isSubscribed: 1 }, recentUpdate: 1 };
  phone.answer('getSubscribeAlbumsUpdateStatus', () => ({}));
  await open([
    { itemId: 'gift', UIType: 4, hideInAlbumRec: 1, itemScheme: 'orvia://gift' },
    {
      itemId: 'like',
      UIType: 5,
      cardStyle: 1,
      albumList: [subscribed, { ...album('b'), recentUpdate: 1 }, ...albums('cdef')],
    },
  ]);
  expect([names(), screen.getAllByTestId('ViewID_ExploreUpdateBadge').length]).toEqual(['ab', 1]);
  await tap('新手福利');
  // Served only after the tap, so the benefit is still there to be opened. The next exposure finds
  // a received album, and "c" moves into the freed place.
  phone.serve('/newuserwelfare/stat', () => ({ recvAlbumCount: 1 }));
  await expose();
  expect([names(), links()]).toEqual(['abc', ['orvia://gift']]);
});
