import type { Review } from 'src/Common/NativeModelManager/records';

type MaybeReview = Review | null | undefined;

export function hasWords({ review }: Review): boolean {
  return Boolean(review?.content?.text);
}

/** The rank after which the next page starts. 0 if there are no reviews. */
export function lastRankOf(reviews: readonly Review[]): number {
  return reviews.at(-1)?.albumRatingRank ?? 0;
}

/** The ratings being sent, then the others by rank, highest first. Includes ratings without a text. */
export function mergeReviews(sending: readonly MaybeReview[], listed: readonly MaybeReview[]): Review[] {
  const exists = (review: MaybeReview): review is Review => Boolean(review) && !review?.isDel;
  const ranked = listed
    .filter(exists)
    .filter(({ albumRatingRank }) => albumRatingRank)
    .sort((one, other) => (other.albumRatingRank ?? 0) - (one.albumRatingRank ?? 0));
  const merged = new Map<string | undefined, Review>();
  for (const review of [...sending.filter(exists), ...ranked]) {
    if (!merged.has(review._localId)) {
      merged.set(review._localId, review);
    }
  }
  return [...merged.values()];
}
