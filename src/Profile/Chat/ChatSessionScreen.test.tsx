// biome-ignore lint/style/noRestrictedImports: reads the report as the host does
import { decodeReport } from 'phone/host/reports';
import { changeAccount } from 'src/Common/hostCall';
import type { HostEvent } from 'src/Common/hostEvents';
import { expectError } from 'tests/expectError';
import { emit, fireEvent, pass, render, screen, step, tapAtOnce, tapTwice } from 'tests/screenTest';
import { ComponentContainer as Session } from './ChatSessionScreen';

/**
 * Looks for an accessibility label first and then for a text. `getByText` throws if neither
 * exists, so a missing button fails the test at once.
 */
const press = async (text: string, thenWait = 0) => {
  await fireEvent.press(screen.queryByLabelText(text) ?? screen.getByText(text));
  await pass(thenWait);
};
/**
 * Tells fetches through the chat server (`true`) from reads of the host's stored copy (`false`).
 */
const reads = (sync: boolean) =>
  phone.calls('getChatSession').filter(({ params }) => params.sync === sync).length;
const tips = () => phone.calls('showTips').map(({ params }) => `${params.type} ${params.message}`);
const inputs = () => phone.calls('onJSEvent').filter(({ params }) => params.eventName === 'ShowInputLayout');

const album = { albumId: 'a1', name: '夜行车' };
/**
 * The default sender, 1015, is the partner in `open`. Sender 1001 makes it the user's own message.
 * `more` is spread beside `content`, so it can set fields such as `state`.
 */
const message = (type: number, content: object | undefined, more: object = {}, sender = 1015) => ({
  content: { type, sender, createtime: 1e9, content },
  ...more,
});

/**
 * Messages get the ids `m0`, `m1` and so on by position, unless they bring their own `_localId`.
 * Tests rely on these ids to address a row later. `props` comes last and can replace the default
 * host props.
 */
async function open(msgs: object[], props: object = {}) {
  const withIds = msgs.map((each, i) => ({ _localId: `m${i}`, ...each }));
  phone.answer('getChatSession', () => ({ user: { vid: 1015, name: '旧名字' }, msgs: withIds }));
  const view = await render(
    <Session rnAppId={4} vid={1001} sessionVid="1015" width={375} height={812} {...props} />,
  );
  await pass();
  return view;
}

beforeEach(() => {
  changeAccount();
});

// The first opening shows the partner's separately fetched name instead of the one stored with the
// session. Offline, the stored name is the fallback. The second screen closes after 500 ms, before
// its delay of 1000 ms is over, so its count must still be 1 another 5000 ms later.
test('the conversation is fetched at each opening and again by timers, which stop when the screen closes', async () => {
  const first = await open([], { reloadDelay: '1000', autoPresentKeyboard: 'true' });
  screen.getByText('林溪');
  expect(reads(true)).toBe(1);
  await pass(3000);
  expect([reads(true), inputs().map(({ params }) => params.data)]).toEqual([3, [{ toChatSessionVid: 1015 }]]);
  await first.unmountAsync();

  phone.clearCalls();
  phone.device({ network: 'none' });
  const second = await open([], { reloadDelay: 1000, autoPresentKeyboard: 'false' });
  screen.getByText('旧名字');
  await pass(500);
  await second.unmountAsync();
  await pass(5000);
  expect([reads(true), inputs().length, phone.calls('markChatListRead').length]).toEqual([1, 0, 2]);
});

// The refresh starts a read that stays pending until `answer` is called. The calls are cleared
// before unmounting, so the single mark comes from leaving. A second one would mean that the late
// message had been marked as read too.
test('messages that arrive after the page has closed stay unread', async () => {
  const view = await open([]);
  let answer = (_: object) => {};
  phone.answer('getChatSession', () => new Promise((resolve) => (answer = resolve)));
  await emit({ subevent: 'PageRefresh', type: 'chatList' });
  phone.answer('getChatSession', null);
  phone.clearCalls();
  await view.unmountAsync();
  await step(() => answer({ msgs: [message(1, { text: '在吗' })] }));
  // Leaving the page marks what was there.
  expect(phone.calls('markChatListRead')).toHaveLength(1);
});

// An unread change without a `vid` may concern any conversation, so it counts for this one. With
// the `vid` of another partner, 1004, nothing is read.
test.each<[HostEvent, number]>([
  [{ subevent: 'SendStateChange', type: 'chat' }, 1],
  [{ subevent: 'SendStateChange', type: 'review' }, 0],
  [{ subevent: 'ChatUnreadCountChange', vid: 1015 }, 1],
  [{ subevent: 'ChatUnreadCountChange', vid: 1004 }, 0],
  [{ subevent: 'ChatUnreadCountChange' }, 1],
  [{ subevent: 'PageRefresh', type: 'chatList' }, 1],
  [{ subevent: 'PageRefresh', type: 'notifications' }, 0],
])('%j reads the conversation %i times', async (event, count) => {
  await open([]);
  phone.answer('markChatListRead', () => true);
  phone.clearCalls();
  await emit(event);
  expect(reads(false)).toBe(count);
});

// Both rows carry the same `uuid` and are tapped together. The first request would get `{}`, which
// claims the gift, and a second one -1, which reports the limit. The later answer must not replace
// the claimed state in either row.
test('a claimed gift stays claimed, whatever the answer to a second request', async () => {
  const answers = [{}, { status: -1 }];
  phone.serve('/presentalbum/receive', () => answers.shift());
  const gift = message(8, { uuid: 'gift', album, text: '送你' });
  await open([gift, gift]);
  await tapAtOnce(screen.getAllByText('立即领取'));
  await pass(200);
  expect(screen.getAllByText('马上收听')).toHaveLength(2);
});

// An array that holds an object cannot be rendered as a title, so `m1` throws and shows the
// notice. The image with a numeric address fails to load without crashing. The second answer
// reuses the id `m1` with a valid title, which must bring the crashed row back.
test('a message that crashes while rendering breaks only its own row, until the host has a valid one', async () => {
  expectError(/Objects are not valid as a React child/);
  const track = (title: unknown) => message(4, { album, track: { trackId: 't1', title } });
  await open([message(1, { text: '你好' }), track([[{}]]), message(2, { img: { url: 5 } })]);
  screen.getByText(/你好/);
  expect(screen.getAllByText('暂不支持该内容，请升级版本')).toHaveLength(1);
  screen.getByText('加载失败');
  phone.answer('getChatSession', () => ({ msgs: [{ _localId: 'm1', ...track('第一集') }] }));
  await emit({ subevent: 'SendStateChange', type: 'chat' });
  screen.getByText('第一集');
});

// The five messages in the inner array each lack something that their type requires, hence five
// notices. An album without a name or a track without a title is still drawn, but as deleted.
// Neither the user's own gift (sender 1001) nor the subscription offers a claim button.
test('a message without content becomes a notice, and a deleted album or track cannot be tapped', async () => {
  await open([
    ...[
      message(1, undefined),
      message(1, { text: '' }),
      message(2, {}),
      message(4, { album }),
      message(5, {}),
    ],
    message(3, { album: { albumId: 'a1' } }),
    message(4, { album, track: { trackId: 't1' } }),
    message(8, { album, text: '我送的' }, {}, 1001),
    message(10, { album, text: '订阅' }),
  ]);
  expect(screen.getAllByText('暂不支持该内容，请升级版本')).toHaveLength(5);
  expect(screen.queryByText('立即领取')).toBeNull();
  await press('该专辑已删除');
  await press('该音频已删除');
  expect(phone.calls('navigateToURL')).toEqual([]);
});

// `press` fails on several matches, so it also proves that only the message with state 3 has a
// resend button. The first three events each differ from the right answer in one field: the
// action, the screen or the alert. Only the last one, without changes, may resend `m1`.
test('only this screen’s answer sends a failed message again', async () => {
  phone.answer('resendChatMsg', () => true);
  await open([
    message(1, { text: '在路上' }, { state: 2 }, 1001),
    message(1, { text: '没发出' }, { state: 3 }, 1001),
  ]);
  await press('重新发送');
  for (const choice of [{ actionId: 'cancel' }, { rnAppId: 5 }, { alertId: 'resend_m0' }, {}]) {
    await emit({
      subevent: 'AlertSelectionEvent',
      rnAppId: 4,
      alertId: 'resend_m1',
      actionId: 'resend',
      ...choice,
    });
  }
  expect(phone.calls('resendChatMsg')).toMatchObject([{ params: { localId: 'm1' } }]);
});

// The storage changes after the page has opened, as if another page had written it, and the page
// has to pick that up when it is exposed again. In the second half the server answers -1 for a
// gift that storage already holds as claimed. The stored 1 must win and not become 2.
test('a gift that was claimed on another page of the conversation stays claimed on this one', async () => {
  const key = '/ChatSession/WelcomeNewUser/1015';
  const gifts = ['seen', 'unseen'].map((uuid) => message(8, { uuid, album, text: '送你' }));
  await open(gifts);
  phone.storage.set(key, { seen: 1 });
  for (const isExposed of [true, false, true]) {
    await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed });
  }
  expect(screen.getAllByText('马上收听')).toHaveLength(1);

  phone.storage.set(key, { seen: 1, unseen: 1 });
  phone.serve('/presentalbum/receive', () => ({ status: -1 }));
  await press('立即领取');
  expect(screen.getAllByText('马上收听')).toHaveLength(2);
  expect(phone.storage.get(key)).toEqual({ seen: 1, unseen: 1 });
});

// The columns are the answer, the tip, the button's label, the stored status and the number of
// server fetches. Only a successful claim fetches the conversation again, which makes 2. Other
// refusals store nothing, so the gift can still be claimed. The double tap must give a single tip.
test.each([
  [{}, '领取成功', '马上收听', { gift: 1 }, 2],
  [{ status: -1, message: '够多了' }, '够多了', '已达专辑领取上限', { gift: 2 }, 1],
  [{ status: 5 }, '领取失败', '立即领取', null, 1],
  [null, '领取失败', '立即领取', null, 1],
])('a claim answered %j says %s and leaves %s', async (answer, tip, label, stored, fetches) => {
  phone.serve('/presentalbum/receive', () => answer);
  await open([message(8, { uuid: 'gift', album, text: '送你' })]);
  await tapTwice('立即领取');
  await pass(200);
  screen.getByText(label);
  expect([tips(), phone.storage.get('/ChatSession/WelcomeNewUser/1015'), reads(true)]).toEqual([
    [`info ${tip}`],
    stored,
    fetches,
  ]);
});

// An empty answer counts as success, while `succ: 0` or an `errmsg` alone counts as failure. Only
// a success is logged.
test.each([
  [{}, 'success 已举报', [{ action: 'accuse_chat_session', itemid: '1015', value: '营销广告' }]],
  [{ succ: 0 }, 'error 举报失败，请重试', []],
  [{ errmsg: '太频繁' }, 'error 举报失败，请重试', []],
])('a report answered %j gives the tip "%s"', async (answer, tip, reports) => {
  phone.serve('/chat/accuse', () => answer);
  await open([]);
  await press('更多');
  await press('举报');
  await fireEvent(screen.getByText('举报'), 'requestClose');
  await pass(700);
  await press('营销广告');
  expect(phone.calls('postCGI')).toMatchObject([{ params: { params: { reasonType: 2, userVid: 1015 } } }]);
  expect(tips()).toEqual([tip]);
  expect(phone.calls('osslog').map(({ params }) => decodeReport(params.logId, params.content))).toMatchObject(
    reports,
  );
});

// The deletion must not depend on the screen's own listener, which is gone by then. That listener
// would have navigated back, so no such call may appear.
test('a delete that is confirmed after the screen has unmounted still deletes', async () => {
  const view = await open([]);
  await press('更多');
  await press('删除会话');
  await view.unmountAsync();
  await pass(700);
  await emit({ subevent: 'AlertSelectionEvent', rnAppId: 4, alertId: 'delete 1015', actionId: 'delete' });
  expect(phone.calls('deleteChatList')).toMatchObject([{ params: { vid: 1015 } }]);
  expect(phone.calls('navigateBack')).toEqual([]);
});
