/*
 * Exercises the profile page at three levels: `mountData` runs the data hook alone, `mountScreen`
 * renders the whole page, and `withSending` and `bannerStyleFor` are called directly. A typical
 * test prepares the answers of the global `phone`, mounts, acts as the user or the host would, and
 * then compares what is shown with the requests and host calls that were made. An answer has to be
 * registered before the request it is meant for. Request counts run from the start of a test and
 * include the load on mounting, unless `phone.clearCalls` resets them.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import {
  act,
  emit,
  expose,
  fail,
  fireEvent,
  holdBack,
  holdRequests,
  hostViews,
  links,
  mountScreen,
  pass,
  RN_APP_ID,
  renderHook,
  reports,
  requestsTo,
  screen,
  screenEvents,
  step,
  tap,
  tapAtOnce,
  touchablesOnAndroid,
} from 'tests/screenTest';
import type { AlbumUnionEntry } from '../api/records';
import { albumIdOf, withSending } from './hook/sections';
import { useProfileAllData } from './hook/useProfileAllData';
import { bannerStyleFor } from './hook/useProfileBannerStyle';
import { ComponentContainer } from './index';
import { LayoutType } from './utils';

/**
 * Shared by the stubs and the request counts, so both always refer to the same path.
 */
const UNION = '/review/albumunion';

// The spy on `ScrollView.prototype` would otherwise stay in place for the tests that follow.
afterEach(() => jest.restoreAllMocks());

/**
 * `more` is spread last and replaces whole fields: `{ author: { vid: 9 } }` turns the viewer's own
 * review into one by user 9. Without it, the author is 1001 and the album is a1.
 */
const review = (reviewId: string, reviewType: number, more: object = {}) => ({
  reviewId,
  review: {
    reviewId,
    reviewType,
    author: { vid: 1001 },
    albumInfo: { albumId: 'a1' },
    createTime: 1,
    ...more,
  },
});
/**
 * Used by two entries of one test, which therefore lead to the same player link.
 */
const trackInfo = { trackId: 't1008', title: '第八站' };

/**
 * Puts all the given reviews into the single album a1. The answer is the same for each request, so
 * a reload brings the same reviews back.
 */
function serveTimeline(...reviews: object[]) {
  const albumUnion = [{ albumInfo: { albumId: 'a1', name: '夜行车' }, reviews, albumUnionRank: 5 }];
  phone.serve(UNION, () => ({ albumUnion }));
}

/**
 * The viewer is fixed at 1001, so passing 1001 as `userVid` gives the viewer's own profile.
 * `scrollToTop` is a mock because there is no list here; its calls can be counted.
 */
async function mountData(userVid: number) {
  const scrollToTop = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NativeModelProvider templates={supportedTemplates} rnAppId={RN_APP_ID}>
      {children}
    </NativeModelProvider>
  );
  const { result, unmountAsync } = await renderHook(
    () => useProfileAllData(userVid, 1001, RN_APP_ID, scrollToTop),
    { wrapper },
  );
  // Lets the first load finish, so that callers start from a filled list.
  await pass();
  // A function rather than a value: it reads `result.current` again at each call and so sees the
  // latest render.
  const albumIds = () =>
    result.current.sectionListData
      .filter(({ type }) => type === LayoutType.AlbumUnionReviews)
      .flatMap(({ data }) => (data as AlbumUnionEntry[]).map(albumIdOf));
  return { result, albumIds, scrollToTop, unmountAsync };
}

// The first mount fills the storage, and the second has only that to show. Loading once more must
// replace the ten cards, not append to them. `hasFailed` is true while the status stays 'idle',
// which makes `ProfileListView` keep the list instead of the failure view.
test('loading again without a network shows each stored card once, and no text about an empty list', async () => {
  await (await mountData(1058)).unmountAsync();
  phone.device({ network: 'none' });
  const { result, albumIds } = await mountData(1058);
  await act(() => void result.current.loadData());
  await pass();
  expect(albumIds()).toHaveLength(10);
  expect(result.current).toMatchObject({
    emptyViewLoadingStatus: 'idle',
    albumUnionListIsEmpty: false,
    hasFailed: true,
  });
});

test('missing statistics are shown as dashes', async () => {
  await mountScreen(ComponentContainer, { userVid: '1058' });
  // Proves that the dashes counted below come from the missing statistics and are not part of the
  // normal page.
  expect(screen.queryByText('-')).toBeNull();
  await screen.unmountAsync();
  // Both sources have to go: the stored statistics here and the server's answer in the next line.
  // This happens after unmounting, so the first page cannot take part any more.
  phone.storage.set('/subscription/userInfo/extra/v4_1058', null);
  phone.serve('/profile/user', () => Promise.reject(new Error('timeout')));
  await mountScreen(ComponentContainer, { userVid: '1058' });
  expect(screen.getAllByText('-')).toHaveLength(3);
});

test('a further page is requested again after a new first page, and never repeats an album', async () => {
  const { result, albumIds } = await mountData(1058);
  // Holds every page but the first, which is asked for with `lastRank` '0'. The new first page can
  // thus arrive while a further page is still outstanding.
  const release = holdBack(UNION, ({ lastRank }) => lastRank !== '0');
  result.current.fetchLoadMore();
  result.current.fetchLoadMore();
  await act(() => void result.current.loadData());
  await pass();
  await release();
  // Two pages of ten albums, although a further page was asked for twice and the first page was
  // replaced in between.
  expect([albumIds().length, requestsTo(UNION).length]).toEqual([20, 4]);

  const [known] = albumIds();
  // `own()` yields the regular answer. Its first album gets the id of one that is already listed.
  phone.serve(UNION, async (_, own) => {
    const page = await own();
    page.albumUnion[0].albumInfo.albumId = known;
    return page;
  });
  result.current.fetchLoadMore();
  await pass();
  // 20 albums plus a page of 10, of which one is known: 20 + 10 - 1 = 29.
  expect(albumIds()).toHaveLength(29);
});

test('a like in a listed album, and a deletion that empties one, reload from the top', async () => {
  serveTimeline(review('r1', 7));
  const { albumIds, scrollToTop } = await mountData(1001);
  // Album a2 is not in the served timeline. The totals at the end leave room for just one reload
  // from these two likes.
  for (const albumId of ['a2', 'a1']) {
    await emit({
      subevent: 'NativeModelUpdate',
      type: 'trackInfoExtra',
      action: 'like',
      albumId,
      localId: [],
    });
  }
  await pass(1000);
  await act(() => phone.entities.remove('review', ['r1']));
  await pass();
  // Checked before the longer wait, because the stub still serves r1 when the list is loaded
  // again.
  expect(albumIds()).toEqual([]);
  await pass(1000);
  // Two jumps to the top, for the like and the deletion. The third request is the one made on
  // mounting.
  expect([scrollToTop.mock.calls.length, requestsTo(UNION).length]).toEqual([2, 3]);
});

test('a first review of an album appears once it has been sent, but not while the viewer reads further down', async () => {
  serveTimeline(review('r1', 7));
  await mountScreen(ComponentContainer, { userVid: '1001' });
  const cards = () => screen.getAllByTestId(/^ViewID_ProfileTimelineCard/);
  // The album id is the last part of a card's test id, after the final underscore.
  const albumIds = () => cards().map(({ props }) => props.testID.split('_').at(-1));
  const size = { width: 375, height: 2000 };
  // The event is fired on a card and handled by the `onScroll` of the list around it.
  const scroll = (y: number) =>
    fireEvent.scroll(cards()[0], {
      nativeEvent: { contentSize: size, layoutMeasurement: size, contentOffset: { x: 0, y } },
    });
  const scrollTo = jest.fn();
  // `ProfileListView` scrolls to the top through this responder, so the mock counts its jumps.
  jest.spyOn(ScrollView.prototype, 'getScrollResponder').mockReturnValue({ scrollTo } as never);
  const sending = {
    subevent: 'SendStateChange',
    type: 'review',
    _localId: '9',
    reviewType: 7,
    albumId: 'a2',
  } as const;
  // With state -1 the page jumps to the top once, but no card for a2 appears yet.
  await emit({ ...sending, state: -1 });
  await pass(1000);
  expect([albumIds(), scrollTo.mock.calls.length]).toEqual([['a1'], 1]);

  const reviews = [review('r2', 7)];
  // From here on, a reload would swap a1 for a2. Seeing a1 after the event therefore proves that
  // the list was left alone at offset 900.
  phone.serve(UNION, () => ({ albumUnion: [{ albumInfo: { albumId: 'a2' }, reviews, albumUnionRank: 6 }] }));
  await scroll(900);
  await emit({ ...sending, state: 0 });
  await pass(1000);
  expect(albumIds()).toEqual(['a1']);
  await scroll(0);
  await pass(1000);
  // The reload has waited for the return to the top. It makes no jump of its own, so the count is
  // still 1.
  expect([albumIds(), scrollTo.mock.calls.length]).toEqual([['a2'], 1]);
  // The same event again, now that a2 is listed. The total for the whole test must be three
  // requests.
  await emit({ ...sending, state: 0 });
  await pass(1000);
  expect(requestsTo(UNION)).toHaveLength(3);
});

test("the viewer's pending reviews come first, without missing, deleted or other users' reviews", () => {
  // The local id equals the review id, so the expected order can be read from one field.
  const sent = (_localId: string, more?: object) => ({ _localId, ...review(_localId, 3), ...more });
  const entries = [{ albumInfo: { albumId: 'a1' }, reviews: [sent('1')] }, { albumInfo: { albumId: 'a2' } }];
  const foreign = sent('5', review('5', 3, { author: { vid: 9 } }));
  const merged = withSending(
    entries,
    [null, sent('6', { isDel: 1 }), foreign, sent('3'), sent('2'), sent('1')],
    1001,
  );
  // Reviews 3 and 2 move in front in the order given. Review 1 is pending as well as listed and
  // appears once. The null, the deleted 6 and the foreign 5 are dropped.
  expect(merged[0].reviews?.map(({ _localId }) => _localId)).toEqual(['3', '2', '1']);
  // An album without pending reviews must remain the same object, not become an equal copy.
  expect(merged[1]).toBe(entries[1]);
});

test('the page loads once; after a failure it loads once more, and then waits for the retry', async () => {
  await mountScreen(ComponentContainer, { userVid: '1020' });
  expect([requestsTo('/profile/user').length, requestsTo(UNION).length]).toEqual([1, 1]);
  await screen.unmountAsync();
  // Makes the count below start at zero for the second user.
  phone.clearCalls();
  phone.device({ network: 'none' });
  await mountScreen(ComponentContainer, { userVid: '1041' });
  await pass(5000);
  // One request for the page and one because the failure view loads when it mounts. The five
  // seconds show that no further attempt follows by itself.
  expect(requestsTo('/profile/user')).toHaveLength(2);
  phone.device({ network: 'good' });
  const requests = holdRequests('/profile/user');
  await tapAtOnce([screen.getByText('加载失败 · 重试')]);
  // The retry's request is still unanswered at this point, so the loading indicator has to be
  // visible.
  expect(hostViews('OVActivityIndicator')).toHaveLength(1);
  await requests[0].answer(Promise.reject(new Error('timeout')));
  // Serves as the assertion: `getByText` throws if the text is not there.
  screen.getByText('加载失败 · 重试');
});

test.each([
  ['nothing', '*'],
  ['no entries', UNION],
])('a page on which %s could be loaded is complete when the viewer comes back', async (_, path) => {
  phone.serve(path, fail);
  await mountScreen(ComponentContainer, { userVid: '1020' });
  await expose();
  // Withdraws the failing answer, so that the regular data is served when the page is shown again.
  phone.serve(path, null);
  await expose(false);
  await expose();
  expect(screen.queryAllByTestId(/^ViewID_ProfileTimelineCard/).length).toBeGreaterThan(0);
});

// Coming back triggers another attempt at most; its failure must not replace a page that already
// shows the user.
test('a page without its timeline stays when the viewer comes back without a network', async () => {
  phone.serve(UNION, fail);
  await mountScreen(ComponentContainer, { userVid: '1020' });
  await expose();
  phone.device({ network: 'none' });
  await expose(false);
  await expose();
  expect(screen.queryByText('加载失败 · 重试')).toBeNull();
});

// `Footer` chooses the text by `hasPodcast`, so the two users cover both branches.
test.each([
  ['1041', '暂无动态'],
  ['1058', '暂无作品和动态'],
])('an empty timeline of %s reads "%s"', async (userVid, text) => {
  phone.serve(UNION, () => ({ albumUnion: [] }));
  await mountScreen(ComponentContainer, { userVid });
  expect(screen.getByText(text)).toBeTruthy();
});

test('the page says that an account is deregistered, even if the server returns no user', async () => {
  // Without a user record there is no list, so the text has to come from the footer that `Profile`
  // renders outside it.
  phone.serve('/profile/user', () => ({}));
  await mountScreen(ComponentContainer, { userVid: '1051' });
  expect(screen.getByText('用户已注销')).toBeTruthy();
});

test('the follow button flips at once, and back when the host fails', async () => {
  // Receives the promise's `reject` once the host is called, so it has an effect only after the
  // tap.
  let fail = (_: Error) => {};
  phone.answer('followFriends', () => new Promise((_, reject) => (fail = reject)));
  await mountScreen(ComponentContainer, { userVid: '1058' });
  await tapAtOnce([screen.getByText('关 注')]);
  // The host has not answered yet, which shows that the button does not wait for it.
  expect(screen.queryByText('关 注')).toBeNull();
  fail(new Error('down'));
  await pass();
  expect(screen.getByText('关 注')).toBeTruthy();
  expect(phone.calls('followFriends')[0].params).toEqual({ userVids: [1058], operType: 1 });
  expect(reports()).toMatchObject([
    { scene: 'userProfile', itemid: 'user_profile', action: 'follow', commFieldOne: '1058' },
  ]);
});

test('"取消关注" never follows, even if the user has been unfollowed elsewhere while the dialog was open', async () => {
  phone.answer('followFriends', () => true);
  const user = phone.entities.get('user', 1058) as object;
  await mountScreen(ComponentContainer, { userVid: '1058' });
  // The spread keeps the rest of the record, so only the follow state changes.
  await step(() => phone.entities.put('user', [{ ...user, vid: 1058, isFollow: 1 }]));
  await tap(/^(已|互相)关注$/);
  const { alertId, actions } = phone.calls('showAlert')[0].params;
  await step(() => phone.entities.put('user', [{ ...user, vid: 1058, isFollow: 0 }]));
  await emit({ subevent: 'AlertSelectionEvent', alertId, actionId: actions[1].actionId });
  // The choice in the dialog decides, not the state at that moment: `operType` is 2, whereas a
  // follow sends 1.
  expect(phone.calls('followFriends').map(({ params }) => params.operType)).toEqual([2]);
});

test('a follow is kept when an earlier request is answered', async () => {
  await mountScreen(ComponentContainer, { userVid: '1058' });
  await screen.unmountAsync();
  // The first mount has stored the user, so the button is there although this request is held.
  // Only requests made before the follow are held; their answer still carries the old state.
  const release = holdBack('/profile/user', () => phone.calls('followFriends').length === 0);
  await mountScreen(ComponentContainer, { userVid: '1058' });
  await tap('关 注');
  await release();
  expect(screen.queryByText('关 注')).toBeNull();
});

test("one's own profile offers changes, and has no buttons to follow or write", async () => {
  await mountScreen(ComponentContainer, { userVid: '1001' });
  expect(screen.queryByText(/^(关 注|私信)$/)).toBeNull();
  await tap('编辑');
  await tap('关注我的');
  // Several tap areas share this test id and the same handler, so the first one will do.
  await fireEvent.press(screen.getAllByTestId('ViewID_ProfileBackground')[0]);
  expect(links()).toEqual([
    'orvia://editProfile?vid=1001&ps=1',
    'orvia://followerList?userVid=1001&tab=follower&hideNavigationBar=true',
  ]);
  expect(phone.calls('previewImages')[0].params).toMatchObject({
    showOperableButton: true,
    reactTags: [100],
  });
});

test('the screen reader of Android finds nothing without a name over the picture', async () => {
  await mountScreen(ComponentContainer, { userVid: '1058' });
  // An empty string would be a touchable without a name, such as the tap areas over the picture if
  // they were accessible.
  expect(touchablesOnAndroid()).not.toContain('');
});

test('each kind of entry opens what it is about, and only what was written can be deleted', async () => {
  serveTimeline(
    review('r1', 7, { content: { rating: 60, text: ' 还行 ' } }),
    review('m1', 3, { trackInfo: { ...trackInfo, title: '' } }),
    review('z1', 5, { trackInfo }),
  );
  await mountScreen(ComponentContainer, { userVid: '1001' });
  // A string has to match the whole text, so '音频已删除' does not count as a delete button. Three
  // entries have two buttons: the like has none.
  expect([screen.getAllByText('删除').length, screen.getAllByTestId('ViewID_TimelineLine').length]).toEqual([
    2, 2,
  ]);
  await tap('认为一般');
  // This text stands in for the empty title of m1.
  await tap('音频已删除');
  await tap('点赞');
  const player = 'orvia://trackPlayer?albumId=a1&trackId=t1008&ps=1&alreadyAutoPlay=1';
  // The local id is matched as digits only. The other two links are equal because m1 and z1 share
  // their track.
  expect(links()).toEqual([
    expect.stringMatching(/reviewDetail\?reviewId=r1&localId=\d+&source=albumTimeline/),
    player,
    player,
  ]);
  expect(reports().map(({ action, type }) => `${action} ${type}`)).toEqual([
    'click review',
    'click_track comment',
    'click like',
  ]);

  phone.answer('deleteModel', () => {});
  // Index 1 is the second delete button, that of m1.
  await tap('删除', 1);
  await emit({
    subevent: 'AlertSelectionEvent',
    alertId: phone.calls('showAlert')[0].params.alertId,
    actionId: 'DELETE',
  });
  expect([phone.calls('deleteModel').length, screenEvents('ReviewDeleteNotify')]).toEqual([1, []]);
});

test('the banner follows the width', () => {
  // The widths lie at or near the limits of the ranges. NaN gets the same result as 1001, the
  // width beyond the last limit.
  const styles = [374, 428, 744, 1000, 1001, Number.NaN].map((width) =>
    Object.values(bannerStyleFor(width)).join(),
  );
  expect(styles).toEqual(['220,100', '280,112', '280,120', '300,160', '240,100', '240,100']);
});
