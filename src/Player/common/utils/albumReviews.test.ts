/*
 * Checks how ratings are merged, ordered and paged, with plain records and no host. The expected
 * ids show both the order and what is left out.
 */
import type { Review } from 'src/Common/NativeModelManager/records';
import { union } from 'src/Core/utils/lists';
import { lastRankOf, mergeReviews } from './albumReviews';
import { readPage } from './reviewPage';

const review = (_localId: string, albumRatingRank: number, more: Partial<Review> = {}): Review => ({
  _localId,
  albumRatingRank,
  ...more,
});

test('the viewer’s new reviews come first, the others by rank, each once', () => {
  const mine = review('9', 0);
  const mineListed = review('8', 20);
  const listed = [
    review('1', 10),
    null,
    review('2', 30),
    undefined,
    mineListed,
    review('3', 40, { isDel: 1 }),
    review('4', 0),
  ];
  // 9 stays without a rank because it is being sent, while the listed 4 is dropped for its rank 0.
  // 8 is in both lists and keeps its place among the sent ones. 3 and 7 are deleted.
  const merged = mergeReviews([mine, mineListed, review('7', 0, { isDel: true })], listed);
  expect(merged.map(({ _localId }) => _localId)).toEqual(['9', '8', '2', '1']);
  expect(lastRankOf(merged)).toBe(10);
  expect(lastRankOf([mine])).toBe(0);
  expect(lastRankOf([])).toBe(0);
});

test('a repeated id keeps its first position', () => {
  expect(union(['3', '1'], ['1', '2', '3'])).toEqual(['3', '1', '2']);
});

test('a page lists only reviews that the host has stored', () => {
  // The middle review has no `_localId`, so it adds no id.
  const page = readPage({ reviews: [review('1', 30), { albumRatingRank: 20 }, review('2', 10)] });
  expect(page).toMatchObject({ ids: ['1', '2'], lastRank: 10 });
});
