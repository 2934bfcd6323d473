// What an album's author and an editor do to reviews: pin one under a track, hide one from other people.

import { FIRST_PINS } from '../data/trackComments';
import { savedState } from './savedState';
import type { State } from './state';
import { countUp, type ListKind } from './versions';
import type { ReviewFacts } from './written';

/** The id of the pinned comment by track; empty once it was unpinned. */
const pins = savedState('pins', (): Record<string, string> => ({}));
const hidden = savedState('hiddenReviews', (): Record<string, boolean> => ({}));

/** The list that a review stands in. */
export const listOf = ({ trackId, albumId }: ReviewFacts): [ListKind, string] =>
  trackId ? ['comments', trackId] : ['reviews', albumId];

export const pinnedUnder = (state: State, trackId: string): string | undefined =>
  pins(state)[trackId] ?? FIRST_PINS[trackId];

/** A track has one pinned comment at most. */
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

/** A hidden review stays in its writer's own lists. */
export const visibleTo = (state: State, viewer: number, reviews: ReviewFacts[]) =>
  reviews.filter(({ id, author }) => author === viewer || !hidden(state)[id]);
