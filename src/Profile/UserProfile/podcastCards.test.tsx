/*
 * Mounts the podcast cards and lists of the profile against a simulated phone and checks what they
 * show, request, store and open. A test first changes the phone's storage, server answers or
 * native methods, then mounts a screen and drives it with taps and host events. Several tests hold
 * an answer back and release it after a newer change, because the order of arrival is what they
 * are about. The last test calls the text helpers of the header directly, without a screen.
 */
import EventBus from 'src/Common/EventBus';
import { expectError } from 'tests/expectError';
import {
  act,
  emit,
  expose,
  holdBack,
  hostProps,
  links,
  mountScreen,
  parentView,
  pass,
  render,
  requestsTo,
  screen,
  screenEvents,
  tap,
  tips,
} from 'tests/screenTest';
import { componentContainer as OwnPodcasts } from './myPodcastDetailList';
import { ComponentContainer as FollowCard } from './PodcastFollowCard';
import { ComponentContainer as StatisticsCard } from './ProfileCard';
import { countCaptions, followHint, sexAndRegion } from './ProfileList/components/headerTexts';
import { componentContainer as UserPodcasts } from './ProfilePodcastDetailList';
import { ComponentContainer as SummaryCard } from './ProfilePodcastList';

/**
 * The host event for a page that is shown again, which makes the screens refresh.
 */
const exposed = { subevent: 'ExposedPage' as const, isExposed: true };
/**
 * Returns the texts that are not on the screen. Comparing with an empty list means that all are
 * visible, and a failure names the ones that are not.
 */
const missing = (texts: string[]) => texts.filter((text) => screen.queryAllByText(text).length === 0);

test("the statistics card shows the server's album at once if it has none yet, and opens the creator pages", async () => {
  await mountScreen(StatisticsCard, { albumId: 'a58', userInfo: { vid: '1001' }, userInfoExtra: { sex: 2 } });
  expect(missing(['她的音频号'])).toEqual([]);
  for (const text of ['收听次数', '订阅人数', '评论数', '睡前十分钟']) {
    await tap(text);
  }
  // One link for each tap, in the same order: the three statistics first, then the title, which
  // opens the player.
  expect(links()).toEqual([
    'orvia://podcastSummary?albumId=a58&tableIndex=0&showSinglePage=true',
    'orvia://podcastFansList?albumId=a58&authorVid=1001&hideNavigationBar=true',
    'orvia://commonPage?bundleName=myPodcast&moduleName=RNPodcastComment&albumId=a58&authorVid=1001&hideNavigationBar=true',
    'orvia://audioPlayer?ps=1&resourceType=0&albumId=a58',
  ]);
});

test('the statistics card shows an album that the host cannot store', async () => {
  // With no stored album, the title can only come from the server's answer, and the next line
  // makes storing that answer fail. The card must not depend on the save.
  phone.entities.remove('albumInfo', ['a58']);
  phone.answer('saveModels', () => Promise.reject(new Error('storage is full')));
  expectError(/saveModels failed/);
  await mountScreen(StatisticsCard, { albumId: 'a58' });
  expect(missing(['睡前十分钟'])).toEqual([]);
});

test('the statistics card of another album shows nothing of the previous one, even without a network', async () => {
  // The same component is rendered again with another id, so its state survives the change.
  // Mounting anew would not show whether something of the old album is left.
  const card = (albumId: string) => <StatisticsCard {...hostProps} albumId={albumId} />;
  const { rerenderAsync } = await render(card('a58'));
  // Waits until the first album is visible; otherwise its absence later would prove nothing.
  await screen.findByText('睡前十分钟');
  phone.device({ network: 'none' });
  // Neither the storage nor the network can deliver the second album, so anything shown for it
  // would come from the first.
  phone.entities.remove('albumInfo', ['a35']);
  await rerenderAsync(card('a35'));
  await pass();
  // Only the title is missing, which also proves that the retry text is visible.
  expect(missing(['睡前十分钟', '加载失败 · 重试'])).toEqual(['睡前十分钟']);
  // All four statistics fall back to a dash.
  expect(screen.getAllByText('-')).toHaveLength(4);
});

test("an answer without podcasts empties the viewer's own page, but not another user's page", async () => {
  await mountScreen(OwnPodcasts, { userVid: '1001' });
  expect(missing(['睡前十分钟'])).toEqual([]);
  await screen.unmountAsync();
  // From here on the server answers without podcasts, for both pages.
  phone.serve('/mine/podcastlist', () => ({}));
  await mountScreen(UserPodcasts, { userVid: '1001' });
  // Forces a second request, so the other user's page has to withstand two empty answers.
  await act(() => EventBus.emit('updateLikeListUnreadCount'));
  await pass();
  expect(missing(['林小满', '2张专辑'])).toEqual([]);
  // One request from the viewer's own page, then two from the other page: on mount and after the
  // event.
  expect(requestsTo('/mine/podcastlist').map(({ from }) => from)).toEqual(['owner', 'author', 'author']);
  await screen.unmountAsync();
  await mountScreen(OwnPodcasts, { userVid: '1001' });
  // The same empty answer does count on the viewer's own page and removes the podcast shown
  // before.
  expect(screen.queryByText('睡前十分钟')).toBeNull();
});

test('the single card shows a live room until the host reports an exit; a late stored summary is dropped', async () => {
  // The stored summary has two entries and the server's has one, so the two can be told apart on
  // the screen.
  phone.storage.set('/user/userProfilePodcastList/v4_1001', { albumListInfo: [{}, {}] });
  // Delays each read of the storage by 100 ms, so that the server answers first.
  phone.answer('getItem', (_, own) => new Promise((resolve) => setTimeout(() => resolve(own()), 100)));
  // Confirms the write without carrying it out. Otherwise the late read could return the server's
  // summary, and the test would pass without a stale record.
  phone.answer('setItem', () => true);
  phone.serve('/mine', () => ({ albumListInfo: [{ albumInfo: { albumId: 'a35', name: '慢火车' } }] }));
  await mountScreen(SummaryCard);
  await pass(100);
  expect(missing(['慢火车', '正在开麦'])).toEqual([]);
  await emit({ subevent: 'NativeModelUpdate', type: 'room', action: 'exit' });
  expect(missing(['开麦录节目'])).toEqual([]);
});

test('a refresh requests each room once, and a late answer does not bring back a closed room', async () => {
  const mine = (...ids: string[]) => ({ albumListInfo: ids.map((albumId) => ({ albumInfo: { albumId } })) });
  phone.serve('/mine', () => mine('a35'));
  await mountScreen(SummaryCard);
  // Room answers now wait until `releaseRoom` is called.
  const releaseRoom = holdBack('/room/album');
  await emit(exposed);
  // The exit comes while the room request is still open, so the answer released next describes a
  // room that has since closed.
  await emit({ subevent: 'NativeModelUpdate', type: 'room', action: 'exit' });
  await releaseRoom();
  expect(missing(['开麦录节目'])).toEqual([]);

  // Forgets the earlier calls, so that the final check counts only the last refresh.
  phone.clearCalls();
  // The third argument of `setTimeout` is handed to `resolve`. For 100 ms the card still has its
  // old record with a35, and then the answer brings a35 and a58.
  phone.serve('/mine', () => new Promise((resolve) => setTimeout(resolve, 100, mine('a35', 'a58'))));
  await emit(exposed);
  await pass(100);
  // a35 is in the old record as well as in the answer, but is requested once.
  expect(requestsTo('/room/album').map(({ albumId }) => albumId)).toEqual(['a35', 'a58']);
});

test('the follow card unfollows without a question, shows a failure, and updates its buttons', async () => {
  // Keeps the normal answer but replaces the extra record. 3599 seconds are 59.98 minutes; rounded
  // to 60 they must carry over into the hour and read 1时0分, not 0时60分.
  phone.serve('/profile/user', async (_, own) => ({
    ...(await own()),
    userInfoExtra: { totalListenSeconds: 3599 },
  }));
  phone.answer('followFriends', () => Promise.reject(new Error('down')));
  await mountScreen(FollowCard, { userVid: '1015', actions: [{ actionId: 1, nameText: '邀请' }] });
  expect(parentView(parentView(screen.getByText('收听时长')) as never)).toHaveTextContent('1时0分收听时长');
  await tap('互相关注');
  // The tap leads straight to the call. The id was passed to the screen as text but is sent as a
  // number.
  expect(phone.calls('followFriends')[0].params).toEqual({ userVids: [1015], operType: 2 });
  expect(tips()).toEqual(['取关失败，请重试']);

  const update = {
    subevent: 'UpdateProfilePanelActionEvent' as const,
    actions: [{ actionId: 2, nameText: '静音', disabled: true }],
  };
  // Addressed to another `rnAppId`, so the button 邀请 must still be there for the next tap.
  await emit({ ...update, rnAppId: 8 });
  await tap('邀请');
  await emit(update);
  // The new button is disabled, so this tap must not be reported.
  await tap('静音');
  await tap('关注TA的');
  // Only the tap on 邀请 reached the host, and the tap on 关注TA的 opened no link.
  expect([screenEvents('OnProfilePanelActionClick'), links()]).toEqual([[{ actionId: 1 }], []]);
});

test('the follow card without a user stays empty when the viewer comes back', async () => {
  await mountScreen(FollowCard);
  await expose();
  await expose();
  // The failure text is expected to be missing, and no request was sent, neither on mount nor for
  // the two returns.
  expect([missing(['加载失败 · 重试']), requestsTo('/profile/user')]).toEqual([['加载失败 · 重试'], []]);
});

test('an answer from before an unfollow undoes neither it nor the newer statistics on the follow card', async () => {
  // A function, because the stored record is compared at two moments.
  const stored = () => phone.storage.get('/subscription/userInfo/extra/v4_1015');
  // The first visit fills the storage, so the second one can show the user while its request is
  // held back.
  await mountScreen(FollowCard, { userVid: '1015' });
  await screen.unmountAsync();
  // Holds back only requests sent before the unfollow. Those sent after it are answered normally
  // and bring the newer statistics.
  const release = holdBack('/profile/user', () => phone.calls('followFriends').length === 0);
  await mountScreen(FollowCard, { userVid: '1015' });
  await tap('互相关注');
  // Taken before the old answer is released, so any later difference would be caused by that
  // answer.
  const newest = stored();
  await release();
  expect(stored()).toEqual(newest);
  expect(screen.queryByText('互相关注')).toBeNull();
});

// Each row holds the user, the extra record and three expected texts. Row two shows that mutual
// friends take precedence over 关注了你, row three that there is no hint for someone the viewer
// already follows, and row four that a missing extra record gives TA and an empty line.
test.each([
  [{ isFollowBy: 1 }, { sex: 2, region: '云南' }, '她关注了你', '女 · 云南', '关注她的'],
  [{ isFollowBy: 1 }, { sex: 2, mutualFiendCount: 3 }, '你有3个朋友关注他', '女', '关注她的'],
  [{ isFollowBy: 1, isFollow: 1 }, { region: '云南' }, '', '云南', '关注TA的'],
  [{ isFollowBy: 1 }, undefined, 'TA关注了你', '', '关注TA的'],
])('the header of %j with %j', (user, extra, ...texts) => {
  // The rest parameter `texts` collects the last three columns, so this array must keep their
  // order: hint, sex and region, caption.
  expect([followHint(user, extra), sexAndRegion(extra), countCaptions(user, extra, false).followers]).toEqual(
    texts,
  );
});
