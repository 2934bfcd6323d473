/*
 * Runs whole servers in memory and reads their responses as a screen would. Each test builds its
 * own world with a fixed clock, so actions in one test cannot reach another. Tables of sample
 * requests, paged lists and user actions drive the shared checks: ids and pictures resolve, pages
 * neither repeat nor stop early, and changes show at once and survive saving and loading. Exact
 * figures in the tables belong to the default seed, so a change to the hashing or the data can
 * alter them.
 */
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { accounts } from './data/accounts';
import { readPeople } from './data/people';
import { createServer, drawPicture, paths } from './index';
import { leaves, type Params, requests } from './sampleRequests';
import { TAGS } from './world/tracks';

/**
 * A fixed clock keeps times and all that is derived from them equal between runs. Months count
 * from 0 here, so 5 is June.
 */
const now = () => Date.UTC(2025, 5, 20, 4);
const [LISTENER, PODCASTER, GUEST] = [1001, 1002, 1000];

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

function world(seed?: number) {
  const server = createServer({ seed, now });
  const request = (path: string, params: Params = {}, viewer = LISTENER): Answer =>
    server.answer({ path, params, viewer });
  // Requests come from LISTENER unless a test names another viewer. Both members work on the same
  // server, so an action through `server.world` shows in the next `request`.
  return { server, request };
}

test('every account except the guest belongs to a person in the world', () => {
  const people = new Set(readPeople().map(({ vid }) => vid));
  expect(Object.values(accounts).filter(({ vid, isGuest }) => !isGuest && !people.has(vid))).toEqual([]);
});

/**
 * Maps the name of a field in a response to the type of record its value must identify. A field
 * that is not listed here is not checked, so a new kind of id needs an entry.
 */
const TYPES = {
  albumId: 'albumInfo',
  albumIds: 'albumInfo',
  albumShowCover: 'albumInfo',
  trackId: 'trackInfo',
  firstTrackId: 'trackInfo',
  vid: 'user',
  authorVid: 'user',
  reviewId: 'review',
  tracklistId: 'trackList',
} as const;

test('every id in a response exists, and every picture can be drawn', () => {
  const { server } = world();
  const body = { reviewId: 'r169-1' };
  const named = new Map<string, [keyof typeof TYPES, string]>();
  const pictures = new Set<string>();
  for (const viewer of [LISTENER, PODCASTER, GUEST]) {
    for (const [path, params] of requests) {
      for (const [name, value] of leaves(server.answer({ path, params, body, viewer }))) {
        const isDraft = path === '/album/sketch' && name === 'trackId';
        // The guest has no record in the world, and an empty string names none, so neither can be
        // looked up. Track ids in `/album/sketch` are exempt as well.
        if (name in TYPES && !isDraft && value !== GUEST && value !== '') {
          // Keyed by field name and value, so an id that occurs in many responses is looked up
          // once for each field name.
          named.set(`${name} ${value}`, [name as keyof typeof TYPES, value as string]);
        }
        if (/^(cover|avatar|backgroundCover|url|icon)$/.test(name)) {
          pictures.add(value as string);
        }
      }
    }
  }
  // Each path that the server offers needs a sample request. Without this line, a new path could
  // be added and stay unchecked by the loops above.
  expect(requests.map(([path]) => path)).toEqual(expect.arrayContaining(paths));
  // Guards against an empty pass: if `leaves` found no ids, the loop below would succeed without
  // checking anything.
  expect(named.size).toBeGreaterThan(500);
  for (const [name, id] of named.values()) {
    expect(server.world.entity(TYPES[name], id, LISTENER)).toBeTruthy();
  }
  expect([...pictures].filter((url) => !drawPicture(url))).toEqual([]);
});

/** Lists with several pages: the first request, the cursor of an entry, and what identifies an entry. */
const lists: [
  string,
  Params,
  (answer: Answer) => { entries: Answer[]; next: Params; id(entry: Answer): unknown },
][] = [
  [
    '/album/list',
    { albumId: 'a1', count: 20 },
    ({ trackList }) => ({
      entries: trackList,
      next: { maxIdx: trackList.at(-1)?.trackInfoExtra.rankIdx },
      // `read` also runs on the empty page after the last one, where `at(-1)` is undefined. The
      // `?.` lets the loop see the empty list and stop instead of throwing.
      id: (entry) => entry.trackInfo.trackId,
    }),
  ],
  [
    '/album/list',
    { albumId: 'a9', count: 20 },
    ({ trackList }) => ({
      entries: trackList,
      next: { maxIdx: trackList.at(-1)?.trackInfoExtra.rankIdx },
      id: (entry) => entry.trackInfo.trackId,
    }),
  ],
  [
    '/album/list',
    { albumId: 'a240', count: 20 },
    ({ trackList }) => ({
      entries: trackList,
      next: { maxIdx: trackList.at(-1)?.trackInfoExtra.rankIdx },
      id: (entry) => entry.trackInfo.trackId,
    }),
  ],
  [
    '/review/list',
    { type: 6, albumId: 'a169', count: 10 },
    ({ reviews }) => ({
      entries: reviews,
      next: { lastRank: reviews.at(-1)?.albumRatingRank },
      // Ratings of an album continue from `albumRatingRank`, while the comments on a track in the
      // next entry continue from `rank`.
      id: (entry) => entry.reviewId,
    }),
  ],
  [
    '/review/list',
    { type: 2, trackId: 't1008', count: 50 },
    ({ reviews }) => ({
      entries: reviews,
      next: { lastRank: reviews.at(-1)?.rank },
      id: (entry) => entry.reviewId,
    }),
  ],
  [
    '/album/relaterecommend',
    { albumId: 'a1', from: 'fupingv2', count: 20, sessionId: '' },
    ({ subList, sessionId }) => ({
      entries: subList[0]?.items ?? [],
      next: { sessionId },
      // The cursor is the `sessionId` from the response, and the entries mix topics with albums,
      // so the id comes from whichever is present.
      id: (entry) => entry.topicInfo?.topicId ?? entry.albumInfo.albumId,
    }),
  ],
  [
    '/recommend/explorelist',
    { section: 's4', albumCount: 24 },
    ({ recommendData }) => ({
      entries: recommendData.recommendAlbumList,
      next: {},
      // There is no cursor: the same request is sent again each time, and the server itself has to
      // move on to albums it has not sent yet.
      id: (entry) => entry.albumInfo.albumId,
    }),
  ],
  [
    '/store/toplist',
    { id: 's18', count: 20 },
    ({ data }) => ({
      entries: data[0].albumList,
      next: { maxIdx: data[0].listIdx },
      // `data[0]` is read without a check, so the response must hold its list even past the end,
      // with an empty `albumList`.
      id: (entry) => entry.album.albumId,
    }),
  ],
  [
    '/store/tssearch',
    { keyword: '的', scope: 2, count: 10 },
    ({ results }) => ({
      entries: results,
      next: { maxIdx: results.at(-1)?.searchIdx },
      id: (entry) => entry.albumInfo.albumId,
    }),
  ],
  [
    '/user/friend',
    { userVid: 1001, type: 'follower', count: 10 },
    ({ friendList, maxIdx }) => ({
      entries: friendList,
      next: { maxIdx },
      id: (entry) => entry.user.vid,
    }),
  ],
];

test.each(lists)('the pages of %s %j contain every entry once', (path, first, read) => {
  const { request } = world();
  const ids: unknown[] = [];
  let params = first;
  // The limit ends the test if a list never runs out. With a count of 10, at most 400 entries are
  // compared.
  for (let pages = 0; pages < 40; pages++) {
    const { entries, next, id } = read(request(path, params));
    if (!entries.length) {
      break;
    }
    ids.push(...entries.map(id));
    // Built from `first` each time, so the filters stay and only the cursor is replaced, such as
    // the empty `sessionId`.
    params = { ...first, ...next };
  }
  // More than one and a half pages proves that the cursor was used: with a count of 20, over 30
  // entries are needed. The explore list has no `count`, so its `albumCount` of 24 stands in.
  expect(ids.length).toBeGreaterThan(Number(first.count ?? 24) * 1.5);
  expect(new Set(ids).size).toBe(ids.length);
});

test('every search tip and every tag of a track finds something', () => {
  const { request } = world();
  const tips = request('/store/searchtips').results[0].tips.map(({ word }: Answer) => word);
  // Keeps the words that find nothing, so a failure names them.
  expect([...tips, ...TAGS].filter((keyword) => !request('/store/tssearch', { keyword }).totalCount)).toEqual(
    [],
  );
});

test('the next page is right after the entry at the cursor was deleted', () => {
  const { server, request } = world();
  const first = request('/album/list', { albumId: 'a1', count: 5 });
  server.world.remove('t1005');
  // The cursor is the place of the last track shown, not a number of entries to skip. Skipping
  // five of the remaining t1001 to t1004, t1006 and so on would start at t1007 and lose t1006.
  const second = request('/album/list', { albumId: 'a1', count: 5, maxIdx: 5 });
  expect(second.trackList[0].trackInfo.trackId).toBe('t1006');
  expect(second.synckey).not.toBe(first.synckey);
});

/** Actions of users, and what the next response must contain. A function gets the value before the action. */
const userActions: [
  string,
  (server: ReturnType<typeof createServer>) => void,
  (request: ReturnType<typeof world>['request']) => Answer,
  Answer,
][] = [
  [
    'liking a track',
    ({ world }) => world.like(LISTENER, 't1008', true),
    (request) => {
      const { isLike, likeCount } = request('/track/info', { trackId: 't1008' }).trackInfoExtra;
      return { isLike, likeCount };
    },
    [
      { isLike: false, likeCount: 2306 },
      { isLike: true, likeCount: 2307 },
    ],
  ],
  [
    'taking back the like of a review that was liked from the start',
    ({ world }) => world.like(LISTENER, 'r169-1', false),
    (request) => {
      // This like is part of the initial world, so taking it back has to lower the count from 128
      // to 127, not just clear the flag.
      const { isLike, likesCount } = request('/review/list', { type: 6, albumId: 'a169' }).reviews[0]
        .reviewLike;
      return { isLike, likesCount };
    },
    [
      { isLike: true, likesCount: 128 },
      { isLike: false, likesCount: 127 },
    ],
  ],
  [
    'following',
    ({ world }) => world.follow(LISTENER, [1002], true),
    (request) => request('/profile/user', { userVid: 1002 }).userInfo.isFollow,
    [0, 1],
  ],
  [
    'subscribing',
    ({ world }) => world.subscribe(LISTENER, 'a1', true),
    (request) => {
      const { isSubscribed, subscribeCnt } = request('/album/info', { albumId: 'a1' }).albumInfoExtra;
      const first = request('/subscribe/list', { type: 1 }).items[0].albumInfo.albumId === 'a1';
      return { isSubscribed, subscribeCnt, first };
    },
    [
      { isSubscribed: 0, subscribeCnt: 86400, first: false },
      { isSubscribed: 1, subscribeCnt: 86401, first: true },
    ],
  ],
  [
    'listening',
    ({ world }) => world.listen(LISTENER, 't1008', 44),
    (request) => {
      // Before anything is played, both fields are undefined. `toEqual` ignores undefined fields,
      // so `{}` matches.
      const { trackId, trackProgress } = request('/album/info', { albumId: 'a1' }).albumInfoExtra;
      return { trackId, trackProgress };
    },
    [{}, { trackId: 't1008', trackProgress: 44 }],
  ],
  [
    'rating an album with a few words',
    ({ world }) => world.addReview(LISTENER, { reviewType: 7, albumId: 'a169', text: '好', rating: 20 }),
    (request) => {
      const { poor, myRating } = request('/album/info', { albumId: 'a169' }).albumInfoExtra.albumRatingDetail;
      // Sends an old `synckey`. The new rating raises the version of this list, and `clearAll`
      // then tells the screen to drop the entries it holds.
      const list = request('/review/list', { type: 6, albumId: 'a169', synckey: 1 });
      return {
        poor,
        myRating,
        text: list.reviews[0].review.content.text.slice(0, 3),
        clearAll: list.clearAll,
      };
    },
    [
      { poor: 91, myRating: 0, text: '下班路', clearAll: false },
      { poor: 92, myRating: 20, text: '好', clearAll: true },
    ],
  ],
  [
    'answering a comment',
    ({ world }) => world.addComment(LISTENER, { reviewId: 'r169-1', text: '是的', toCommentId: 'r169-1c1' }),
    (request) => {
      // The reply must appear under the comment it answers, and it also counts towards the
      // review's total, from 62 to 63.
      const { commentsCount, comments } = request('/review/list', { type: 6, albumId: 'a169' }).reviews[0]
        .reviewComment;
      return [commentsCount, comments[0].subComments.map((reply: Answer) => reply.content.text)];
    },
    [
      [62, []],
      [63, ['是的']],
    ],
  ],
  [
    'deleting a review',
    ({ world }) => world.remove('r169-1'),
    (request) => request('/review/list', { type: 6, albumId: 'a169' }).reviews[0].reviewId,
    ['r169-1', 'r169-2'],
  ],
];

test.each(userActions)(
  '%s shows in the next response, also after a reload',
  (_, act, read, [before, after]) => {
    const { server, request } = world();
    expect(read(request)).toEqual(before);
    act(server);
    expect(read(request)).toEqual(after);

    // A second world stands for the reloaded page: it gets the change only from the saved data.
    // After `reset`, the same world must give the initial values again.
    const later = world();
    later.server.load(server.save());
    expect(read(later.request)).toEqual(after);
    later.server.reset();
    expect(read(later.request)).toEqual(before);
  },
);

test('a guest can neither like nor write, and changes nothing', () => {
  const { server } = world();
  const before = server.save();
  // Taken off the object, so these functions must work without `this`.
  const { like, follow, addReview } = server.world;
  expect(() => like(GUEST, 'r169-1', true)).toThrow();
  expect(() => follow(GUEST, [1002], true)).toThrow();
  expect(() => addReview(GUEST, { reviewType: 7, albumId: 'a1', rating: 100 })).toThrow();
  // Throwing is not enough: the viewer must be looked up before anything is written, or a failed
  // action would leave traces such as a used-up id.
  expect(server.save()).toEqual(before);
});

test('the same seed creates the same world, another seed a different one', () => {
  const read = (seed?: number) =>
    requests
      .filter(([path]) => path !== '/review/accuse')
      .map(([path, params]) => JSON.stringify(world(seed).request(path, params)));
  // Each request gets a fresh world, so the comparison does not depend on what earlier requests
  // changed. As text, the order of fields counts too.
  const first = read();
  expect(read()).toEqual(first);
  expect(read(2)).not.toEqual(first);
});

// The reason only has to occur in the message. `constructor` is a name that plain objects inherit,
// so looking up a path must not find inherited members.
test.each([
  ['/track/info', { trackId: 't68007' }, '-2413'],
  ['/track/info', { trackId: '' }, '-2413'],
  ['/album/info', { albumId: 'a999' }, 'a999'],
  ['/no/such/path', {}, '/no/such/path'],
  ['constructor', {}, 'constructor'],
])('%s %j fails and says why', (path, params, reason) => {
  expect(() => world().request(path, params)).toThrow(reason);
});

test('the screens accept every list of the server as valid, and keep its synckey', () => {
  const { request } = world();
  const lists = requests.filter(([path]) => /^\/(store|continue|notifications|mine|review\/list)/.test(path));
  // The key is set to 1 so that it is easy to see whether it was kept.
  const refused = lists.filter(
    ([path, params]) => keepSynckeyIfSound({ ...request(path, params), synckey: 1 }).synckey !== 1,
  );
  // The length is compared too, because a pattern that matched no paths would leave `refused`
  // empty and pass.
  expect([lists.length > 10, refused]).toEqual([true, []]);
  // Shows that the check can refuse: a name that is an array costs the response its key.
  expect(keepSynckeyIfSound({ list: [{ album: { name: ['x'] } }], synckey: 1 }).synckey).toBeUndefined();
});

test('a well-known author has thousands of followers, whom the author can list, find and follow back', () => {
  const { server, request } = world();
  const ask = (path: string, params: Params): Answer => request(path, params, PODCASTER);
  const { followerCnt } = ask('/profile/user', { userVid: PODCASTER }).userInfoExtra;
  const { friendList } = ask('/user/friend', { type: 'follower', count: 0 });
  expect(followerCnt).toBeGreaterThan(1000);
  // A count of 0 returns all followers at once. Their names must differ, because the search below
  // expects this one person as its first result.
  expect(new Set(friendList.map(({ user }: Answer) => user.name)).size).toBe(followerCnt);
  const { vid, name } = friendList.at(-1).user;
  expect(ask('/store/searchuser', { keyword: name }).results[0]).toMatchObject({ userInfo: { vid } });
  expect(ask('/profile/user', { userVid: vid }).userInfoExtra).toMatchObject({ followingCnt: 1 });
  server.world.follow(PODCASTER, [vid], true);
  const following = ask('/user/friend', { type: 'following', count: 0 }).friendList;
  // The person followed last comes first, and both flags are set because each now follows the
  // other.
  expect(following[0].user).toMatchObject({ vid, isFollow: 1, isFollowBy: 1 });
});
