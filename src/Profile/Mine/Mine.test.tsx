/*
 * Tests the me tab as a whole: the real screen is rendered against a simulated phone with its own
 * storage, network, host calls and events. A test usually prepares stored records and answers,
 * calls open(), sends events or presses, and then checks the visible texts, the red points and the
 * recorded calls. Answers have to be in place before open(), because the first load starts on
 * mount. Calls made by that load are cleared where only later ones count.
 */
import EventBus from 'src/Common/EventBus';
import type { HostEvent } from 'src/Common/hostEvents';
import { expectError } from 'tests/expectError';
import { emit, fireEvent, holdRequests, pass, render, reports, screen } from 'tests/screenTest';
import { ComponentContainer as Mine } from './index';

const tab = (vid = 1001) => <Mine rnAppId={4} vid={vid} width={375} height={812} />;
/**
 * A test id such as ViewID_MineItem_Follow_RedPoint splits into four parts, and index 2 is the
 * card's name, here Follow.
 */
const points = () => screen.queryAllByTestId(/_RedPoint$/).map(({ props }) => props.testID.split('_')[2]);

async function open() {
  const view = await render(tab());
  await pass();
  return view;
}

test('ids are stored, and only albums that the host still has are shown and passed on', async () => {
  // Unmounting makes the second open() below a new start that has to read the storage.
  await (await open()).unmountAsync();
  // The user and the albums are stored as bare ids; their contents stay with the host.
  expect(phone.storage.get('NewMineInfo_1001')).toMatchObject({
    userInfo: 1001,
    albumListInfo: ['a58', 'a207'].map((id) => ({ albumInfo: id, albumInfoExtra: id })),
  });

  // One album disappears from the host and the network is off, so what is shown next can only come
  // from the stored ids.
  phone.entities.remove('albumInfoExtra', ['a58']);
  phone.device({ network: 'none' });
  phone.clearCalls();
  await open();
  screen.getByText('小城旧事');
  // toMatchObject also compares the length of arrays, so a leftover entry for a58 would fail here.
  expect(phone.calls('setMineInfo')).toMatchObject([
    {
      params: {
        mineInfo: { userInfo: { name: '林小满' }, albumListInfo: [{ albumInfo: { albumId: 'a207' } }] },
      },
    },
  ]);
});

test('if the storage cannot be read, the retry button is shown and nothing is requested', async () => {
  phone.answer('getItem', () => Promise.reject(new Error('broken')));
  await open();
  screen.getByText('加载失败 · 重试');
  // A failed read must not pass for an empty storage, which would lead to a request.
  expect(phone.calls('httpGet')).toEqual([]);
});

test('a stored record that crashes the tab is replaced by the next answer', async () => {
  expectError(/Objects are not valid as a React child/);
  // The nested plain object cannot be rendered by React, so the card's button throws.
  const broken = { userInfo: 1001, subscriptionInfo: { buttonText: [[{}]] } };
  phone.storage.set('NewMineInfo_1001', broken);
  // The answer is held back so that the error view can be seen first.
  const requests = holdRequests('/mine');
  await open();
  screen.getByText('系统出错，请重试');
  await requests[0].answer({ userInfo: { vid: 1001 } });
  // toEqual shows that the record was replaced and not merged: subscriptionInfo is gone.
  expect(phone.storage.get('NewMineInfo_1001')).toEqual({ userInfo: 1001 });
});

test('the tab refreshes when it is shown or the phone unlocked, and on events from other screens', async () => {
  await open();
  phone.clearCalls();
  await emit({ subevent: 'ExposedPage', rnAppId: 5, isExposed: true });
  await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed: false });
  await emit({ subevent: 'DidBecomeActive' });
  // Nothing has reacted so far: the first event names another app id, the second hides the tab,
  // and the third finds it hidden.
  expect(phone.calls()).toEqual([]);
  await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed: true });
  await emit({ subevent: 'DidBecomeActive' });
  await emit({ subevent: 'SyncMineInfo' });
  EventBus.emit('updateLikeListUnreadCount');
  EventBus.emit('updateAlbumInfoAfterSync');
  await pass();
  expect([phone.calls('httpGet').length, phone.calls('syncMemberInfo').length]).toEqual([5, 4]);
});

test('the answer to the later of two refreshes wins, in whichever order they arrive', async () => {
  await open();
  const requests = holdRequests('/mine');
  await emit({ subevent: 'SyncMineInfo' });
  await emit({ subevent: 'SyncMineInfo' });
  // The later request is answered first. The older answer with 7 then arrives last and must not
  // replace the 8.
  await requests[1].answer({ userInfo: { vid: 1001 }, totalFollowerCount: 8 });
  await requests[0].answer({ userInfo: { vid: 1001 }, totalFollowerCount: 7 });
  expect(screen.getByTestId('ViewID_MineItem_Follow')).toHaveTextContent('关注8 人关注我');
});

test('an answer for the previous viewer is neither shown nor stored', async () => {
  const requests = holdRequests('/mine');
  const view = await render(tab());
  // The same mounted tab gets another vid while the request for 1001 is still open.
  await view.rerenderAsync(tab(1002));
  await pass();
  await requests[1].answer({ userInfo: { vid: 1002, name: '陈砚秋' } });
  await requests[0].answer({ userInfo: { vid: 1001, name: '林小满' } });
  screen.getByText('陈砚秋');
  // Only the answer for 1002 was passed on, and nothing was written under the key of 1001.
  expect([phone.calls('setMineInfo').length, phone.storage.get('NewMineInfo_1001')]).toEqual([1, null]);
});

// The switch is not simply compared with '1': 'yes' hides the card too.
test.each([
  ['0', true],
  ['', true],
  ['1', false],
  ['yes', false],
])('with the switch %j the podcast card shows: %s', async (value, shows) => {
  phone.answer('getFeatures', () => ({ compliance_apply_podcast_disable: value }));
  await open();
  expect(screen.queryByTestId('ViewID_MineItem_Podcast') !== null).toBe(shows);
});

test('an application under review opens the creator’s home when the switch says so', async () => {
  // The podcast has a scheme of its own, but the switch takes precedence over it.
  const podcast = { name: '开通', scheme: 'orvia://applyPodcast', podcastRegStatus: 1 };
  phone.serve('/mine', () => ({ userInfo: { vid: 1001 }, podcast }));
  phone.answer('getFeatures', () => ({ podcast_profile_author_vid: '7' }));
  await open();
  screen.getByText('让世界听见你的声音');
  await fireEvent.press(screen.getByText('正在审核'));
  expect(phone.calls('navigateToURL')).toMatchObject([{ params: { url: 'orvia://myPodcast' } }]);
});

test('the red points from the host are shown on their cards', async () => {
  await open();
  await emit({
    subevent: 'MineRedPointToRN',
    follow: 0,
    timeWallet: 1,
    activityBundles: [{ activityId: 'playHistory' }],
  });
  expect(points()).toEqual(['timeWallet', 'playHistory']);
  // This event names neither the wallet nor an activity, and their points disappear: each event
  // replaces the whole set.
  await emit({ subevent: 'MineRedPointToRN', follow: 1 });
  expect(points()).toEqual(['Follow']);
});

test('the red point for trial cards is reported once, and a late read does not show it again after the tap', async () => {
  phone.device({ account: 'member' });
  await open();
  expect(points()).toEqual(['Member']);

  let finishRead: ((mark: null) => void) | undefined;
  // The read stays open until finishRead is called, which puts the tap between its start and its
  // end.
  phone.answer('getItem', () => new Promise((resolve) => (finishRead = resolve)));
  // The changed price gives a new member record, which starts another read of the mark.
  phone.answer('getMemberInfo', async (_, own) => ({ ...(await own()), subscriptionPrice: 1 }));
  await emit({ subevent: 'MemberInfoUpdateEvent' });
  await fireEvent.press(screen.getByText('续费'));
  // Without this check the test would also pass if no read had started before the tap.
  expect(finishRead).toBeDefined();
  finishRead?.(null);
  await pass();
  expect(points()).toEqual([]);
  expect(reports()).toMatchObject([{ scene: 'experience_card_red_dot', action: 'exposure' }]);
});

test.each<HostEvent>([{ subevent: 'ExposedPage', isExposed: true }, { subevent: 'DidBecomeActive' }])(
  'the number of days left decreases overnight without a new answer, at the event %j',
  async (event) => {
    const noon = (day: number) => new Date(2026, 0, day, 12).getTime();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(noon(10));
    phone.serve('/mine', () => ({ userInfo: { vid: 1001 } }));
    // The end is in seconds, at 13:00 on the 11th. At noon on the 10th that is 25 hours ahead and
    // shows 1 day; at noon on the 11th it is the same day.
    phone.answer('getMemberInfo', () => ({ isMember: true, localEndTime: noon(11) / 1000 + 3600 }));
    await open();
    screen.getByText(/剩余\s1\s天/);
    clock.mockReturnValue(noon(11));
    await emit({ ...event, rnAppId: 4 });
    await pass();
    clock.mockRestore();
    screen.getByText('今日到期');
  },
);
