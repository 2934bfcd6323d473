// How the comments kept on the device and the server's answers become one list.

import type { Review } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CommentsAnswer } from '../api/records';

type Source = CommentsAnswer | null | undefined;

export const hasComments = (source: Source): boolean => joined(source?.reviews).some(({ isDel }) => !isDel);

/** Whether an entity of the cache gets a row. */
export const isShown = (review: Review | null | undefined): review is Review =>
  Boolean(review && !review.isDel && review.review?.author?.vid);

/** The reviews of the lists in their order, each `_localId` once. */
export function joined(...lists: CommentsAnswer['reviews'][]): Review[] {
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

/** The list after a first page, which holds only what has changed since the kept comments' `synckey`. */
export function withFirstPage(stored: Source, page: CommentsAnswer): Review[] {
  const older = page.clearAll ? [] : stored?.reviews;
  const all = hasComments(page) ? joined(page.reviews, older) : byRank(joined(older));
  const removed = withoutNulls(page.delReviews);
  return all.filter(({ reviewId }) => !removed.some((id) => sameId(id, reviewId)));
}
