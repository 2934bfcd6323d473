// What users do in the world. The host calls these functions, and the next response contains the change.

import { findAlbum } from './albumFacts';
import { type Listened, setByViewer } from './changes';
import { commentsOf, reviewOfComment } from './comments';
import { type EntityType, entity } from './entity';
import { lastListened, listened } from './listening';
import { listOf } from './moderation';
import { findPerson } from './people';
import { findReview, isReviewId, ratingsBy } from './reviewFacts';
import type { State } from './state';
import { readTrackId, trackIdsOf } from './trackIds';
import { addTrackLike } from './trackLikes';
import { findTrack } from './tracks';
import { countUp } from './versions';
import type { Photo, ReviewFacts } from './written';

export interface NewReview {
  /** 3 for a comment on a track, 7 for a rating of an album. */
  reviewType: number;
  albumId: string;
  trackId?: string;
  text?: string;
  /** 100, 60 or 20. */
  rating?: number;
  pictures?: Photo[];
}

export interface NewComment {
  reviewId: string;
  text: string;
  /** Id of the comment that is replied to. */
  toCommentId?: string;
}

/** Users who like, follow or write must exist in the world. For guests these functions throw. */
export interface WorldActions {
  /** `id` is that of a review, a comment or a track. */
  like(viewer: number, id: string, isLike: boolean): void;
  follow(viewer: number, vids: number[], isFollow: boolean): void;
  subscribe(viewer: number, albumId: string, isSubscribed: boolean): void;
  /** `progress` is in percent of the track. */
  listen(viewer: number, trackId: string, progress: number): void;
  /** The viewer has opened the album's list, so nothing in it is new any more. */
  seeUpdates(viewer: number, albumId: string): void;
  /** `score` is 100, 60 or 20, or 0 to remove the rating. */
  rate(viewer: number, albumId: string, score: number): void;
  /** Returns the id of the new review. */
  addReview(viewer: number, review: NewReview): string;
  /** Returns the id of the new comment. */
  addComment(viewer: number, comment: NewComment): string;
  /** Deletes an album, a track, a review or a comment. */
  remove(id: string): void;
  /** Returns how far the viewer has heard a track. Undefined if they never played it. */
  listened(viewer: number, trackId: string): Listened | undefined;
  /** Returns the track of an album that the viewer heard last. */
  lastListened(viewer: number, albumId: string): (Listened & { trackId: string }) | undefined;
  /** Returns the ids of the viewer's ratings of an album, the latest first. */
  ratingsBy(viewer: number, albumId: string): string[];
  /** Returns the ids of an album's tracks in playing order. */
  trackIds(albumId: string): string[];
  /** Returns a record as it appears in responses. */
  entity(type: EntityType, id: string | number, viewer: number): unknown;
}

export function worldActions(state: State): WorldActions {
  const newId = (letter: string) => {
    state.changes.written += 1;
    return `${letter}${state.changes.written}`;
  };
  const world: WorldActions = {
    like(viewer, id, isLike) {
      setByViewer(state.changes.likes, id, findPerson(state, viewer).vid, isLike);
      if (readTrackId(id)) {
        addTrackLike(state, viewer, id, isLike);
      }
    },
    follow(viewer, vids, isFollow) {
      const { vid: follower } = findPerson(state, viewer);
      for (const vid of vids) {
        setByViewer(state.changes.follows, vid, follower, isFollow);
      }
    },
    subscribe(viewer, albumId, isSubscribed) {
      const { id } = findAlbum(state, albumId);
      setByViewer(state.changes.subscriptions, id, viewer, isSubscribed ? state.now() : 0);
    },
    listen(viewer, trackId, progress) {
      setByViewer(state.changes.listened, trackId, viewer, { progress, time: state.now() });
    },
    seeUpdates: (viewer, albumId) => setByViewer(state.changes.seen, albumId, viewer, state.now()),
    rate: (viewer, albumId, score) => setByViewer(state.changes.ratings, albumId, viewer, score),
    addReview(viewer, { reviewType, albumId, trackId, text = '', rating = 0, pictures = [] }) {
      const { changes } = state;
      const author = findPerson(state, viewer).vid;
      const album = findAlbum(state, albumId);
      const id = newId('n');
      const review: ReviewFacts = {
        id,
        type: reviewType,
        author,
        albumId: album.id,
        trackId,
        text,
        score: rating,
        pictures,
        createTime: state.now(),
        likes: 0,
        comments: 0,
        // Higher than all ranks from the start of the world.
        rank: (trackId ? 2e12 : 1e6) + changes.written,
      };
      if (rating) {
        // A person can rate an album once, so the new rating replaces the earlier one.
        for (const earlier of ratingsBy(state, author, album)) {
          changes.deleted[earlier] = true;
        }
        world.rate(viewer, albumId, rating);
      }
      changes.reviews.push(review);
      countUp(state, ...listOf(review));
      return id;
    },
    addComment(viewer, { reviewId, text, toCommentId }) {
      const author = findPerson(state, viewer).vid;
      const review = findReview(state, reviewId);
      const answered = commentsOf(state, review).find((comment) => comment.id === toCommentId);
      const id = newId('k');
      state.changes.comments.push({
        id,
        reviewId: review.id,
        author,
        text,
        createTime: state.now(),
        likes: 0,
        ...(answered && { parentId: answered.parentId ?? answered.id, replyTo: answered.author }),
      });
      countUp(state, ...listOf(review));
      return id;
    },
    remove(id) {
      // An album's author deletes a comment on the server first, and then on the phone, which ends here.
      if (state.changes.deleted[id]) {
        return;
      }
      if (readTrackId(id)) {
        countUp(state, 'tracks', findTrack(state, id).album.id);
        state.changes.anyTrackDeleted = true;
      } else if (isReviewId(id)) {
        const review = findReview(state, id);
        // Deleting an older review must not remove the author's current rating.
        const album = state.album(review.albumId);
        const [latest] = album && review.score ? ratingsBy(state, review.author, album) : [];
        if (latest === review.id) {
          world.rate(review.author, review.albumId, 0);
        }
        countUp(state, ...listOf(review));
      } else {
        const commented = reviewOfComment(state, id);
        if (commented) {
          countUp(state, ...listOf(commented));
        }
      }
      state.changes.deleted[id] = true;
    },
    listened: (viewer, trackId) => listened(state, viewer, trackId),
    lastListened: (viewer, albumId) => lastListened(state, viewer, findAlbum(state, albumId)),
    ratingsBy: (viewer, albumId) => ratingsBy(state, viewer, findAlbum(state, albumId)),
    trackIds: (albumId) => trackIdsOf(state, findAlbum(state, albumId)),
    entity: (type, id, viewer) => entity(state, type, id, viewer),
  };
  return world;
}
