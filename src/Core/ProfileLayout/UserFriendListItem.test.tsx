/*
 * Tests a user row against a simulated phone: the calls that the row makes to the host are
 * recorded, and host events such as the choice in an alert are sent by hand. The tests cover
 * following and unfollowing, navigation, row height and telemetry. Since the button shows the
 * user's record, a test has to render the row again with a changed record to move it to the next
 * relation.
 */
import type { User } from 'src/Common/NativeModelManager/records';
import { expectError } from 'tests/expectError';
import { act, fireEvent, links, pass, render, screen } from 'tests/screenTest';
import { FollowUserProvider } from './hooks/useFollowUser';
import UserFriendListItem, { type UserFriendListItemProps } from './UserFriendListItem';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  phone.answer('followFriends', () => true);
});
afterEach(() => jest.restoreAllMocks());

/**
 * The provider's rnAppId 4 reappears in the alert and in the events of `answer`. Fields in `user`
 * override the default user 1015.
 */
const row = (user: User, props?: Partial<UserFriendListItemProps>) => (
  <FollowUserProvider rnAppId={4}>
    <UserFriendListItem user={{ vid: 1015, name: '林溪', ...user }} {...props} />
  </FollowUserProvider>
);
const follows = () => phone.calls('followFriends').map(({ params }) => params);
/**
 * Plays the viewer's choice in the alert. By default it confirms unfollowing user 1015, and
 * `choice` overrides single fields.
 */
const answer = (choice: object) =>
  act(() =>
    phone.emit({ subevent: 'AlertSelectionEvent', rnAppId: 4, actionId: 'UnFollow_1015', ...choice }),
  );

test('a tap follows at once, and asks for confirmation before unfollowing', async () => {
  const view = await render(row({}));
  await fireEvent.press(screen.getByText('关 注'));
  expect(follows()).toEqual([{ userVids: [1015], operType: 1 }]);
  // The button changes only when the user's record changes.
  screen.getByText('关 注');
  await view.rerenderAsync(row({ isFollow: 1 }));
  screen.getByText('已关注');
  await view.rerenderAsync(row({ isFollow: 1, isFollowBy: 1 }));
  // A tap soon after the previous one would be ignored as a double tap.
  await pass(350);
  await fireEvent.press(screen.getByText('互相关注'));
  expect(phone.calls('showAlert')).toMatchObject([
    {
      params: {
        rnAppId: 4,
        alertId: '4_UnFollow',
        actions: [{ actionId: 'cancel' }, { actionId: 'UnFollow_1015' }],
      },
    },
  ]);
  // Neither a cancelled alert nor a confirmation meant for another rnAppId may unfollow.
  await answer({ actionId: 'cancel' });
  await answer({ rnAppId: 5 });
  expect(follows()).toHaveLength(1);
  await answer({});
  expect(follows().slice(1)).toEqual([{ userVids: [1015], operType: 2 }]);
  await view.unmountAsync();
  // After unmounting, nobody listens for the choice any more, so the count stays at 2.
  await answer({});
  expect(follows()).toHaveLength(2);
});

test('a failed follow shows an error; a guest has to log in first', async () => {
  expectError(/offline/);
  phone.answer('followFriends', () => Promise.reject(new Error('offline')));
  await render(row({}));
  await fireEvent.press(screen.getByText('关 注'));
  // The confirmation alone starts the unfollowing, without a tap before it. Both directions
  // therefore fail here, each with its own message.
  await answer({});
  const messages = ['关注失败，请重试', '取关失败，请重试'];
  expect(phone.calls('showTips').map(({ params }) => params)).toEqual(
    messages.map((message) => ({ type: 'error', message })),
  );
  phone.device({ account: 'guest' });
  await fireEvent.press(screen.getByText('关 注'));
  // The two calls are the failed ones from above. The guest's tap adds none.
  expect(follows()).toHaveLength(2);
});

test('a tap opens the profile, or the link of a line that has its own', async () => {
  const texts = { recommendText: '《雾港来信》', recommendSubText: '来自好友' };
  // The viewer is the user in the row, so there is no button. Without a link of its own, the
  // second line belongs to the row and opens the profile, with ps=0 because of `isPs`.
  const view = await render(row(texts, { selfVid: 1015, isPs: false }));
  expect(screen.queryByText('关 注')).toBeNull();
  await fireEvent.press(screen.getByText('来自好友'));
  await view.rerenderAsync(row({ ...texts, recommendSubScheme: 'orvia://followerList' }));
  await fireEvent.press(screen.getByText('来自好友'));
  expect(links()).toEqual(['orvia://userProfile?userVid=1015&ps=0', 'orvia://followerList']);
});

// Two lines of text make the row 80 high instead of 72. A given height wins, except 0, which
// counts as not given.
test.each([
  [{ recommendText: '同好' }, undefined, 72],
  [{ recommendText: '同好', recommendSubText: '来自好友' }, undefined, 80],
  [{ recommendText: '同好', recommendSubText: '来自好友' }, 60, 60],
  [{}, 0, 72],
])('with %j and itemHeight %p the row is %p high', async (texts, itemHeight, height) => {
  await render(row(texts, { itemHeight }));
  expect(screen.getByTestId('ViewID_FollowUserListItem')).toHaveStyle({ height });
});

test('a row is reported once for each user that it shows, and on each tap', async () => {
  const logInfo = { baseInfo: { vid: 1001, appVersion: '5.2.0' }, logData: { itemid: 'list' } };
  const view = await render(row({}, { logInfo }));
  // A changed record and a new but equal `logInfo` object do not count as a new showing. Another
  // vid does.
  await view.rerenderAsync(row({ isFollow: 1 }, { logInfo: { ...logInfo } }));
  expect(phone.calls('osslog')).toHaveLength(1);
  await view.rerenderAsync(row({ vid: 1016 }, { logInfo }));
  expect(phone.calls('osslog')).toHaveLength(2);
  await fireEvent.press(screen.getByText('关 注'));
  await fireEvent.press(screen.getByText('林溪'));
  // Two showings, one tap on the button and one on the row make 4. The tap on the button does not
  // also count as a tap on the row.
  expect(phone.calls('osslog')).toHaveLength(4);
});

test('the second tap of a double tap neither undoes a quick follow nor is reported', async () => {
  const logInfo = { baseInfo: { vid: 1001, appVersion: '5.2.0' }, logData: { itemid: 'list' } };
  const view = await render(row({}, { logInfo }));
  await fireEvent.press(screen.getByText('关 注'));
  // The record changes between the two taps, so the second one lands on a button that would now
  // unfollow.
  await view.rerenderAsync(row({ isFollow: 1 }, { logInfo }));
  phone.clearCalls();
  await fireEvent.press(screen.getByText('已关注'));
  expect([phone.calls('showAlert'), phone.calls('osslog')]).toEqual([[], []]);
});
