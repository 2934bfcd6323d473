/*
 * Tests the topic screen by mounting it against a simulated host, and checks the requests,
 * storage, links and reports that result. The helpers can hold back answers or cut the network,
 * which lets the tests fix the order in which data arrives. The last test calls the function that
 * joins cards to their albums directly, without a screen.
 */
import { parseQueryString } from 'src/Common/URLUtil';
import {
  holdRequests,
  hostViews,
  links,
  mountScreen,
  pass,
  reports,
  requestsTo,
  screen,
  tap,
  tapAtOnce,
} from 'tests/screenTest';
import { shareDataOf } from './domain/addresses';
import { albumItemsOf } from './domain/sections';
import { ComponentContainer } from './index';

const PATH = '/topic/single';
const open = (topicId: string) => mountScreen(ComponentContainer, { topicId });

// The first request has no session yet. The one returned with `p1` is kept per viewer, not per
// topic, so `p2` already sends it.
test('a topic is stored with ids only, and its session is sent with the next topic', async () => {
  await open('p1');
  await open('p2');
  expect(requestsTo(PATH).map(({ sessionId }) => sessionId)).toEqual(['', 'topics-1001']);
  // The entities themselves are replaced by their ids in the stored record, for example the user
  // by 1006.
  expect(phone.storage.get('SingleTopic_1001_p1')).toMatchObject({
    topicVer: 1,
    userInfo: 1006,
    albumList: expect.arrayContaining([
      expect.objectContaining({ albumInfo: 'a137', albumInfoExtra: 'a137' }),
    ]),
  });
});

test("the stored topic does not replace the server's, even if the host returns its entities later", async () => {
  phone.storage.set('SingleTopic_1001_p1', { topicVer: 1, topicInfo: { title: '旧' } });
  // Each entity lookup waits here until its function is called. Releasing them in reverse lets the
  // earlier lookup finish last.
  const fills: (() => void)[] = [];
  phone.answer('selectMultiObjects', (_params, own) => new Promise<void>((go) => fills.push(go)).then(own));
  await open('p1');
  // The empty text must not flash up while the lookups are still pending.
  expect(screen.queryByText('暂无内容')).toBeNull();
  for (const fill of fills.reverse()) {
    fill();
    await pass();
    screen.getByText('下雨天，把窗开一条缝');
  }
  expect(fills).toHaveLength(2);
});

test('unreadable storage is ignored, a failure shows the retry, and an unknown topic the empty text', async () => {
  phone.answer('getItem', () => Promise.reject(new Error('locked')));
  phone.device({ network: 'none' });
  await open('p1');
  phone.device({ network: 'good' });
  await tap('加载失败 · 重试');
  screen.getByText('下雨天，把窗开一条缝');
  await open('gone');
  screen.getByText('暂无内容');
});

test('a retry shows the spinner, and then whatever the server answers', async () => {
  phone.device({ network: 'none' });
  await open('p1');
  phone.device({ network: 'good' });
  const requests = holdRequests(PATH);
  await tapAtOnce([screen.getByText('加载失败 · 重试')]);
  expect(hostViews('OVActivityIndicator').length).toBe(1);
  // An answer without `topicInfo` counts as an unknown topic, not as a failure.
  await requests[0].answer({});
  screen.getByText('暂无内容');
});

// The last column is the number of reports after one tap. An answered quiz still opens but reports
// nothing.
test.each([
  [1, '开始答题', 1],
  [2, '继续答题', 1],
  [3, '已答过', 0],
])(
  'quiz state %i shows "%s", and the topic id is encoded in the address',
  async (questionStatus, text, records) => {
    phone.serve(PATH, () => ({ topicInfo: { questionStatus } }));
    await open('a&b#c');
    await tap(text);
    // After decoding, the id still has its own encoding, so its `&` and `#` cannot cut the address
    // short.
    expect(decodeURIComponent(parseQueryString(links()[0]).url)).toMatch(
      /index\?topicId=a%26b%23c&darkMode=false$/,
    );
    expect(shareDataOf({ topicId: 'a&b' }).webpageUrl).toMatch(/topic-share\/index\?topicId=a%26b$/);
    expect(reports()).toHaveLength(records);
  },
);

// A `vid` of 0 does not count as a user, so that person opens as a topic and shows albums. A `vid`
// of 5 opens a profile and shows followers.
test.each([
  [{ vid: 0, albumCount: 12 }, '共 12 张专辑', 'topicId=who'],
  [{ vid: 5 }, '1.2 万人关注', 'userProfile?userVid=5&ps=1'],
])('the related person %j has the line "%s"', async (person, line, link) => {
  const related = {
    topicInfo: { topicId: 'who', title: '某人', ...person },
    topicInfoExtra: { followingCnt: 12345 },
  };
  phone.serve(PATH, () => ({ topicInfo: {}, characterTopicRelation: [related] }));
  await open('p1');
  await tap(line);
  expect(links()).toEqual([expect.stringContaining(link)]);
});

test("the cards are in the topic's order, without those whose album is missing", () => {
  const album = { albumInfo: { albumId: 'a' } };
  const [track, orphan] = ['a', 'b'].map((albumId) => ({ trackInfo: { trackId: `t${albumId}`, albumId } }));
  const contents = [
    { id: 'ta', type: 2 },
    { id: 'tb', type: 2 },
    { id: 'b', type: 1 },
    { id: 'a', type: 1 },
  ];
  // Track `ta` is joined with album `a`. Track `tb` and album `b` drop out because `b` is not in
  // the album list.
  expect(albumItemsOf({ topicInfo: { contents }, albumList: [album], trackList: [track, orphan] })).toEqual([
    { ...track, ...album },
    album,
  ]);
});
