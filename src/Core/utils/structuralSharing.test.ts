/*
 * Checks that `shareStructure` returns a value equal to the next answer while reusing the previous
 * objects. The two booleans of a case tell whether the whole answer and its first album are still
 * the previous objects.
 */
import { shareStructure } from './structuralSharing';

const previous = { albums: [{ id: 1, tags: ['a'] }, { id: 2 }], hasMore: true };

// `{ id: 2 }` and `{ name: undefined }` have one field each, and `name` reads as undefined in
// both, so the field's existence has to be compared too.
test.each([
  ['an equal answer', { hasMore: true, albums: [{ id: 1, tags: ['a'] }, { id: 2 }] }, [true, true]],
  ['another field', { ...previous, hasMore: false }, [false, true]],
  ['a field less', { albums: previous.albums }, [false, true]],
  [
    'an absent value in place of a field',
    { albums: [{ id: 1, tags: ['a'] }, { name: undefined }] },
    [false, true],
  ],
  ['another row', { albums: [{ id: 1, tags: ['a'] }, { id: 3 }], hasMore: true }, [false, true]],
  ['a row less', { albums: [{ id: 1, tags: ['a'] }], hasMore: true }, [false, true]],
  ['a changed first row', { albums: [{ id: 1, tags: ['b'] }, { id: 2 }], hasMore: true }, [false, false]],
])('%s keeps what has not changed', (_, next, [isSame, hasSameRow]) => {
  const kept = shareStructure<typeof next>(previous, next);
  expect(kept).toStrictEqual(next);
  expect([kept === previous, kept.albums[0] === previous.albums[0]]).toEqual([isSame, hasSameRow]);
});
