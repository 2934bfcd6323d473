// All pages agree on what the viewer has heard.

import { createServer } from './index';

const [LISTENER, PODCASTER, NEWCOMER, GUEST] = [1001, 1002, 1201, 1000];
const DAY = 86400;

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

/**
 * Each call creates its own server, so what one test listens to cannot reach another. The clock
 * stands still on Friday 20 June 2025, as months count from 0.
 */
function world(now = Date.UTC(2025, 5, 20, 4)) {
  const server = createServer({ now: () => now });
  const request = (viewer: number, path: string, params: Record<string, unknown> = {}): Answer =>
    server.answer({ path, params, viewer });
  return { server, request };
}

test('a milestone counts the tracks that were heard, wherever they are in the album', () => {
  const { server, request } = world();
  // The album has nine tracks.
  const milestone = () => request(NEWCOMER, '/album/listendata', { albumId: 'a143' }).progress;
  // Track 9 at 2% would be about 89% of the album if the position counted. Only 0.02 of nine
  // tracks was heard, so no milestone is due yet.
  server.world.listen(NEWCOMER, 't143009', 2);
  expect(milestone()).toBeUndefined();
  for (const track of [1, 2, 3, 4, 5]) {
    server.world.listen(NEWCOMER, `t14300${track}`, 100);
  }
  // Five whole tracks and 2% of another are 5.02 / 9, about 56%, which is past the milestone of
  // 50.
  expect(milestone()).toBe(50);
});

test.each([LISTENER, PODCASTER])('“继续收听” in the feed shows albums that %i has started', (viewer) => {
  const { request } = world();
  const cards = request(viewer, '/waterfall/explore', { count: 60 }).itemList.filter(
    ({ listenProgress }: Answer) => listenProgress !== undefined,
  );
  // Without this minimum the loop below would also pass for a feed that has no such cards.
  expect(cards.length).toBeGreaterThan(2);
  for (const { albumInfo, listenProgress } of cards) {
    const { trackId, trackProgress } = request(viewer, '/album/info', albumInfo).albumInfoExtra;
    // Takes the tracks before the current one as heard. Track 5 at 40% gives 4.4 tracks, or about
    // 49% of an album of nine; the card may differ from that by less than 3 points.
    const heard = Number(trackId.slice(-3)) - 1 + trackProgress / 100;
    expect(Math.abs(listenProgress - (100 * heard) / albumInfo.trackCount)).toBeLessThan(3);
  }
});

test('the card that follows an opened one is about the same album', () => {
  const { request } = world();
  const { sessionId, itemList } = request(LISTENER, '/waterfall/explore', { count: 60 });
  for (const { itemId, albumInfo } of itemList.filter((card: Answer) => card.albumInfo)) {
    // The related cards are requested with the session and item ids of the same feed answer, so
    // both requests have to come from one server.
    const related = request(LISTENER, '/waterfall/explore', { dataType: 'related', sessionId, itemId });
    expect(related.itemList[0].title.text).toContain(`《${albumInfo.name}》`);
  }
});

test.each([GUEST, NEWCOMER])('nothing has happened to %i yet', (viewer) => {
  const { request } = world();
  const feed = JSON.stringify(request(viewer, '/waterfall/explore', { count: 60 }));
  // Searching the JSON text finds these keys at any depth. A key whose value is undefined is not
  // in the text and does not count.
  expect(feed).not.toMatch(/"(listenProgress|actionVid)":/);
  expect(request(viewer, '/timewallet/info')).toMatchObject({ totalListenSeconds: 0, weekListenSeconds: 0 });
  expect(request(viewer, '/mine')).toMatchObject({ totalFollowingCount: 0, totalFollowerCount: 0 });
  // Even without any listening the wallet has one journal, so this list is not empty like the two
  // below.
  expect(request(viewer, '/timewallet/get').journals).toHaveLength(1);
  for (const path of ['/history/list', '/subscribe/list']) {
    expect(request(viewer, path).items).toEqual([]);
  }
});

test('the viewer’s own profile shows their listening time', () => {
  const { server, request } = world();
  server.world.addReview(NEWCOMER, { reviewType: 7, albumId: 'a143', rating: 100 });
  const listening = () =>
    request(NEWCOMER, '/review/albumunion', { userVid: NEWCOMER }).albumUnion.find(
      ({ albumInfo }: Answer) => albumInfo.albumId === 'a143',
    ).albumInfoExtra;
  // A review alone puts the album in the list but gives it no listening time.
  expect(listening()).toEqual({});
  server.world.listen(NEWCOMER, 't143001', 50);
  server.world.spendTime(NEWCOMER, { trackId: 't143001', heard: 300, used: 0 });
  // The function asks again, so it sees the change. The 300 seconds are those passed to spendTime
  // as heard; the 50 passed to listen is progress within the track.
  expect(listening().listenTime).toBe(300);
});

test('if the wallet shows listening time this week, the history has albums of this week, even on a Monday', () => {
  // Local time, like the start of the week below. The two moments are Monday and Sunday at 9:00,
  // so in the first case the latest listening must fall within the nine hours since midnight.
  const monday = new Date(2025, 5, 16, 9).getTime();
  for (const now of [monday, monday + 6 * DAY * 1000]) {
    const { request } = world(now);
    for (const viewer of [LISTENER, PODCASTER]) {
      const [latest] = request(viewer, '/history/list').items;
      expect(latest.latestListenTime).toBeGreaterThanOrEqual(new Date(2025, 5, 16).getTime() / 1000);
      expect(latest.latestListenTime).toBeLessThanOrEqual(now / 1000);
      expect(request(viewer, '/timewallet/info').weekListenSeconds).toBeGreaterThan(0);
    }
  }
});

test.each([LISTENER, PODCASTER])('the album of the week was played by %i this week', (viewer) => {
  const { request } = world();
  const { longestAlbum } = request(viewer, '/week/report');
  // If the album of the week is missing from the history, find returns undefined and the
  // destructuring throws, which fails the test too.
  const { latestListenTime } = request(viewer, '/history/list').items.find(
    ({ albumInfo }: Answer) => albumInfo.albumId === longestAlbum.albumId,
  );
  expect(latestListenTime).toBeGreaterThanOrEqual(new Date(2025, 5, 16).getTime() / 1000);
});

test('the days of this week add up to no more than the week', () => {
  const { request } = world();
  // Midnight at the start of 16 and of 20 June. The range excludes its end, so it holds the four
  // full days from Monday to Thursday and leaves out the current day.
  const [monday, midnight] = [16, 20].map((day) => new Date(2025, 5, day).getTime() / 1000);
  for (const viewer of [LISTENER, PODCASTER]) {
    const used = request(viewer, '/timewallet/get', { count: 20 })
      .journals.filter(({ time }: Answer) => time >= monday && time < midnight)
      .flatMap(({ items }: Answer) => items)
      .filter(({ isIncre }: Answer) => !isIncre)
      .reduce((sum: number, { seconds }: Answer) => sum + seconds, 0);
    expect(used).toBeGreaterThan(0);
    // The four days together may exceed the figure for the week by up to 4 seconds.
    expect(used).toBeLessThanOrEqual(request(viewer, '/timewallet/info').weekListenSeconds + 4);
  }
});

test('an album’s rank within its theme matches the theme’s ranking', () => {
  const { request } = world();
  const { data } = request(GUEST, '/store/toplist', { id: '悬疑' });
  // The last tag of an album carries its rank in the theme, so the ranks must read 1, 2, 3 and so
  // on in list order. The minimum length keeps an empty list from passing.
  const places = data[0].albumList.map(({ album }: Answer) => album.tagList.at(-1).rank);
  expect(places.length).toBeGreaterThan(10);
  expect(places).toEqual(places.map((_: unknown, i: number) => i + 1));
});
