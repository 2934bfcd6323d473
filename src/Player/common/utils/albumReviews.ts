import type { Review } from 'src/Common/NativeModelManager/records';

type MaybeReview = Review | null | undefined;

export function hasWords({ review }: Review): boolean {
  return Boolean(review?.content?.text);
}

/** The rank from which the next page starts; 0 when there is none. */
export function lastRankOf(reviews: readonly Review[]): number {
  return reviews.at(-1)?.albumRatingRank ?? 0;
}

/** The viewer's own new ratings, then all others from the top. Ratings without words are among them. */
export function mergeReviews(sending: readonly MaybeReview[], listed: readonly MaybeReview[]): Review[] {
  const isThere = (review: MaybeReview): review is Review => Boolean(review) && !review?.isDel;
  const ranked = listed
    .filter(isThere)
    .filter(({ albumRatingRank }) => albumRatingRank)
    .sort((one, other) => (other.albumRatingRank ?? 0) - (one.albumRatingRank ?? 0));
  const merged = new Map<string | undefined, Review>();
  for (const review of [...sending.filter(isThere), ...ranked]) {
    if (!merged.has(review._localId)) {
      merged.set(review._localId, review);
    }
  }
  return [...merged.values()];
}
