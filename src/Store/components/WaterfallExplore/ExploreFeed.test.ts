/*
 * Drives a feed without any component, against a fake server whose requests stay open until a test
 * answers or fails them. That lets each test choose the order of answers, taps, visibility changes
 * and closing. Fake timers control both the clock and the delays. Some state is shared by all
 * feeds of the module, so it carries over from one test to the next.
 */
import { changeAccount } from 'src/Common/hostCall';
import { ExploreFeed } from './ExploreFeed';

let feed: ExploreFeed;
/**
 * In the order in which the requests arrived.
 */
let requests: { query: Record<string, unknown>; answer(ids: string): Promise<void>; fail(): Promise<void> }[];

/**
 * Also lets pending promise callbacks run, which is why it is used with a time of 0.
 */
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);
const shown = () =>
  feed
    .getState()
    .data?.itemList?.map(({ itemId }) => itemId)
    .join('');

/**
 * Opens a feed and settles its first request: with a page of the given ids, or with a failure if
 * there are none. The list is then emptied, so `requests[0]` is the first request after opening.
 */
async function open(ids?: string) {
  feed = new ExploreFeed();
  feed.open(1001);
  await pass();
  await (ids ? requests[0].answer(ids) : requests[0].fail());
  requests.length = 0;
}

beforeEach(() => {
  jest.useFakeTimers();
  requests = [];
  phone.serve('/waterfall/explore', (query) => {
    return new Promise((resolve, reject) => {
      const after = async (act: () => void) => {
        act();
        await pass();
      };
      const page = (ids: string) => ({
        sessionId: ids,
        itemList: [...ids].map((itemId) => ({ itemId, UIType: 1 })),
      });
      requests.push({
        query,
        answer: (ids) => after(() => resolve(page(ids))),
        fail: () => after(() => reject(new Error('no network'))),
      });
    });
  });
});
afterEach(() => {
  // Also takes the feed out of the shared set of refreshing feeds. Left there, it would block
  // `requestRefresh` in later tests.
  feed.close();
  jest.useRealTimers();
});

test('a further page is requested with the last five tapped ids, and ignored if a refresh ends first', async () => {
  await open('ab');
  // The second tap on c moves it to the end. The ids are then a, b, d, e, f, g, c, of which the
  // last five are sent.
  for (const id of 'abcdefgc') {
    feed.onClickCard(id);
  }
  feed.loadMore();
  feed.loadMore();
  feed.onRefresh();
  feed.onRefresh();
  await pass();
  expect(requests.map(({ query }) => query)).toMatchObject([
    { sessionId: 'ab', clickIds: 'd,e,f,g,c' },
    { force: 0 },
  ]);
  await requests[1].answer('xy');
  await requests[0].answer('cd');
  expect(shown()).toBe('xy');
  expect(phone.storage.get('/waterfall/explore/list_1001')).toMatchObject({ sessionId: 'xy' });
  // The answer took less than 500 ms, so the spinner stays for 500 ms after it.
  await pass(499);
  expect(feed.getState()).toMatchObject({ refreshing: true, forceOssLogReportCount: 1 });
  await pass(1);
  expect(feed.getState().refreshing).toBe(false);
  feed.loadMore();
  await pass();
  expect(requests[2].query).toMatchObject({ sessionId: 'xy', clickIds: '' });
});

test('a failed feed can refresh without a refresh control, and a closed feed does not block others', async () => {
  await open();
  feed.requestRefresh({ throttled: false });
  await pass();
  await requests[0].answer('ab');
  expect(feed.getState()).toMatchObject({ status: 'idle', isEmpty: false });
  // Closes within those 500 ms, while the feed still counts as refreshing.
  feed.close();
  requests.length = 0;
  await open('cd');
  feed.requestRefresh({ throttled: true });
  expect(feed.getState().refreshing).toBe(false);
  // One millisecond more than the throttle of an hour.
  await pass(3_600_001);
  feed.setVisible(true);
  expect(feed.getState().refreshing).toBe(true);
});

test('a failed feed loads again when it is shown again, without a message if that fails too', async () => {
  await open();
  feed.setVisible(false);
  feed.setVisible(true);
  await pass();
  await requests[0].fail();
  feed.setVisible(false);
  feed.setVisible(true);
  await pass();
  await requests[1].answer('ab');
  expect([shown(), phone.calls('showTips')]).toEqual(['ab', []]);
  feed.setVisible(false);
  feed.setVisible(true);
  await pass();
  // The feed now has data and the last refresh is recent, so showing it again requests nothing.
  expect(requests).toHaveLength(2);
});

test('a feed that has closed still stores the answer', async () => {
  await open('ab');
  feed.close();
  feed = new ExploreFeed();
  feed.open(1001);
  await pass();
  feed.close();
  await requests[0].answer('cd');
  expect(phone.storage.get('/waterfall/explore/list_1001')).toMatchObject({ sessionId: 'cd' });
});

test('a forced refresh during another one starts after it, once', async () => {
  await open('ab');
  feed.onRefresh();
  // The first request has already gone out with `force` 0. The flag waits for `endRefresh`, 500 ms
  // after the failure.
  feed.forceRefresh();
  await pass();
  await requests[0].fail();
  await pass(500);
  await requests[1].answer('cd');
  await pass(500);
  feed.onRefresh();
  await pass();
  // The last 0 shows that the forced flag is used up by one request.
  expect(requests.map(({ query }) => query.force)).toEqual([0, 1, 0]);
  expect(phone.calls('showTips')).toMatchObject([{ params: { type: 'error', message: '数据加载失败' } }]);
});

test('a card related to a tapped one is not requested for the next account', async () => {
  await open('ab');
  feed.onClickAlbumCard('a');
  feed.close();
  changeAccount();
  await open('ab');
  feed.setVisible(true);
  await pass();
  expect(requests).toEqual([]);
});

test('on iOS a feed that is soon hidden counts as exposed only when it is shown again', async () => {
  await open('abc');
  feed.setVisible(true);
  // Leaves 500 ms of the 1500 that a first exposure takes on iOS.
  await pass(1000);
  feed.onClickNoviceCard('b');
  feed.onClickAlbumCard('a');
  feed.setVisible(false);
  await pass(1000);
  expect(feed.getState().exposed).toBe(false);
  feed.setVisible(true);
  expect(feed.getState()).toMatchObject({ exposed: true, forceOssLogReportCount: 1 });
  await pass();
  await requests[0].answer('x');
  // A second showing repeats neither request, because the tapped id and the novice flag were
  // cleared.
  feed.setVisible(true);
  await pass();
  expect(shown()).toBe('abxc');
  expect(
    phone
      .calls('getCGI')
      .map(({ params }) => params.path)
      .slice(1),
  ).toEqual(['/waterfall/explore', '/newuserwelfare/stat']);
});
