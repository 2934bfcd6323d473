import { changedPlaces, moveEntry } from './order';

// The track numbers have a gap, which stays at its position.
const loaded = [1, 2, 5].map((trackIdx, at) => ({ trackInfo: { trackId: 'ABC'[at], trackIdx } }));

test.each([
  [2, 0, 'C1 A2 B5'],
  [1, 2, 'C2 B5'],
  [1, 1, ''],
])('a move from %i to %i sends "%s"', (from, to, changes) => {
  const sent = changedPlaces(loaded, moveEntry(loaded, from, to));
  expect(sent.map(({ trackId, idx }) => `${trackId}${idx}`).join(' ')).toBe(changes);
});
