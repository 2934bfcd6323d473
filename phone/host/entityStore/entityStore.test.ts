/*
 * Checks the entity store by writing records and reading them back. Each test gets a new store,
 * whose reports are appended to one shared list; a test empties that list when only later changes
 * matter. Many cases store the same sample review, whose nested users and comment become entities
 * of their own.
 */
import type { Template } from 'src/Common/NativeModelManager/OVEntity';
import {
  albumInfoSchema,
  commentSchema,
  reviewLocalSchema,
  reviewSchema,
  userSchema,
} from 'src/Core/dataSchema';
import { type EntityChange, EntityStore } from '.';

let changes: EntityChange[] = [];
let store: EntityStore;

beforeEach(() => {
  changes = [];
  // The callback looks up the variable at each report, so a test may assign a new array to it and
  // still receive what follows.
  store = new EntityStore((more) => changes.push(...more));
});

const mei = { vid: 42, name: '林溪' };
/**
 * User 42 occurs twice, as author with a name and as liker with isFollow. Both records merge into
 * one stored user.
 */
const review = {
  reviewId: 'r1',
  review: { content: { text: '好听' }, author: mei },
  reviewComment: { comments: [{ commentId: 'c1', author: { vid: 7, name: '老王' }, subComments: [] }] },
  reviewLike: { likes: [{ vid: 42, isFollow: 1 }], likesCount: 1 },
};

test('a stored response is returned completely, with a local id on every entity', () => {
  const answer = store.store(
    { reviews: [review], hasMore: true, album: { albumId: 'a1' } },
    { reviews: [reviewSchema], album: albumInfoSchema },
  );
  // The answer has the fields that were sent plus local ids. The author therefore has no isFollow
  // here, although the stored user has it. Albums and users take the server's id as local id,
  // while reviews and comments get a generated one.
  expect(answer).toEqual({
    hasMore: true,
    album: { albumId: 'a1', _localId: 'a1' },
    reviews: [
      {
        ...review,
        _localId: expect.any(String),
        review: { content: { text: '好听' }, author: { ...mei, _localId: '42' } },
        reviewComment: {
          comments: [
            {
              commentId: 'c1',
              _localId: expect.any(String),
              author: { vid: 7, name: '老王', _localId: '7' },
              subComments: [],
            },
          ],
        },
        reviewLike: { likes: [{ vid: 42, isFollow: 1, _localId: '42' }], likesCount: 1 },
      },
    ],
  });
});

test('a user in two places is one entity, and a change of it shows in the review that refers to it', () => {
  store.put('review', [review]);
  expect(store.get('review', 'r1')).toHaveProperty('review.author', { ...mei, isFollow: 1, _localId: '42' });
  // This record lacks isFollow. Merging keeps stored fields that a new record does not mention, so
  // the value 1 from the like remains.
  store.put('user', [{ vid: 42, name: '林溪溪' }]);
  expect(store.get('review', 'r1')).toHaveProperty('review.author.name', '林溪溪');
  expect(store.get('review', 'r1')).toHaveProperty('review.author.isFollow', 1);
});

test.each<[string, unknown, Template, unknown]>([
  ['null in the place of an unknown id', { user: [42, 99] }, { user: [userSchema] }, { user: [mei, null] }],
  ['no field for an unknown single place', { user: 99, title: 'x' }, { user: userSchema }, { title: 'x' }],
  ['ids as numbers or texts', { user: ['42'] }, { user: [userSchema] }, { user: [mei] }],
  ['fields that no template names as they came', { ids: ['42'], count: 0 }, {}, { ids: ['42'], count: 0 }],
  [
    'an own template, by entity name and not by field',
    { tracklist: 't1' },
    { tracklist: { _key: 'trackList', _idAttribute: 'tracklistId', schema: {} } },
    { tracklist: { tracklistId: 't1', name: '晨读' } },
  ],
  [
    'nothing for nothing',
    { user: null, list: [] },
    { user: userSchema, list: [userSchema] },
    { user: null, list: [] },
  ],
])('reading gives %s', (_, origin, template, expected) => {
  store.put('user', [mei]);
  store.put('trackList', [{ tracklistId: 't1', name: '晨读' }]);
  // Dropping the local ids lets the table list plain records. The round trip keeps null, so an
  // unknown id in a list remains visible.
  const read = JSON.parse(
    JSON.stringify(store.read(origin, template), (key, value) => (key === '_localId' ? undefined : value)),
  );
  expect(read).toEqual(expected);
});

test('reviews and the comments stored beside them can be read by local id', () => {
  const [kept] = store.store([review], [reviewSchema]) as unknown as { _localId: string }[];
  const [comment] = store.store([{ commentId: 'c9' }], [commentSchema]) as unknown as {
    _localId: string;
  }[];
  store.update('review', kept._localId, () => ({ _local_extra_data: { localComments: [comment._localId] } }));
  // The record has no local id, so it is matched by r1 and merged. The list of local comments must
  // survive that.
  store.put('review', [{ reviewId: 'r1', rank: 5 }]);

  const template = [reviewLocalSchema];
  // This template identifies reviews by local id, so the lookup does not fall back to server ids
  // and r1 gives null.
  expect(store.read(['r1'], template)).toEqual([null]);
  expect(store.read([kept._localId], template)).toMatchObject([
    { reviewId: 'r1', rank: 5, _local_extra_data: { localComments: [{ commentId: 'c9' }] } },
  ]);
});

test('a template without relations still returns complete records, never references', () => {
  store.put('album', [{ albumId: 'a1', trackList: [{ trackInfo: { trackId: 't1', title: '第一集' } }] }]);
  expect(store.read('a1', { _key: 'album', _idAttribute: 'albumId', schema: {} })).toMatchObject({
    trackList: [{ trackInfo: { trackId: 't1', title: '第一集' } }],
  });
});

test('each changed type is reported once, with ids as texts; unchanged types are not reported', () => {
  store.put('review', [review]);
  const localId = store.get('review', 'r1')?._localId;
  expect(changes.map(({ type }) => type).sort()).toEqual(['comment', 'review', 'user']);
  expect(changes).toContainEqual({ type: 'review', action: 'update', localId: [localId], remoteId: ['r1'] });
  // User 42 is merged twice, but changed ids are collected in a set, so it is listed once.
  expect(changes).toContainEqual({
    type: 'user',
    action: 'update',
    localId: ['42', '7'],
    remoteId: ['42', '7'],
  });

  changes = [];
  // Merging the same data gives records equal to the stored ones. Nothing is noted as changed, and
  // the callback is not called at all.
  store.put('review', [review]);
  expect(changes).toEqual([]);
});

test('a deleted comment disappears from its review, which counts as updated', () => {
  store.put('review', [review]);
  changes = [];
  store.remove('comment', ['c1']);
  expect(store.get('review', 'r1')).toMatchObject({ reviewComment: { comments: [] } });
  // Removed entities are reported first with the action of the removal. Records that lost a
  // reference follow as updates.
  expect(changes).toMatchObject([
    { type: 'comment', action: 'delete', remoteId: ['c1'] },
    { type: 'review', action: 'update', remoteId: ['r1'] },
  ]);
});

test('an answer does not bring back a comment that was deleted after its request, but a later answer may', () => {
  store.put('review', [review]);
  // The number is copied before the deletion, as a request would do: it is 0 here, and the
  // deletion becomes action 1. Since 1 is newer than 0, the first answer loses the comment. The
  // second answer is stored with 1 and keeps it.
  const { latestAction } = store;
  store.remove('comment', ['c1']);
  const template = { reviews: [reviewSchema] };
  const late = store.storeAnswer({ reviews: [review] }, template, latestAction);
  expect(late).toMatchObject({ reviews: [{ reviewId: 'r1', reviewComment: { comments: [] } }] });
  expect(store.get('comment', 'c1')).toBeUndefined();
  store.storeAnswer({ reviews: [review] }, template, store.latestAction);
  expect(store.get('comment', 'c1')).toMatchObject({ commentId: 'c1' });
});

test('a review written on the phone keeps its local id after the server has given it an id', () => {
  store.put('review', [{ _localId: '900', review: { content: { text: '新' } } }]);
  // Entry 900 has no server id yet, so it may take r9. Storing 900 also moved the counter to 901,
  // which r10 then gets.
  store.put('review', [{ _localId: '900', reviewId: 'r9' }]);
  store.put('review', [{ reviewId: 'r10' }]);
  expect(store.get('review', 'r9')).toMatchObject({ _localId: '900', review: { content: { text: '新' } } });
  expect(store.get('review', 'r10')?._localId).not.toBe('900');
});

test('the saved state can be loaded again, local ids included', () => {
  store.put('review', [review]);
  const held = store.get('review', 'r1');
  const next = new EntityStore(() => {});
  next.load(JSON.parse(JSON.stringify(store.save())));
  expect(next.get('review', 'r1')).toEqual(held);
  // The counter is saved too. Starting again at 1 would sooner or later give a new review the
  // local id of a stored one.
  next.put('review', [{ reviewId: 'r2' }]);
  expect(next.get('review', 'r2')?._localId).not.toBe(held?._localId);
});
