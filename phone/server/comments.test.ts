/*
 * Tests how reviews and comments are listed, managed and hidden, and how a free album is received.
 * Each test builds its own world, so its changes do not reach the others. Changes are made either
 * by a request, which passes the server's permission checks, or directly on server.world, and the
 * lists are then requested again to see the effect.
 */
import { createServer } from './index';

const [LISTENER, PODCASTER] = [1001, 1002];

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

function world() {
  const server = createServer({ now: () => Date.UTC(2025, 5, 20, 4) });
  const get = (path: string, params: object, viewer = LISTENER): Answer =>
    server.answer({ path, params: { ...params }, viewer });
  const post = (path: string, body: object, viewer = LISTENER): Answer =>
    server.answer({ path, body: { ...body }, viewer });
  // A synckey of 0 stands for a phone that has no comments yet. Extra params are spread last, so
  // they can replace it.
  const firstPage = (trackId: string, params = {}) =>
    get('/review/list', { type: 2, trackId, synckey: 0, ...params });
  return { server, get, post, firstPage };
}

const ids = (reviews: Answer[]) => reviews.map(({ reviewId }) => reviewId);

test('a first page contains the latest comments only if the track’s comments have changed', () => {
  const { server, firstPage } = world();
  const first = firstPage('t1008');
  // Repeats the request as a phone that already holds the first page, with that page's synckey and
  // last rank.
  const again = () => firstPage('t1008', { synckey: first.synckey, lastRank: first.reviews.at(-1).rank });
  // Nothing has changed, so no reviews are sent again, but the top review still is.
  expect(again()).toMatchObject({ reviews: [], clearAll: 0, topReviews: [{ reviewId: 'm1008-120' }] });
  // A reply to one review is enough to count as a change. The page is then sent whole, with
  // clearAll set, and in the same order as before.
  server.world.addComment(LISTENER, { reviewId: 'm1008-5', text: '是的' });
  expect(again().clearAll).toBe(1);
  expect(ids(again().reviews)).toEqual(ids(first.reviews));
});

test('a comment has the same rank and idx in flat and in nested lists, also after a deletion', () => {
  const { server, get } = world();
  // Sorting by rank makes lists of different structure comparable.
  const places = (comments: Answer[]) =>
    comments.map(({ commentId, rank, idx }) => ({ commentId, rank, idx })).sort((a, b) => b.rank - a.rank);
  const reviewId = 'm1008-301';
  const flat = places(get('/review/getcomment', { reviewId, mode: 1, count: 99 }).reviewComment.comments);
  // The highest rank has idx 1, and the numbers run on without gaps to 32.
  expect(flat.map(({ idx }) => idx)).toEqual(Array.from({ length: 32 }, (_, place) => place + 1));
  // The flat list was read before this removal. The nested one must still match it, so the
  // remaining comments may not be renumbered.
  server.world.remove(flat[0].commentId);
  const nested = get('/review/getcomment', { reviewId, count: 99 }).reviewComment.comments;
  expect(nested.length).toBeGreaterThan(10);
  expect(flat).toEqual(
    expect.arrayContaining(places(nested.flatMap((one: Answer) => [one, ...one.subComments]))),
  );
});

test("only the album's author manages comments, and the phone can delete one that the server has already deleted", () => {
  const { server, post, firstPage } = world();
  const reviewId = firstPage('t169012').reviews[1].reviewId;
  // The default viewer is not the album's author and is refused; the same request from the
  // podcaster puts the review at the top.
  expect(post('/review/manage', { reviewId, type: 1 }).succ).toBe(0);
  post('/review/manage', { reviewId, type: 1 }, PODCASTER);
  expect(ids(firstPage('t169012').topReviews)).toEqual([reviewId]);
  post('/review/manage', { reviewId, type: 2 }, PODCASTER);
  server.world.remove(reviewId);
  // The removed review is still named in delReviews, which is how the phone learns to drop its own
  // copy.
  expect(firstPage('t169012')).toMatchObject({ topReviews: [], delReviews: [reviewId] });
});

test('only its author still sees a hidden review', () => {
  const { get, post } = world();
  const isListed = (viewer: number) =>
    ids(get('/review/list', { type: 6, albumId: 'a75' }, viewer).reviews).includes('r75-1');
  // A value of 1 hides the review from others, and 2 shows it again.
  post('/review/admin', { reviewId: 'r75-1', op_private: 1 });
  expect([isListed(LISTENER), isListed(PODCASTER)]).toEqual([true, false]);
  post('/review/admin', { reviewId: 'r75-1', op_private: 2 });
  expect(isListed(PODCASTER)).toBe(true);
});

test('a free album is received once, and is not offered again', () => {
  const { get, post } = world();
  const offered = () =>
    get('/welfare/aftertimelimit', { albumId: 'a44', trackId: 't44004' }).welfares.map(
      ({ albumInfo }: Answer) => albumInfo?.albumId,
    );
  // Two offers are expected, the second of which has no album.
  expect(offered()).toEqual(['a44', undefined]);
  expect([1, 2].map(() => post('/album/free_recv', { albumId: 'a44' }).succ)).toEqual([1, 0]);
  expect(offered()).not.toContain('a44');
});
