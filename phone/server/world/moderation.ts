// Moderation: authors pin a comment on their track, and editors hide reviews from other users.

import { FIRST_PINS } from '../data/trackComments';
import { savedState } from './savedState';
import type { State } from './state';
import { countUp, type ListKind } from './versions';
import type { ReviewFacts } from './written';

/** Id of the pinned comment, by track. Empty after it was unpinned. */
const pins = savedState('pins', (): Record<string, string> => ({}));
const hidden = savedState('hiddenReviews', (): Record<string, boolean> => ({}));

/** Returns the list that contains a review. */
export const listOf = ({ trackId, albumId }: ReviewFacts): [ListKind, string] =>
  trackId ? ['comments', trackId] : ['reviews', albumId];

export const pinnedUnder = (state: State, trackId: string): string | undefined =>
  pins(state)[trackId] ?? FIRST_PINS[trackId];

/** Pins or unpins a comment. A track has at most one pinned comment. */
export function setPinned(state: State, trackId: string, reviewId: string, isPinned: boolean): void {
  if (isPinned || pinnedUnder(state, trackId) === reviewId) {
    pins(state)[trackId] = isPinned ? reviewId : '';
  }
  countUp(state, 'comments', trackId);
}

export function setHidden(state: State, review: ReviewFacts, isHidden: boolean): void {
  hidden(state)[review.id] = isHidden;
  countUp(state, ...listOf(review));
}

/** Hidden reviews are still visible to their authors. */
export const visibleTo = (state: State, viewer: number, reviews: ReviewFacts[]) =>
  reviews.filter(({ id, author }) => author === viewer || !hidden(state)[id]);
