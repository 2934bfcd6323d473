// Merges the stored comments with the server's answers.

import type { Review } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CommentsAnswer } from '../api/records';

type Source = CommentsAnswer | null | undefined;

export const hasComments = (source: Source): boolean =>
  joinReviews(source?.reviews).some(({ isDel }) => !isDel);

/** Whether an entity from the cache is shown as a row. */
export const isShown = (review: Review | null | undefined): review is Review =>
  Boolean(review && !review.isDel && review.review?.author?.vid);

/** Joins the lists. If a `_localId` occurs several times, the first review is kept. */
export function joinReviews(...lists: CommentsAnswer['reviews'][]): Review[] {
  const byId = new Map<string, Review>();
  for (const review of lists.flatMap((list) => withoutNulls(list))) {
    if (review._localId && !byId.has(String(review._localId))) {
      byId.set(String(review._localId), review);
    }
  }
  return [...byId.values()];
}

export const byRank = (reviews: Review[]): Review[] =>
  [...reviews].sort((one, other) => (other.rank ?? 0) - (one.rank ?? 0));

/**
 * Merges the first page into the stored comments. The page contains only the changes since their `synckey`.
 */
export function withFirstPage(stored: Source, page: CommentsAnswer): Review[] {
  const older = page.clearAll ? [] : stored?.reviews;
  const all = hasComments(page) ? joinReviews(page.reviews, older) : byRank(joinReviews(older));
  const removed = withoutNulls(page.delReviews);
  return all.filter(({ reviewId }) => !removed.some((id) => sameId(id, reviewId)));
}
