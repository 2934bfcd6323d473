/*
 * Tests the store list from its hooks and page helpers up to the whole screen, embedded in another
 * one or as a channel. The phone object replaces the host: a test puts values into its storage,
 * sets the answers of the server and of host calls, and later reads which calls were made. This
 * has to happen before rendering, because the screens load when they mount. Afterwards pass lets
 * time go by, so that answers arrive before the checks.
 */
import { DOUBLE_TAP_TIME } from 'src/Core/hooks/useOneAtATime';
import { gradientColors } from 'src/Store/common/entranceColours';
import { useAutoRefresh } from 'src/Store/common/useAutoRefresh';
import { ComponentContainer as Channel } from 'src/Store/StoreLiteList';
import {
  act,
  album,
  albums,
  emit,
  fail,
  fireEvent,
  hostProps,
  links,
  pass,
  render,
  renderHook,
  reports,
  requestsTo,
  screen,
  tips,
  touchablesOnAndroid,
} from 'tests/screenTest';
import StoreList from '.';
import { dailyPagesOf, tagPagesOf } from './batchPages';
import StoreListBottomRoomEntrance from './components/StoreListBottomRoomEntrance';
import StoreListNewUserItem from './components/StoreListNewUserItem';
import { useExploreVersion } from './hooks/useExploreVersion';
import { usePageIndex } from './hooks/usePageIndex';
import { offersFreeAlbums } from './rowKinds';
import createStoreListStore from './store';
import { changeRecommend, syncMainData } from './store/actions';

const FEATURE = '/explore/rn/feature_1001';
const MARK = '/explore/rn/feature/maxVersion_1001';

// Each case gives the stored version, the stored mark of the highest supported version, the
// server's answer and the version shown. In the first case the mark is already 2, so the stored 0
// is shown although the server sends 2. In the second the mark is 1, so the server's 1 wins over
// the stored 0.
test.each([
  [
    'a usable stored version is kept until the next start',
    { exploreVersion: 0 },
    2,
    () => ({ exploreVersion: 2 }),
    0,
  ],
  [
    'a version stored by an older app waits for the server',
    { exploreVersion: 0 },
    1,
    () => ({ exploreVersion: 1 }),
    1,
  ],
  ['without a usable version a failure shows two columns', { exploreVersion: 1 }, 1, fail, 2],
  ['a feed that this app does not know shows the sections', null, 2, () => ({ exploreVersion: 9 }), 0],
])('%s', async (_, stored, maxSupportVersion, answer, expected) => {
  phone.storage.set(FEATURE, stored);
  phone.storage.set(MARK, { maxSupportVersion });
  phone.serve('/rn/feature', answer);
  const { result } = await renderHook(() => useExploreVersion(undefined, 1001));
  await pass();
  // The mark ends as 2 in each case, even after a failure.
  expect([result.current, phone.storage.get(MARK)]).toEqual([expected, { maxSupportVersion: 2 }]);
  // The answer is stored as it came, even the unknown 9 that is shown as 0; a failure leaves the
  // stored one.
  expect(phone.storage.get(FEATURE)).toEqual(answer === fail ? stored : answer());
});

test('a refresh needs a visible list, and changing back to the tab refreshes only after an hour', async () => {
  // The hook and the test share this object, so the test can make the last refresh older.
  const clock = { lastRefresh: Date.now() };
  const run = jest.fn(async () => {});
  const { result, rerenderAsync } = await renderHook(
    (hasList: boolean) =>
      useAutoRefresh({ rnAppId: 7, clock, hasList, isAtTop: () => true, scrollToTop() {}, run }),
    { initialProps: false },
  );
  const startsOn = async (preTabIndex: number) => {
    await emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex });
    const { isRefreshing, onRefresh } = result.current;
    // The refresh control does this.
    if (isRefreshing) {
      // Two calls for one refresh must start run once, which the count at the end confirms.
      await act(async () => [onRefresh(), onRefresh()]);
    }
    return isRefreshing;
  };
  expect(await startsOn(0)).toBe(false);
  await rerenderAsync(true);
  // Coming from tab 2 does not refresh yet, but tapping the tab that is already selected does.
  expect([await startsOn(2), await startsOn(0)]).toEqual([false, true]);
  clock.lastRefresh -= 3_600_001;
  // One millisecond over an hour is enough. The refresh renews the clock, so the next change of
  // tab starts none.
  expect([await startsOn(2), await startsOn(2), run.mock.calls.length]).toEqual([true, false, 2]);
});

test('daily pages are always full, tracks are grouped by tag, and a shorter list goes back to its first page', async () => {
  const names = (page: ReturnType<typeof albums>) => page.map(({ albumInfo }) => albumInfo.name).join('');
  // Pages take three albums in turn and wrap around: after abc comes d, filled up with a and b.
  // Four albums need four pages until the cycle closes, three albums only one.
  expect((dailyPagesOf(albums('abcd')) as ReturnType<typeof albums>[]).map(names)).toEqual([
    'abc',
    'dab',
    'cda',
    'bcd',
  ]);
  expect(dailyPagesOf(albums('abc'))).toHaveLength(1);
  const tracks = ['A', 'B', 'A', '', 'C'].map((title) => ({ trackInfoExtra: { title } }));
  // The track without a title belongs to no tag.
  expect(tagPagesOf(tracks).map((tag) => `${tag.name}${tag.tracks.length}`)).toEqual(['A2', 'B1', 'C1']);

  const { result, rerenderAsync } = await renderHook(usePageIndex, { initialProps: 4 });
  // Both steps happen before the next render and must still add up to 2.
  await act(async () => [result.current[1](), result.current[1]()]);
  expect(result.current[0]).toBe(2);
  // Index 2 does not exist in a list of two. Growing back to four shows that the index was really
  // reset, not just hidden.
  await rerenderAsync(2);
  await rerenderAsync(4);
  expect(result.current[0]).toBe(0);
});

// The offer needs fewer received albums than the maximum. An unknown number does not count as 0.
test.each([
  [3, 0, true],
  [3, 3, false],
  [3, 4, false],
  [3, undefined, false],
])(
  'with %s free albums and %s received the offer is shown: %s',
  (maxCanRecvAlbumCount, recvAlbumCount, shows) => {
    expect(offersFreeAlbums({ maxCanRecvAlbumCount, recvAlbumCount })).toBe(shows);
  },
);

test("a pill takes the server's light colours in the light theme only", () => {
  const entry = { id: 'podcast', lightBackground: ['#111', '#222'] };
  expect([gradientColors(entry, false), gradientColors(entry, true)]).toEqual([
    ['#111', '#222'],
    ['#4D76BF', '#765CC5'],
  ]);
});

// The listener's link is the scheme with ps=1 and the section's utm added. For the guest, the
// length 0 also stands for no click callback and no report.
test.each([
  ['listener', ['orvia://gift?ps=1&x=1']],
  ['guest', []],
] as const)('the welfare card, tapped by a %s', async (account, opened) => {
  phone.device({ account });
  const onClick = jest.fn();
  const section = { itemViewType: 1, id: 'gift', scheme: 'orvia://gift', utm: 'x=1' };
  await render(
    <StoreListNewUserItem
      {...{ section, onClick }}
      width={375}
      darkMode={false}
      logConfig={{ logBaseInfo: hostProps }}
    />,
  );
  await fireEvent.press(screen.getByText('翻一翻，试试你的手气'));
  await pass();
  expect([links(), onClick.mock.calls.length, reports('ov_common_recommend').length]).toEqual([
    opened,
    opened.length,
    opened.length,
  ]);
});

describe('embedded in another screen', () => {
  const grid = {
    id: 'g',
    name: '书',
    displayType: 1,
    webType: 1,
    style: 3,
    recommendAlbumList: [album('a')],
  };
  async function open(program: object[], props: object = {}) {
    phone.serve('/room/list', () => ({}));
    phone.serve('/store/list', () => ({ synckey: 1, program }));
    await render(<StoreList {...hostProps} parentPage="Search" {...props} />);
    await pass();
  }

  test('the search history is above the sections, and a tap on a keyword calls the parent', async () => {
    const onClickHistoryKeyword = jest.fn();
    await open([grid], { historyKeywords: ['雨'], onClickHistoryKeyword });
    const rows = screen.getAllByTestId(/^section /).map(({ props }) => props.testID);
    expect(rows).toEqual(['section history', 'section g']);
    await fireEvent.press(screen.getByText('雨'));
    expect(onClickHistoryKeyword.mock.calls[0][0]).toBe('雨');
    expect(requestsTo('/store/list')).toMatchObject([{ utm_source: 'Search', version: 2 }]);
  });

  test('a list without any section to show says that it is empty', async () => {
    // Differs from the grid above only in its style, which is enough to leave nothing to show.
    await open([{ ...grid, style: 1 }]);
    expect(screen.getByText('暂无内容')).toBeTruthy();
  });

  test('an empty batch does not replace the stored tracks', async () => {
    const recommendTrackList = ['a', 'b', 'c', 'd'].map((id) => ({
      ...album(id),
      trackInfo: { trackId: id, title: id },
      userInfo: { vid: 7 },
    }));
    phone.serve('/recommend/explorelist', () => ({ recommendData: { recommendTrackList: [] } }));
    await open([
      { id: 't', param: 'section=t', displayType: 0, webType: 0, buttonText: '换一批', recommendTrackList },
    ]);
    await fireEvent.press(screen.getByText('换一批'));
    await pass();
    // Proves that the tap did ask for a batch, so the unchanged storage is no accident.
    expect(requestsTo('/recommend/explorelist')).toHaveLength(1);
    expect(phone.storage.get('recommend/trackList_t')).toMatchObject({ recommendTrackList });
  });
});

test('a batch that arrives after a refresh does not change the page', async () => {
  const section = { id: 's', param: 'p=1', displayType: 1, webType: 0 };
  const program = [{ ...section, recommendAlbumList: albums('abcdefghijkl') }];
  phone.serve('/store/list', () => ({ synckey: 1, program }));
  // Takes the promise's resolver, so that the test decides when the batch arrives.
  let answer = (_: object) => {};
  const further = new Promise<object>((resolve) => {
    answer = resolve;
  });
  phone.serve('/recommend/explorelist', () => further);
  const { dispatch, getState } = createStoreListStore();
  const page = () => getState().recommends.s;
  await dispatch(syncMainData(false, undefined));
  const batch = dispatch(changeRecommend('s', 'p=1', 6, 375, undefined));
  // The page changes before the batch has arrived, because the list already has further albums.
  expect(page().currentPageIndex).toBe(1);
  await dispatch(syncMainData(false, undefined));
  answer({ recommendData: { recommendAlbumList: albums('xyz') } });
  await batch;
  // The late batch is still appended, 12 and 3 albums making 15, but the page stays the first one.
  expect([page().currentPageIndex, page().albumList.length]).toEqual([0, 15]);
});

test.each([
  ['an answer', () => ({ synckey: 1, program: [{ id: 's', param: 'p=1', displayType: 1, webType: 0 }] })],
  ['a failure', fail],
])('%s of a refresh is neither shown nor stored for the next account', async (_, answer) => {
  phone.serve('/store/list', answer);
  const { dispatch, getState } = createStoreListStore();
  // Not awaited, because the account has to change while the refresh is running.
  dispatch(syncMainData(true, undefined));
  // The refresh lasts a second, so that its spinner is visible.
  await pass(900);
  const before = getState();
  phone.device({ account: 'podcaster' });
  // From here on, only writes made after the change of account count.
  phone.clearCalls();
  await pass(100);
  expect([getState(), phone.calls('setItem'), tips()]).toEqual([before, [], []]);
});

test('the cover in the tip of a live room is no nameless button', async () => {
  await render(<StoreListBottomRoomEntrance vid={1001} rnAppId={7} darkMode={false} />);
  await pass();
  // Only the tip and its close button can be touched; the cover would be a third entry without a
  // label.
  expect(touchablesOnAndroid()).toEqual(['温迟正在录制节目：今晚聊聊失眠晚风电台 · 睡前慢慢听', '关闭']);
});

test('the rings of a live room need no frames of the script, which iOS would also run while the phone is locked', async () => {
  const frames = jest.spyOn(globalThis, 'requestAnimationFrame');
  await render(<StoreListBottomRoomEntrance vid={1001} rnAppId={7} darkMode={false} />);
  await pass(3000);
  // Shows that the rings are there, since a tip without them would need no frames either.
  expect(screen.getAllByTestId('ViewID_CoverRipple')).toHaveLength(2);
  expect(frames).not.toHaveBeenCalled();
});

describe('dismissed rooms', () => {
  const KEY = 'CanceledRoomList_1001';
  const open = async () => {
    await render(<StoreListBottomRoomEntrance vid={1001} rnAppId={7} darkMode={false} />);
    await pass();
  };
  const close = async () => {
    await fireEvent.press(screen.getByLabelText('关闭'));
    await pass();
  };

  test('are not overwritten if the stored ones could not be read', async () => {
    phone.storage.set(KEY, { earlier: 1 });
    phone.answer('getItem', fail);
    await open();
    await close();
    // Writing now would replace the unread rooms with live1 alone.
    expect(phone.storage.get(KEY)).toEqual({ earlier: 1 });
    phone.answer('getItem', null);
    // A second tap within this time would be ignored.
    await pass(DOUBLE_TAP_TIME);
    await close();
    // The write that failed to happen is made up for: live1 is stored together with live2.
    expect(phone.storage.get(KEY)).toEqual({ earlier: 1, live1: 1, live2: 1 });
  });

  test('a double tap dismisses one room, and not the next one as well', async () => {
    await open();
    await close();
    await close();
    expect(phone.storage.get(KEY)).toEqual({ live1: 1 });
  });

  test('are skipped like closed rooms, and an unchanged answer keeps the current list', async () => {
    phone.storage.set(KEY, { a: 1 });
    const roomlist = [
      { roomid: 'a' },
      { roomid: 'b', room_status: 5 },
      { roomid: 'd', room_status: 4, title: '夜谈' },
    ];
    // Room d comes last, so it appears only if a (dismissed), b (status 5) and c (not in roomlist)
    // are skipped.
    const roomrelated = [...'abcd'].map((roomid) => ({ roomid, related_type: 2, from_vid: 9 }));
    // A request with a synckey gets an answer without rooms, which must not empty the list.
    phone.serve('/room/list', ({ list_synckey }) =>
      list_synckey
        ? { is_update: 0 }
        : { list_synckey: 3, roomlist, roomrelated, users: [{ vid: 9, asAuthorName: '温' }] },
    );
    await open();
    await emit({ subevent: 'PageRefresh', type: 'other' });
    await emit({ subevent: 'PageRefresh', type: 'roomList' });
    screen.getByText('温邀请你一起录节目：夜谈');
    // The event of type "other" sends no request, so there are just two, the second with the
    // synckey 3 from the first answer.
    expect(requestsTo('/room/list').map(({ list_synckey }) => list_synckey)).toEqual([0, 3]);
    // In the meantime another store list has stored a dismissed room.
    phone.storage.set(KEY, { a: 1, x: 1 });
    await close();
    // Room x is kept, so the stored rooms are merged with the dismissed one and not replaced by an
    // older copy.
    expect(phone.storage.get(KEY)).toEqual({ a: 1, x: 1, d: 1 });
  });
});

// Only the podcast channel with user type 0 gets a button.
test.each([
  ['podcast', 0, 1],
  ['podcast', 1, 0],
  ['novel', 0, 0],
])('the channel %s shows a user of type %i %i buttons in the bar', async (id, type, count) => {
  phone.answer('getAppInfo', () => ({ user: { type } }));
  const program = [{ id: 'g', name: '书', displayType: 1, webType: 1, recommendAlbumList: [album('a')] }];
  phone.serve('/store/litelist', () => ({ synckey: 1, title: '频道', program }));
  await render(<Channel {...hostProps} id={id} />);
  await pass();
  expect(phone.calls('setNavigationProps')[0].params.title).toEqual({ text: '频道' });
  expect(phone.calls('setNativeProps')).toHaveLength(count);
  // The list arrives as program but is stored as categoryList.
  expect(phone.storage.get(`store/litelist/categorylist__${id}`)).toHaveProperty('categoryList');
});
