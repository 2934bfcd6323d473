import { normalize } from 'src/Common/NativeModelManager/normalize';
import type { Review } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ReviewListAnswer, reviewListLocalSchema } from '../api/albumApi';
import { hasWords, lastRankOf } from './albumReviews';

export interface ReviewPage {
  ids: string[];
  synckey?: number;
  hasMore: boolean;
  /** The page replaces all reviews that were loaded before. */
  clearAll: boolean;
  /** Rank of the page's last rating. 0 for an empty page. */
  lastRank: number;
  /** If no rating on the page has a text, the rank from which to load the next page at once. Otherwise 0. */
  continueFromRank: number;
  /** A rating on the page has a text. */
  hasTexts: boolean;
}

export function readPage(answer: ReviewListAnswer | null | undefined): ReviewPage {
  if (!answer) {
    throw new Error('invalid data');
  }
  const { synckey, hasMore, clearAll } = answer;
  const reviews = withoutNulls(answer.reviews);
  const hasTexts = reviews.some(hasWords);
  const { result } = normalize<{ reviews: (string | Review)[] }>({ reviews }, reviewListLocalSchema);
  return {
    // Reviews that the host has not stored have no local id. `normalize` leaves them as records.
    ids: result.reviews.filter((id) => typeof id !== 'object'),
    synckey,
    hasMore: Boolean(hasMore),
    clearAll: Boolean(clearAll),
    lastRank: lastRankOf(reviews),
    continueFromRank: hasTexts ? 0 : lastRankOf(reviews),
    hasTexts,
  };
}
