import { normalize } from 'src/Common/NativeModelManager/normalize';
import type { Review } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ReviewListAnswer, reviewListLocalSchema } from '../api/albumApi';
import { hasWords, lastRankOf } from './albumReviews';

export interface ReviewPage {
  ids: string[];
  synckey?: number;
  hasMore: boolean;
  /** The page replaces all that was known. */
  clearAll: boolean;
  /** The rank of the page's last rating; 0 for an empty page. */
  lastRank: number;
  /** The last rank of a page that holds only ratings without words, else 0. Such a page adds no row, so paging goes on. */
  silentUntil: number;
}

export function readPage(answer: ReviewListAnswer | null | undefined): ReviewPage {
  if (!answer) {
    throw new Error('invalid data');
  }
  const { synckey, hasMore, clearAll } = answer;
  const reviews = withoutNulls(answer.reviews);
  const { result } = normalize<{ reviews: (string | Review)[] }>({ reviews }, reviewListLocalSchema);
  return {
    // A review that the host has not stored has no local id, and stands in the result as a whole record.
    ids: result.reviews.filter((id) => typeof id !== 'object'),
    synckey,
    hasMore: Boolean(hasMore),
    clearAll: Boolean(clearAll),
    lastRank: lastRankOf(reviews),
    silentUntil: reviews.some(hasWords) ? 0 : lastRankOf(reviews),
  };
}
