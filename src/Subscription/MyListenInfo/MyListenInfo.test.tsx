/*
 * Mounts the page with the listening data and history on a simulated phone and checks its texts,
 * requests, links, host calls and reports. A test sets the server's answers or the state of the
 * device before the mount, because the first load begins there. After that it plays the viewer
 * with taps and the host with emitted events, and lets time pass where the page waits.
 */
import { Platform } from 'react-native';
import { emit, expose, links, mountScreen, pass, reports, requestsTo, screen, tap } from 'tests/screenTest';
import { componentContainer } from './index';

afterEach(() => {
  jest.restoreAllMocks();
});

const topic = {
  albumInfo: { albumId: 'a1', name: '夜话', resourceType: 1 },
  trackInfo: { trackId: 't1', title: '第一夜', authorName: '周野' },
  utm: 'utm_source=history&ps=0',
};

// A started minute counts in full: 59 s give 1 minute, 7141 s give 120 minutes and so 2 hours, and
// 3590 s give 60 minutes and so 1 hour.
test.each([
  [{ totalListenSeconds: 59 }, ['1', '分钟', '本周尚未开始收听']],
  [
    { totalListenSeconds: 7141, weekListenSeconds: 3590, weeklyDay: 3 },
    ['2', '小时', '本周收听 1 小时', '本周收听 3 天'],
  ],
])('the data card rounds %j up to whole minutes', async (wallet, texts) => {
  phone.serve('/timewallet/info', () => wallet);
  await mountScreen(componentContainer);
  // Comparing the list of missing texts with an empty one makes a failure name the texts.
  expect(texts.filter((text) => screen.queryAllByText(text).length === 0)).toEqual([]);
});

test('a short history is loaded again each time the page is shown, and its rows open the player', async () => {
  phone.serve('/history/list', () => ({ items: [topic], hasMore: false }));
  await mountScreen(componentContainer);
  await pass(1000);
  // Drops the requests of the mount, so that the check below sees only those caused by the events.
  phone.clearCalls();
  await emit({ subevent: 'ExposedPage', isExposed: true });
  // This event is for another rnAppId and must not cause a second request.
  await emit({ subevent: 'ExposedPage', isExposed: true, rnAppId: 8 });
  expect(requestsTo('/history/list')).toEqual([{ count: 30, maxIdx: 0 }]);
  expect(phone.storage.get('PlayHistoryUserInfo')).toMatchObject({ name: '林小满' });
  expect(screen.getByText('周野')).toBeTruthy();
  await tap('#夜话');
  expect(links()).toEqual([
    'orvia://audioPlayer?ps=0&utm_source=history&trackId=t1&resourceType=1&albumId=a1',
  ]);
});

test('after a failed first load, a return to the page loads all of it', async () => {
  phone.device({ network: 'none' });
  await mountScreen(componentContainer);
  screen.getByText('加载失败 · 重试');
  phone.device({ network: 'good' });
  await expose();
  await pass(1000);
  screen.getByText('浏览记录');
  // Both columns of the data card have a line for the week, hence two matches.
  expect(screen.getAllByText(/^本周收听/)).toHaveLength(2);
});

test('on Android the host hides its bars after a delay, unless the manage mode ends before', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  phone.serve('/history/list', () => ({ items: [topic] }));
  const shows = () => phone.calls('showPlayerAndTabBar').map(({ params }) => params.show);
  await mountScreen(componentContainer);
  await tap('管理');
  await pass(300);
  // Comes 300 ms after the tap, within the delay of 400 ms, so the pending call to hide the bars
  // is dropped and only the call to show them goes out.
  await emit({ subevent: 'UpdatePageEditingStatus', type: 'mylisten', editing: false });
  await pass(500);
  expect([shows(), screen.queryByText('全选')]).toEqual([[1], null]);

  await tap('管理');
  await tap('取消'); // the second tap of a double tap
  await pass(500);
  // This button exists only in manage mode, so the quick tap on 取消 must have had no effect.
  await tap('全选');
  await tap('删 除');
  await pass(400);
  // The first 1 is left from the part above, 0 belongs to the second start of the manage mode, and
  // the last 1 follows the deletion.
  expect(shows()).toEqual([1, 0, 1]);
  expect(requestsTo('/history/remove')).toEqual([{ albumIds: ['a1'], removeAll: 0 }]);
  expect(reports().at(-1)).toMatchObject({
    action: 'comm_action_delete',
    row: 'listen_mine',
    rowid: 'listen_history',
  });
});
