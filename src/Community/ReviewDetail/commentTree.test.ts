/*
 * Checks how a review's comments become a tree and then rows, using small made-up comments.
 * `layOut` runs both steps as one and turns the rows into a short string, so that order, folding
 * and duplicates can be compared at a glance. The cases cover merged replies, the position of the
 * target comment and the total count.
 */
import type { Comment } from 'src/Common/NativeModelManager/records';
import { expectError } from 'tests/expectError';
import { buildCommentTree, countComments, flattenCommentTree } from './commentTree';

/**
 * The server id is the local id in capitals, so `a` and `A` name the same comment but a mix-up of
 * the two kinds of id would show.
 */
const comment = (id: string, fields: Comment = {}): Comment => ({
  _localId: id,
  commentId: id.toUpperCase(),
  reviewId: 'R',
  ...fields,
});
/**
 * `parent('a', 2, 30)` has the replies a1 and a2, with `idx` 1 and 2, but claims 30 in total.
 */
const parent = (id: string, loaded: number, subCommentsCount = loaded) =>
  comment(id, {
    subComments: Array.from({ length: loaded }, (_, index) =>
      comment(`${id}${index + 1}`, { idx: index + 1 }),
    ),
    subCommentsCount,
  });

type Sources = Partial<Parameters<typeof buildCommentTree>[0]> & {
  localComments?: Comment[];
  targetCommentId?: string;
};

function layOut({ localComments, ...sources }: Sources) {
  const review = { reviewId: 'R', _localId: 'r', _local_extra_data: { localComments } };
  const tree = buildCommentTree({ review, commentList: [], fetchedReplies: [], ...sources });
  const [rows, index] = flattenCommentTree(tree, {
    ...sources,
    reviewId: 'R',
    localReviewId: 'r',
    unfoldReviewIds: [],
  });
  // A row without a comment stands for folded replies and is written as its count, such as `+8`.
  return {
    tree,
    rows,
    index,
    names: rows.map(({ comment: shown, count }) => shown?._localId ?? `+${count}`).join(' '),
  };
}

// x is dropped because its parent is missing, the second a2 and b because they are already in the
// tree, and `other` because it belongs to another review. Two of b's three replies are shown,
// which leaves +1.
test('further replies are added, and a local reply appears only once when the server sends it too', () => {
  const own = comment('a2', { localToCommentId: 'a' });
  const { names } = layOut({
    commentList: [parent('a', 1, 2), null, parent('b', 1, 3)],
    fetchedReplies: [
      { parentCommentId: 'A', comment: own },
      { parentCommentId: 'B', comment: comment('b2') },
      { parentCommentId: 'GONE', comment: comment('x') },
    ],
    localComments: [comment('new'), own, comment('b'), comment('other', { reviewId: 'S' })],
  });
  expect(names).toBe('new a a1 a2 b b1 b2 +1');
});

// Of 30 replies, two from the server and one local are visible, hence +27. The local reply's `idx`
// of 30 must not become `maxIdx`, or the replies from 3 on would be skipped.
test("the next replies are requested after the server's last reply, not after a local one", () => {
  const localComments = [comment('own', { localToCommentId: 'a2', idx: 30 })];
  const { rows, names } = layOut({ commentList: [parent('a', 2, 30)], localComments });
  expect(names).toBe('a a1 a2 own +27');
  expect(rows.at(-1)?.maxIdx).toBe(2);
});

/**
 * Folded, such a parent shows one reply and +8. Unfolded, it shows all five loaded replies and +4.
 */
const [a, z] = [parent('a', 5, 9), parent('z', 5, 9)];

// The columns are the case, the sources, the expected rows and the target's index. Parent z is not
// in the page, so it is put in front and unfolded, which makes z4 visible at index 4. A reply that
// is still not visible gets its own row right after its parent, at index 1.
test.each<[string, Sources, string, number]>([
  ['a listed comment', { targetCommentId: 'A', targetComment: a }, 'a a1 +8', 0],
  [
    'a reply behind the fold',
    { targetCommentId: 'A7', targetComment: a, targetSubComment: comment('a7') },
    'a a7 a1 +8',
    1,
  ],
  [
    'a reply without a local id',
    { targetCommentId: 'A7', targetComment: a, targetSubComment: { commentId: 'A7' } },
    'a a1 +8',
    -1,
  ],
  [
    'a reply of a parent beyond the page',
    { targetCommentId: 'Z4', targetComment: z },
    'z z1 z2 z3 z4 z5 +4 a a1 +8',
    4,
  ],
  [
    'a late reply of such a parent',
    { targetCommentId: 'Z8', targetComment: z, targetSubComment: comment('z8') },
    'z z8 z1 z2 z3 z4 z5 +4 a a1 +8',
    1,
  ],
])('the target is %s', (target, sources, expected, targetIndex) => {
  if (target.includes('without a local id')) {
    expectError(/no comment localId/);
  }
  const { rows, names, index } = layOut({ commentList: [a], ...sources });
  expect([names, index]).toEqual([expected, targetIndex]);
  // The row inserted for a target must carry the review's local id like the others; rows of folded
  // replies have no comment and are exempt.
  expect(rows.filter((row) => row.comment && row.localReviewId !== 'r')).toEqual([]);
});

// The known comments are (1 + 3) + (1 + 4) = 9, so a stated count of 5 is raised to 9 while 12
// stays.
test("the comment count is the review's own, unless more comments are known", () => {
  const { tree } = layOut({ commentList: [parent('a', 1, 3), parent('b', 0, 4)] });
  expect([5, 12].map((commentsCount) => countComments(tree, { reviewComment: { commentsCount } }))).toEqual([
    9, 12,
  ]);
});
