import type { AlbumRatingDetail } from 'src/Common/NativeModelManager/records';

type Rating = AlbumRatingDetail | null | undefined;

export function getTotalRatingCount(rating: Rating): number {
  return (rating?.good ?? 0) + (rating?.fair ?? 0) + (rating?.poor ?? 0);
}

/** The score of an album is only shown with more than 10 ratings. */
export const hasEnoughRatings = (rating: Rating): boolean => getTotalRatingCount(rating) > 10;

/** Percentages, each rounded down, so they may add up to less than 100. Returns 0 without a rating. */
export function transformRatingCount2Percent(
  rating: Rating,
): { good: number; fair: number; poor: number } | 0 {
  if (!rating) {
    return 0;
  }
  const total = getTotalRatingCount(rating);
  const percent = (count = 0) => (total ? Math.floor((count / total) * 100) : 0);
  return { good: percent(rating.good), fair: percent(rating.fair), poor: percent(rating.poor) };
}
