/*
 * Checks how reviews and comments become list rows: which replies appear, which fold row ends a
 * list and with what count, and where a new comment is inserted. Small factories build the
 * entities, and `names` shortens the rows to strings, so that an expected array reads like the
 * list from top to bottom. Server ids are the local ids in upper case, which shows in the
 * expectations which of the two a row carries.
 */
import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import commentUtil from './commentUtil';
import { rowKey } from './rows';
import type { CommentListItem } from './types';

const { flattenCommentListData, flattenComments, insertCommentToComments } = commentUtil;

/** The reply with this `idx` to review "a", or to the review named in the fields. */
const comment = (idx: number, fields: Comment = {}): Comment => ({
  _localId: `c${idx}`,
  commentId: `C${idx}`,
  reviewId: 'A',
  idx,
  rank: 1000 - idx,
  ...fields,
});
/**
 * Ranks fall as `idx` grows (999, 998, 997), so these lists are already in display order, highest
 * rank first.
 */
const comments = (count: number) => Array.from({ length: count }, (_, index) => comment(index + 1));

function review(id: string, reviewComment: Review['reviewComment'] = {}, fields: Review = {}): Review {
  const reviewId = id.toUpperCase();
  return { _localId: id, reviewId, review: { reviewId }, reviewComment, ...fields };
}

/** Content rows as their local ids, fold rows as kind and count. */
const names = (rows: CommentListItem[]) =>
  rows.map(({ type, localId, count }) => (count === undefined ? localId : `${type.slice(11)} ${count}`));

type Options = Omit<Parameters<typeof flattenCommentListData>[0], 'data'>;
/**
 * Element 3 of the result holds the rows. The three before it locate the target review and have
 * their own test below.
 */
const rowsOf = (reviews: Review[], options: Options = {}) =>
  flattenCommentListData({ data: { reviews }, backendFlatten: true, ...options })[3];

const gone = { isDel: 1 };

// Fold counts come from the larger of `commentsCount` and the loaded length. Four loaded of 9 fold
// after the first: 9 - 0 - 1 = 8. Opened, they leave 9 - 4 = 5. A deleted entry is skipped but
// keeps its position, so with four entries `c1` is at position 1 and 4 - 1 - 1 = 2 remain. The
// "more" row is added while handling the last entry, hence there is none if that entry is deleted
// or the list is empty.
test.each<[string, Review['reviewComment'], boolean, string[]]>([
  ['four fold', { comments: comments(4), commentsCount: 9 }, false, ['c1', 'Expand 8']],
  [
    'three do not',
    { comments: comments(3), commentsCount: 5, hasMore: 1 },
    false,
    ['c1', 'c2', 'c3', 'More 2'],
  ],
  [
    'opened',
    { comments: comments(4), commentsCount: 9, hasMore: 1 },
    true,
    ['c1', 'c2', 'c3', 'c4', 'More 5'],
  ],
  [
    'a deleted first entry counts',
    { comments: [comment(0, gone), ...comments(3)] },
    false,
    ['c1', 'Expand 2'],
  ],
  [
    'a deleted last one takes the more row',
    { comments: [comment(1), comment(2, gone)], hasMore: 1 },
    false,
    ['c1'],
  ],
  ['none are loaded', { commentsCount: 5, hasMore: 1 }, false, []],
  [
    'each once, by rank, those without last',
    {
      topComments: [comment(3, { rank: undefined })],
      hotComments: [comment(2)],
      comments: [null, ...comments(2)],
    },
    false,
    ['c1', 'c2', 'c3'],
  ],
])('replies under a review: %s', (_, reviewComment, isOpened, expected) => {
  const rows = rowsOf([review('a', reviewComment)], { unfoldReviewIds: isOpened ? ['a'] : [] });
  expect(names(rows)).toEqual(['a', ...expected]);
});

test('a list shows at most 200 comments', () => {
  const rows = rowsOf([review('a', { comments: comments(250), commentsCount: 260, hasMore: 1 })], {
    unfoldReviewIds: ['a'],
  });
  // Row 0 is the review, so index 200 is the 200th comment. The detail row counts from the
  // server's total: 260 - 200 = 60.
  expect(names(rows).slice(200)).toEqual(['c200', 'Detail 60']);
  expect(new Set(rows.map(rowKey)).size).toBe(rows.length);
});

test('reviews without a rank come first, and each appears only in its first section', () => {
  const [a, b, c, d, e] = [0, 5, undefined, 9, 5].map((rank, index) => review('abcde'[index], {}, { rank }));
  // A rank of 0 counts as no rank, so `a` and `c` lead in their given order. `b` and `e` tie at 5
  // and keep theirs.
  expect(names(rowsOf([a, b, c, d, e]))).toEqual(['a', 'c', 'd', 'b', 'e']);
  // `e` is in all three lists and stays in the top one, the only section that sets `isTopping`.
  // `d` is dropped because `delReviews` names its server id.
  const data = { topReviews: [e], hotReviews: [e, b], reviews: [a, b, d, e], delReviews: ['D'] };
  const rows = flattenCommentListData({ data })[3];
  expect(rows.map(({ localId, isTopping }) => [localId, isTopping])).toEqual([
    ['e', true],
    ['b', undefined],
    ['a', undefined],
  ]);
});

test('the target review is unfolded in its section, or added after the hot reviews', () => {
  const targetReview = review('a', { comments: comments(4), targetComment: { commentId: 'C3' } });
  const find = (data: object) =>
    flattenCommentListData({ data, targetReview, backendFlatten: true }).slice(0, 3);
  const [b, c] = [review('b'), review('c')];
  // The numbers are row indexes of the target review and the target comment. After `b` and `c` the
  // review is at 2 and its third reply at 5. Folded, its four replies would end after `c1`, and
  // `C3` would have no row.
  expect(find({ topReviews: [b], hotReviews: [c, targetReview] })).toEqual([true, 2, 5]);
  expect(find({ hotReviews: [b], reviews: [c] })).toEqual([false, 1, 4]);
  expect(find({ reviews: [b], delReviews: ['A'] })).toEqual([false, -1, -1]);
});

test('each review keeps the totals of its own reply request', () => {
  const listed = (id: string, idx: number) =>
    review(id, { comments: [comment(idx, { reviewId: id.toUpperCase() })], commentsCount: 7, hasMore: 1 });
  const extraCommentsObj = {
    extraComments: [comment(2), comment(12, { reviewId: 'B' })],
    totals: { A: { hasMore: 1, commentsCount: 30 }, B: { hasMore: 0, commentsCount: 2 } },
  };
  // A has 30 - 2 = 28 left by its own request, and B has no more. C made no request and keeps the
  // listed total: 7 - 1 = 6.
  const rows = rowsOf([listed('a', 1), listed('b', 11), listed('c', 21)], { extraCommentsObj });
  expect(names(rows)).toEqual(['a', 'c1', 'c2', 'More 28', 'b', 'c11', 'c12', 'c', 'c21', 'More 6']);
});

test("the viewer's own replies do not hide that others are still to be loaded", () => {
  const own = review(
    'a',
    { comments: [comment(1)], commentsCount: 5, hasMore: 1 },
    { _local_extra_data: { localComments: [comment(40), comment(41)] } },
  );
  const extraCommentsObj = {
    extraComments: [comment(2)],
    totals: { A: { hasMore: 1, commentsCount: 3 } },
  };
  // The requested total of 3 is below the four loaded replies, so a plain difference would give 0
  // and the fold row would draw nothing. A count of 1 keeps it on screen while `hasMore` is set.
  const options = { extraCommentsObj, unfoldReviewIds: ['a'] };
  expect(names(rowsOf([own], options))).toEqual(['a', 'c1', 'c2', 'c40', 'c41', 'More 1']);
});

test.each([{ idx: undefined, rank: undefined }, {}])(
  'a reply written on this phone is not used as a cursor: %j',
  (fields) => {
    const localComments = [comment(40, fields)];
    const own = review(
      'a',
      { comments: comments(2), commentsCount: 40, hasMore: 1 },
      { _local_extra_data: { localComments } },
    );
    // A text copy from before the call, since the object compared with itself would show no
    // change.
    const before = JSON.stringify(own);
    const rows = rowsOf([own]);
    expect(names(rows)).toEqual(['a', 'c1', 'c2', 'c40', 'More 37']);
    // The cursor is the `idx` of the last reply that came from the server, 2, even if the local
    // reply has an `idx` of 40. The count does include the local one: 40 - 3 = 37.
    expect(rows.at(-1)?.maxIdx).toBe(2);
    expect(JSON.stringify(own)).toBe(before);
  },
);

test('in a nested list only replies fold, with the local id of their parent as key', () => {
  const parent = comment(9, { subComments: comments(5), subCommentsCount: 8 });
  const nested = {
    isRoot: true,
    reviewId: 'A',
    localReviewId: 'a',
    comments: [parent, ...[6, 7, 8].map((idx) => comment(idx))],
  };
  // The four top-level comments exceed the folding limit but stay open. Under `c9`, 8 - 0 - 1 = 7
  // replies are folded.
  const [folded] = flattenComments(nested);
  expect(names(folded)).toEqual(['c9', 'c1', 'Expand 7', 'c6', 'c7', 'c8']);
  expect(folded[2]).toMatchObject({ localId: 'a', parentCommentId: 'c9' });
  // The key for unfolding is the parent's local id, while the "more" row carries its server id
  // `C9` as `localId`. Row 6 follows the parent and five replies, with 8 - 5 = 3 to load.
  const [opened] = flattenComments({ ...nested, unfoldReviewIds: ['c9'] });
  expect(opened[6]).toMatchObject({ localId: 'C9', maxIdx: 5, count: 3 });
});

// `c9(c1 c2)` means a top-level comment with two replies. With `append`, the server id in
// `parentCommentId` picks the parent and the new reply goes last, although `localToCommentId`
// names `c1`.
test.each<[string, Comment, object, string]>([
  ['a new comment goes first', {}, {}, 'c5() c9(c1 c2)'],
  ['a reply to a comment goes before its other replies', { localToCommentId: 'c9' }, {}, 'c9(c5 c1 c2)'],
  ['a reply to a reply follows it', { localToCommentId: 'c1' }, {}, 'c9(c1 c5 c2)'],
  [
    'a reply to a comment that is not in the list goes first',
    { localToCommentId: 'c7' },
    {},
    'c5() c9(c1 c2)',
  ],
  [
    'a fetched reply goes last',
    { localToCommentId: 'c1' },
    { append: true, parentCommentId: 'C9' },
    'c9(c1 c2 c5)',
  ],
  ['a deleted comment is not inserted', gone, {}, 'c9(c1 c2)'],
])('in a tree, %s', (_, fields, options, expected) => {
  const parent = comment(9, { subComments: comments(2) });
  const [tree] = insertCommentToComments({ comment: comment(5, fields), comments: [parent], ...options });
  const text = tree.map(
    (one) => `${one?._localId}(${(one?.subComments ?? []).map((reply) => reply?._localId).join(' ')})`,
  );
  expect(text.join(' ')).toBe(expected);
  // The new reply must go into a copy; the parent passed in keeps its two replies.
  expect(parent.subComments).toHaveLength(2);
});
