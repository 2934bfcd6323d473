/*
 * Tests the message centre and the notification list through the screen, with a simulated phone
 * that supplies host calls, server answers and storage. `open` sets the answers, renders the
 * centre and waits for the lists; the tests then press, scroll or emit host events and check what
 * was shown, called or stored. Answers must be set before the step that requests them. The phone
 * keeps its state within a test, so a second `open` continues with what the first one stored.
 */
import { Platform } from 'react-native';
import { changeAccount } from 'src/Common/hostCall';
import { act, emit, fireEvent, links, pass, render, screen, tips } from 'tests/screenTest';
import { ComponentContainer as NotificationList } from '../NotificationList';
import { buildItemScheme } from '../NotificationList/domain/model';
import { ComponentContainer as Centre } from './index';

/**
 * Uses the `rnAppId` that `open` renders with, as the host's answer to a dialog of this page
 * would.
 */
const answer = (alertId: string, actionId = 'delete') =>
  emit({ subevent: 'AlertSelectionEvent', rnAppId: 4, alertId, actionId });
/**
 * One text per request, such as `/notifications/delete 42`.
 */
const posts = () => phone.calls('postCGI').map(({ params }) => `${params.path} ${params.params.notifIds}`);
/**
 * `more` comes last and replaces whole fields: passing `content` with just a title gives a
 * notification without a link.
 */
const notice = (notifId: number, more: object = {}) => ({
  notifId,
  type: 2,
  content: { title: `通知${notifId}`, scheme: `orvia://x?id=${notifId}` },
  ...more,
});
const conversation = (vid: number, unreadCount = 0) => ({
  user: { vid, name: `听友${vid}` },
  msgs: [],
  unreadCount,
});

async function open(notifyMsgs: object[], chatLists: object[], props: object = {}) {
  phone.serve('/notifications/list', () => ({ synckey: 1, notifyMsgs }));
  phone.answer('getChatSessionList', () => ({ chatLists }));
  phone.answer('deleteChatList', () => true);
  const view = await render(<Centre rnAppId={4} vid={1001} width={375} height={812} {...props} />);
  await pass();
  return view;
}

beforeEach(() => {
  // The previous test's list stores its read mark when it unmounts.
  phone.reset();
  changeAccount();
});

// Both dialogs have the alert id `delete 42`, so the id alone cannot tell which of them was
// answered.
test('notification 42 and the conversation with user 42 are deleted only by their own dialogs', async () => {
  await open([notice(42), notice(41)], [conversation(42)]);
  // No dialog is open yet, so this answer must do nothing.
  await answer('delete 42');
  await fireEvent(screen.getByText('通知42'), 'longPress');
  await answer('delete 42', 'cancel');
  // The dialog was cancelled, so a later answer must not delete either.
  await answer('delete 42');
  // A new dialog replaces the one before.
  await fireEvent(screen.getByText('通知42'), 'longPress');
  // This dialog replaces the one for the notification, so the next answer belongs to the
  // conversation alone.
  await fireEvent(screen.getByText('听友42'), 'longPress');
  await answer('delete 42');
  // The repeated answer must not delete a second time.
  await answer('delete 42');
  expect(phone.calls('deleteChatList')).toMatchObject([{ params: { vid: 42 } }]);
  expect(screen.queryByText('听友42')).toBeNull();

  await fireEvent(screen.getByText('通知42'), 'longPress');
  await answer('delete 42');
  await pass();
  // An exact list: neither the early answers nor the one for the conversation may have deleted the
  // notification.
  expect(posts().filter((post) => post.includes('delete'))).toEqual(['/notifications/delete 42']);
  expect(phone.calls('deleteChatList')).toHaveLength(1);
});

test('notifications count as read only once their tab has been shown', async () => {
  const props = { tab: 'chatList', notificationCount: '5' };
  const unseen = await open([notice(9)], [conversation(1, 1200)], props);
  screen.getByText('5');
  // The count of 1200 is capped and appears in two places.
  expect(screen.getAllByText('999+')).toHaveLength(2);
  await unseen.unmountAsync();
  // Leaving without having opened the notifications neither posts a read request nor stores a
  // mark.
  expect([posts(), phone.storage.get('RN_NotificationList_ReadHistory')]).toEqual([[], null]);

  // The server now returns empty lists. The mark of 9 expected below therefore comes from the
  // notification kept since the first visit.
  const seen = await open([], [], props);
  await fireEvent.press(screen.getByText('通知'));
  await pass();
  await fireEvent.press(screen.getByText('私信'));
  expect(screen.queryByText('5')).toBeNull();
  await seen.unmountAsync();
  expect([posts(), phone.storage.get('RN_NotificationList_ReadHistory')]).toEqual([
    ['/notifications/read 9'],
    9,
  ]);
  const mounted = phone.calls('onJSEvent').map(({ params }) => params.moduleName);
  // Compared as sets, because repeats and order do not matter here.
  expect(new Set(mounted)).toEqual(new Set(['RNMessageWrapper', 'RNNotificationList']));
});

test('on Android the notification list opened alone switches the background of the host’s bar', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  phone.serve('/notifications/list', () => ({ synckey: 1, notifyMsgs: [notice(1)] }));
  await render(<NotificationList rnAppId={4} width={375} height={812} />);
  await pass();
  const sizes = { contentSize: { width: 375, height: 2000 }, layoutMeasurement: { width: 375, height: 812 } };
  // Four scroll events must give two calls: one when the list leaves the top and one when it is
  // back at 0. The first event at 0 and the second one away from the top change nothing.
  for (const y of [0, 0.5, 40, 0]) {
    await fireEvent.scroll(screen.getByTestId('notificationList'), {
      nativeEvent: { ...sizes, contentOffset: { x: 0, y } },
    });
  }
  // Restored before the expectation, so that a failure there does not leave Android set for the
  // next tests.
  platform.restore();
  expect(phone.calls('setNavigationProps').map(({ params }) => params.showBgOnAndroid)).toEqual([
    true,
    false,
  ]);
});

test('an empty chat list shows the first message', async () => {
  // The simulated host returns this same array each time, so pushing to it changes the next
  // answer.
  const chatLists: object[] = [];
  await open([], chatLists);
  // Both lists are empty, and each shows the text.
  expect(screen.getAllByText('暂无内容')).toHaveLength(2);
  chatLists.push(conversation(7, 3));
  await emit({ subevent: 'ChatUnreadCountChange' });
  await pass();
  screen.getByText('听友7');
  expect(screen.getAllByText('3')).toHaveLength(2);
});

test('another account never sees the conversations of the previous one', async () => {
  await (await open([], [conversation(7)])).unmountAsync();
  phone.device({ account: 'podcaster' });
  // The request fails, so a conversation on the screen could come only from data kept for the
  // previous account.
  phone.answer('getChatSessionList', () => Promise.reject(new Error('no network')));
  await render(<Centre rnAppId={5} vid={1002} />);
  // Checked before the failure arrives as well, since kept data would be shown first.
  expect(screen.queryByText('听友7')).toBeNull();
  await pass();
  screen.getByText('加载失败 · 重试');
});

test('the first notification of all appears on the empty page', async () => {
  await open([], []);
  screen.getAllByText('暂无内容');
  // The first load found nothing; the refresh event must make the list ask again and leave its
  // empty state.
  phone.serve('/notifications/list', () => ({ synckey: 2, notifyMsgs: [notice(1)] }));
  await emit({ subevent: 'PageRefresh', type: 'notifications' });
  screen.getByText('通知1');
});

test('the next account gets neither the late notifications of the previous one nor its read mark', async () => {
  const view = await open([notice(5)], []);
  phone.serve('/notifications/list', null);
  // The slow network keeps the refresh under way while the account changes in the next steps.
  phone.device({ network: 'slow' });
  await emit({ subevent: 'PageRefresh', type: 'notifications' });
  await act(() => phone.device({ account: 'podcaster' }));
  // Long enough for the late answer to arrive. Unmounting afterwards is the moment when a read
  // mark would be stored.
  await pass(3000);
  await view.unmountAsync();
  expect(phone.storage.get('RN_NotificationList_Index')).toBeNull();
  expect(phone.storage.get('RN_NotificationList_ReadHistory')).toBeNull();
  expect(tips()).toEqual([]);
});

test('only the last tap opens a page, a deleted target is checked once, and after a failed check the page opens anyway', async () => {
  // Number 2 has a type that is shown as unsupported, and number 1 has no link.
  await open(
    [notice(5), notice(4), notice(3), notice(2, { type: 7 }), notice(1, { content: { title: '通知1' } })],
    [],
  );
  // Keeps the resolver of each check by notification id, so that the test decides when and in
  // which order the answers arrive.
  const answers: Record<number, (context: object) => void> = {};
  phone.serve(
    '/notifications/context',
    ({ notifyId }) => new Promise((resolve) => Object.assign(answers, { [notifyId]: resolve })),
  );
  await fireEvent.press(screen.getByText('通知5'));
  await fireEvent.press(screen.getByText('通知4'));
  await fireEvent.press(screen.getByText('暂不支持该内容，请升级版本'));
  // The earlier tap on 5 is answered last and must not open its page. The tap on the unsupported
  // item in between does not cancel the one on 4.
  answers[4]({});
  answers[5]({});
  await pass();
  expect(links()).toEqual(['orvia://x?id=4']);

  // The viewer has opened another page by the time of the answer.
  await fireEvent.press(screen.getByText('通知5'));
  // Hiding the page cancels the waiting tap, so the answer to 5 adds no link.
  await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed: false });
  answers[5]({});
  await pass();
  expect(links()).toEqual(['orvia://x?id=4']);

  phone.serve('/notifications/context', () => ({ isDel: 1 }));
  await fireEvent.press(screen.getByText('通知3'));
  await pass();
  // From here on no check can succeed. Number 3 still gives its tip, because the first result is
  // remembered, number 1 has nothing to open, and number 5 opens without a check.
  phone.device({ network: 'none' });
  for (const title of ['通知3', '通知1', '通知5']) {
    await fireEvent.press(screen.getByText(title));
    await pass();
  }
  // Both tips belong to number 3, one from the check and one from the remembered result.
  expect(tips()).toEqual(Array(2).fill('此条「评论」已被删除'));
  expect(links()).toEqual(['orvia://x?id=4', 'orvia://x?id=5']);
});

test.each([
  ['orvia://a?b=1', 'u=2', 'orvia://a?b=1&u=2'],
  ['orvia://a', 'u=2', 'orvia://a?u=2'],
  ['orvia://a', '', 'orvia://a'],
  ['', 'u=2', ''],
])('the link %j with the utm %j is %j', (scheme, utm, link) => {
  // The rows cover a link that already has a query and is continued with `&`, one that gets its
  // first `?`, one without utm that stays as it is, and a missing link, which the utm must not
  // turn into one.
  expect(buildItemScheme({ scheme, utm })).toBe(link);
});
