// An album's subscribers, and the comments on its tracks. Its likes are in `trackLikes.ts`.

import type { AlbumFacts } from '../data/albums';
import { subscribedAt } from './listening';
import { trackComments } from './reviewFacts';
import type { State } from './state';
import { trackIdsOf } from './trackIds';
import type { ReviewFacts } from './written';

/** Maximum number of an album's comments that the server returns. */
const MOST_COMMENTS = 100;

/** An album's subscribers, newest first. */
export const subscribersOf = (state: State, album: AlbumFacts) =>
  state.people
    .map(({ vid }) => ({ vid, time: subscribedAt(state, vid, album) }))
    .filter(({ time }) => time > 0)
    .sort((one, other) => other.time - one.time);

/** The latest comments on an album's tracks, newest first. */
export const albumComments = (state: State, album: AlbumFacts): ReviewFacts[] =>
  trackIdsOf(state, album)
    .flatMap((id) => trackComments(state, id))
    .sort((one, other) => other.rank - one.rank)
    .slice(0, MOST_COMMENTS);
