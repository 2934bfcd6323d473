/*
 * Turns an album's rating into a face and a percentage; too few ratings give the good face without
 * text.
 */
import type { AlbumRatingDetail } from 'src/Common/NativeModelManager/records';
import { hasEnoughRatings } from 'src/Core/Components/AlbumRatingCard/utils';

type RatingMood = 'good' | 'fair' | 'poor';

/** Face and text of the rating button. */
export function ratingSummary(rating: AlbumRatingDetail | null | undefined): {
  mood: RatingMood;
  text: string;
} {
  const score = rating?.score ?? 0;
  if (!hasEnoughRatings(rating)) {
    return { mood: 'good', text: '' };
  }
  // Both limits are inclusive: 75 is good, 74 and 60 are fair, 59 is poor.
  const mood = score >= 75 ? 'good' : score >= 60 ? 'fair' : 'poor';
  return { mood, text: score > 0 ? `${score}%` : '' };
}
