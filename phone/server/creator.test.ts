/*
 * Tests what authors do with their albums: editing, reordering, reading news from listeners,
 * viewing statistics and applying to become a podcaster. Each test has its own server and a clock
 * that it can move, which matters for limits and for the order of events. Requests are made as
 * different people, so the same call can be checked for the author, a listener and a guest.
 */
import { createServer } from './index';

const [LISTENER, PODCASTER, NEWCOMER, GUEST, PERSON] = [1001, 1002, 1201, 1000, 1015];

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

function world() {
  // The server reads the time through this object, so a test moves time on by changing now.
  const clock = { now: Date.UTC(2025, 5, 20, 4) };
  const server = createServer({ now: () => clock.now });
  // The values go out both as params and as body, so callers need not know which of the two a path
  // reads.
  const request = (viewer: number, path: string, values: Record<string, unknown> = {}): Answer =>
    server.answer({ path, params: values, body: values, viewer });
  return { clock, server, request };
}

test('an author can edit an album twice a month, and every response shows the change', () => {
  const { request, clock } = world();
  const edit = (viewer: number, title: string) =>
    request(viewer, '/album/edit', {
      albumId: 'a58',
      updateType: 2,
      updateAlbumInfo: {
        title,
        intro: '新简介',
        cover: 'https://img.orvia.example/photo/s_sea-900x1200.jpg',
      },
    });
  // Someone else's attempt is refused and uses up neither of the author's two edits, which succeed
  // next.
  expect(edit(PODCASTER, '别人的').succ).toBe(0);
  expect([edit(LISTENER, '一').succ, edit(LISTENER, '枕边五分钟').succ]).toEqual([1, 1]);
  // Exceeding the limit throws an error with a code, unlike the missing right above, which is
  // answered with succ 0.
  expect(() => edit(LISTENER, '三')).toThrow('-2961');
  expect(request(LISTENER, '/mine/podcasts').albumInfo).toMatchObject({
    name: '枕边五分钟',
    cover: expect.stringContaining('sea'),
  });
  // The keyword is part of the second title only, so the search must use the edited name.
  expect(JSON.stringify(request(GUEST, '/store/tssearch', { keyword: '枕边五', count: 5 }))).toContain('a58');
  // 31 days are enough to leave any calendar month.
  clock.now += 31 * 86400_000;
  expect(edit(LISTENER, '三').succ).toBe(1);
});

test('a new order moves tracks in the list and the player; an outdated version or a repeated number is refused', () => {
  const { request, server } = world();
  const { version } = request(PODCASTER, '/album/list', { albumId: 'a169' }).albumInfoExtra;
  // The version is read once, before any move, so each call sends the same one.
  const move = (...updateTrackList: object[]) =>
    request(PODCASTER, '/album/edit', { albumId: 'a169', updateType: 1, version, updateTrackList }).succ;
  const swap = [
    { trackId: 't169002', idx: 1 },
    { trackId: 't169001', idx: 2 },
  ];
  // The first move gives t169002 number 1 while t169001 still has it, and is refused. The full
  // swap succeeds and changes the version, so repeating it is refused as outdated.
  expect([move(swap[0]), move(...swap), move(...swap)]).toEqual([0, 1, 0]);
  expect(server.world.trackIds('a169').slice(0, 3)).toEqual(['t169002', 't169001', 't169003']);
  // One entry after number 1 is the second track, which shows that the player's numbering follows
  // the new order.
  const { trackList } = request(GUEST, '/album/list', { albumId: 'a169', maxIdx: 1, count: 1 });
  expect(trackList[0].trackInfo).toMatchObject({ trackId: 't169001', trackIdx: 2 });
});

test("a listener's actions come first in the author's lists, and are new until the author opens them", () => {
  const { request, server } = world();
  const albumId = 'a169';
  // Requesting these as the author counts as opening them and resets the figures that news
  // returns.
  const lists = () => [
    request(PODCASTER, '/mine/fans', { albumId }),
    request(PODCASTER, '/mine/albumlikes', { albumId }),
    request(PODCASTER, '/review/list', { albumId, type: 5 }),
  ];
  const news = () => {
    const extra = request(PODCASTER, '/album/info', { albumId }).albumInfoExtra;
    return [extra.newSubscribeCnt, extra.newLikeCnt, extra.newReviewCnt];
  };
  // This first opening clears older news, so the counts of 1 below come from the three actions
  // alone. It also supplies the synckey for again.
  const { synckey, totalCount } = lists()[2];
  const again = () => request(LISTENER, '/review/list', { albumId, type: 5, synckey });
  expect(again()).toMatchObject({ reviews: [], hasMore: true, totalCount, clearAll: false });

  server.world.subscribe(LISTENER, albumId, true);
  server.world.like(LISTENER, 't169004', true);
  server.world.addReview(LISTENER, { reviewType: 3, albumId, trackId: 't169002', text: '好听' });
  // The listener's own look at the list does not clear the author's news, as the next check shows.
  expect(again()).toMatchObject({ totalCount: totalCount + 1, clearAll: true });
  expect(news()).toEqual([1, 1, 1]);

  const [fans, likes, comments] = lists();
  expect([fans.userList[0].user.vid, fans.lastNewVid]).toEqual([LISTENER, LISTENER]);
  expect(likes.likeInfos[0]).toMatchObject({ likeVid: LISTENER, trackId: 't169004' });
  expect(comments.reviews[0].review.content.text).toBe('好听');
  const times = comments.reviews.map((entry: Answer) => entry.review.createTime);
  // The copy is needed because sort changes its array in place, and the comparison would then
  // always succeed.
  expect(times).toEqual([...times].sort((one, other) => other - one));
  expect(news()).toEqual([0, 0, 0]);
});

test('a list names its last new person only if earlier ones follow', () => {
  const { request, server, clock } = world();
  const albumId = 'a169';
  // All existing subscribers are removed first, so that the next one has nobody before them.
  for (const { user } of request(PODCASTER, '/mine/fans', { albumId, count: 1000 }).userList) {
    server.world.subscribe(user.vid, albumId, false);
  }
  // The listener comes first and has nobody earlier below, so lastNewVid is 0. The second person
  // is followed by the listener in the list and is named.
  for (const [vid, lastNewVid] of [
    [LISTENER, 0],
    [PERSON, PERSON],
  ]) {
    // A second passes between the two, which gives their actions different times and a definite
    // order.
    clock.now += 1000;
    server.world.follow(vid, [NEWCOMER], true);
    server.world.subscribe(vid, albumId, true);
    expect(request(NEWCOMER, '/user/friend', { type: 'follower' })).toMatchObject({ lastNewVid });
    expect(request(PODCASTER, '/mine/fans', { albumId })).toMatchObject({ lastNewVid });
  }
});

test.each(['a58', 'a169'])('%s has more than one page of subscribers, likes and comments', (albumId) => {
  const { request } = world();
  const paths = ['/mine/fans', '/mine/albumlikes', '/review/list'];
  // Collecting the paths without a further page makes a failure name them. Only the review list
  // needs the type.
  expect(paths.filter((path) => !request(GUEST, path, { albumId, type: 5 }).hasMore)).toEqual([]);
});

test('the weekly figures on the home page match the statistics', () => {
  const { request } = world();
  const { summary, detail } = request(LISTENER, '/mine/dashboard', { type: 'listen' });
  const { weeklyListenNum } = request(LISTENER, '/mine/podcasts');
  expect(summary[1].value).toBe(weeklyListenNum);
  // The seven-day figure must agree in three places: the summary, the podcasts page and the sum of
  // the chart's daily values.
  expect(detail.data.y.reduce((sum: number, day: number) => sum + day)).toBe(weeklyListenNum);
});

test('an application needs the form, then the phone number, then is under review', () => {
  const { request, server } = world();
  const status = (viewer = NEWCOMER) => request(viewer, '/podcastreg/get').status;
  const verify = (values: object) => request(NEWCOMER, '/phone/verify', { tel: '13912345678', ...values });
  // The three people start at different stages: the guest at 0, the listener, who already has
  // albums, at 4, and the newcomer at 1.
  expect([status(GUEST), status(LISTENER), status()]).toEqual([0, 4, 1]);
  // A refused title comes back as a message, and the application stays open for another try.
  expect(request(NEWCOMER, '/podcastreg/update', { data: { title: '雾港来信' } }).errmsg).toBeTruthy();
  request(NEWCOMER, '/podcastreg/update', { data: { title: '借耳朵' } });
  const isUnderReview = () => request(NEWCOMER, '/mine').podcast.podcastRegStatus;
  // Sending the form moves the status to 2, but the home page does not yet report a review.
  expect([status(), isUnderReview()]).toEqual([2, 0]);
  // The spread lets this call replace the default number; asking for a code with this other number
  // throws.
  expect(() => verify({ cmd: 'get', tel: '13800000000' })).toThrow('-2042');
  verify({ cmd: 'get' });
  // A wrong code gives a message and does not end the attempt: the right code, read directly from
  // the world, still works afterwards.
  expect(verify({ cmd: 'verify', verifyCode: '0' }).errmsg).toBeTruthy();
  verify({ cmd: 'verify', verifyCode: server.world.verifyCode(NEWCOMER) });
  expect([status(), isUnderReview()]).toEqual([3, 1]);
});
