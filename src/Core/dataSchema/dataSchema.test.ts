/*
 * Runs the real templates through `normalize` and `denormalize`. Normalising moves nested users,
 * comments and tracks into a table per entity and leaves their ids behind; denormalising puts them
 * back. The cases cover merging, missing ids and null relations, then the object identity that
 * repeated reads must keep, and finally the names of the templates themselves.
 */
import { denormalize, normalize } from 'src/Common/NativeModelManager/normalize';
import type { Template } from 'src/Common/NativeModelManager/OVEntity';
import * as dataSchema from '.';
import { albumSchema, reviewLocalSchema, reviewSchema, supportedTemplates, userSchema } from '.';

const lin = { vid: 5, name: '林溪' };

/**
 * User 5 and comment 201 occur several times with different fields, so the test can tell whether
 * the occurrences are merged or overwrite each other.
 */
const review = {
  _localId: '101',
  review: { content: { text: '好听' }, author: { ...lin, isV: 1 } },
  reviewLike: {
    likesCount: 2,
    likes: [
      { vid: 7, name: '阿木' },
      { ...lin, isFollow: 1 },
    ],
  },
  reviewComment: {
    comments: [{ _localId: '201', author: lin, subComments: [{ _localId: '202', replyUser: { vid: 7 } }] }],
    hotComments: [{ _localId: '201', likesCount: 3 }],
    topComments: null,
  },
  _local_extra_data: { localComments: [{ _localId: '203', author: lin }] },
};

test('a review is normalised into users and comments, and can be denormalised again', () => {
  const { result, entities } = normalize(review, reviewLocalSchema);
  expect(result).toBe('101');
  // Integer-like keys are listed in ascending order by the language, so this checks which comments
  // exist, not the order in which they were found.
  expect(Object.keys(entities.comment)).toEqual(['201', '202', '203']);
  // User 5 has `isV` from the author and `isFollow` from the likes: later occurrences add fields
  // and remove none.
  expect(entities.user).toEqual({ 5: { ...lin, isV: 1, isFollow: 1 }, 7: { vid: 7, name: '阿木' } });
  expect(entities.review['101']).toEqual({
    _localId: '101',
    review: { content: { text: '好听' }, author: 5 },
    reviewLike: { likesCount: 2, likes: [7, 5] },
    reviewComment: { comments: ['201'], hotComments: ['201'], topComments: null },
    _local_extra_data: { localComments: ['203'] },
  });

  const whole = denormalize<typeof review>('101', reviewLocalSchema, entities);
  // The 3 likes come from the entry in `hotComments`, since both lists point to the one stored
  // comment 201.
  expect(whole.reviewComment.comments[0]).toMatchObject({
    likesCount: 3,
    author: { name: '林溪', isFollow: 1 },
    subComments: [{ _localId: '202', replyUser: { name: '阿木' } }],
  });
});

test('normalising also works with a template that has been sent as JSON', () => {
  const answer = { synckey: 3, reviews: [review] };
  const template = { reviews: [reviewLocalSchema] };
  // After the round trip the template is plain data without `OVEntity` instances, so normalising
  // may rely only on what JSON keeps.
  expect(normalize(answer, JSON.parse(JSON.stringify(template)))).toEqual(normalize(answer, template));
});

// `reviewSchema` identifies reviews by `reviewId`. The last case has none, so the reviews stay
// inline while the author is still moved out and replaced by 5.
test.each<[string, unknown, Template, unknown, object]>([
  ['nothing', undefined, reviewLocalSchema, undefined, {}],
  [
    'a relation that is null',
    { _localId: '1', reviewLike: null },
    reviewLocalSchema,
    '1',
    { review: { 1: { _localId: '1', reviewLike: null } } },
  ],
  ['ids in place of users', { users: [5, '7'] }, { users: [userSchema] }, { users: [5, '7'] }, {}],
  [
    'reviews without an id yet',
    [{ text: 'a', review: { author: lin } }, { text: 'b' }],
    [reviewSchema],
    [{ text: 'a', review: { author: 5 } }, { text: 'b' }],
    { user: { 5: lin } },
  ],
])('%s: no entity is invented and no data is lost', (_name, data, template, result, tables) => {
  const normal = normalize(data, template);
  expect(normal).toEqual({ result, entities: tables });
  // Normalising a result again must change nothing and find no entities, because ids are left as
  // they are.
  expect(normalize(normal.result, template)).toEqual({ result, entities: {} });
});

test('a review without an id keeps its author', () => {
  const unsent = [{ text: 'a', review: { author: lin } }, { text: 'b' }];
  const { result, entities } = normalize(unsent, [reviewSchema]);
  expect(denormalize(result, [reviewSchema], entities)).toEqual(unsent);
});

test('an unknown author becomes undefined, one stored as null stays null', () => {
  const stored = { review: { 1: { _localId: '1', review: { text: 'a', author: 9 } } } };
  // `toStrictEqual` also compares undefined keys, so `author` has to be left out altogether, not
  // merely set to undefined.
  expect(denormalize('1', reviewLocalSchema, stored)).toStrictEqual({ _localId: '1', review: { text: 'a' } });
  expect(denormalize('1', reviewLocalSchema, { ...stored, user: { 9: null } })).toMatchObject({
    review: { author: null },
  });
  // Every plain object inherits `constructor`, so a lookup that did not check for own keys would
  // return a function here.
  expect(denormalize('constructor', reviewLocalSchema, stored)).toBeUndefined();
});

test("an album's tracks and their extras are stored in separate tables", () => {
  const album = {
    albumId: 'a1',
    trackList: [{ trackInfo: { trackId: 't1' }, trackInfoExtra: { trackId: 't1', rankIdx: 1 } }],
  };
  // Both records have the id t1. A shared table would merge them, and `rankIdx` would end up in
  // the track's own record.
  expect(normalize(album, albumSchema).entities).toEqual({
    album: { a1: { albumId: 'a1', trackList: [{ trackInfo: 't1', trackInfoExtra: 't1' }] } },
    trackInfo: { t1: { trackId: 't1' } },
    trackInfoExtra: { t1: { trackId: 't1', rankIdx: 1 } },
  });
});

test('unchanged entities keep their identity when they are read again', () => {
  const { entities } = normalize(
    [review, { _localId: '102', review: { author: { vid: 7 } } }],
    [reviewLocalSchema],
  );
  // Passed to every read, so that results from an earlier read can be reused.
  const memory = { resolved: new WeakMap() };
  const read = (tables: typeof entities) =>
    denormalize<(typeof review)[]>(['101', '102'], [reviewLocalSchema], tables, memory);
  const before = read(entities);
  // The outer object is new but the tables in it are not, so the same review must come back.
  expect(read({ ...entities })[0]).toBe(before[0]);

  // Replaces only user 5. Review 102 refers to user 7 alone and keeps its identity. Review 101 has
  // to be rebuilt for its author, yet the like of user 7 inside it remains the same object.
  const after = read({ ...entities, user: { ...entities.user, 5: { ...lin, name: '林夕' } } });
  expect(after[1]).toBe(before[1]);
  expect(after[0].review.author.name).toBe('林夕');
  expect(after[0].reviewLike.likes[0]).toBe(before[0].reviewLike.likes[0]);
});

test('each template has a unique name for the host, and each type has the name of its entity', () => {
  const { supportedTemplates: _, ...templates } = dataSchema;
  const names = Object.values(templates).map((template) => template._uuid);
  // Counts the exported templates, so it has to be raised with each new one. Two templates with
  // the same name would make the set smaller.
  expect(new Set(names).size).toBe(16);
  for (const [type, template] of Object.entries(supportedTemplates)) {
    expect(template._key).toBe(type);
  }
});
