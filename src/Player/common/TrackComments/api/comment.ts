/*
 * Sends the requests for a track's comments through the host's bridge: the list, its further
 * pages, the replies to one review, and the author's actions. The reads pass a schema along that
 * marks which parts of an answer are records. Only `fetchCommentList` takes part in syncing by
 * `synckey`; further pages and replies go by position alone.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import type { ManageType } from 'src/Core/CommentList/ManagePanel';
import type { Entries } from 'src/Core/CommentList/types';
import { commentSchema, reviewLocalSchema, reviewSchema } from 'src/Core/dataSchema';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import type { CommentOrder } from '../commentOrder';

export interface CommentListAnswer {
  reviews?: Entries<Review> | null;
  hotReviews?: Entries<Review> | null;
  topReviews?: Entries<Review> | null;
  targetReview?: Review | null;
  synckey?: number;
  /** 1: the answer replaces all comments that were loaded before. */
  clearAll?: number;
  /** 1: there is a further page. */
  hasMore?: number;
  /**
   * Plain ids, so the schemas below do not list them.
   */
  delReviews?: string[] | null;
}

interface SubCommentsAnswer {
  clearAll?: number | boolean;
  reviewComment?: { comments?: Entries<Comment> | null } | null;
  hasMore?: number | boolean;
  commentsCount?: number;
}

/**
 * Used for the first and for further pages alike; a part that is absent from an answer is simply
 * not there.
 */
export const commentListSchema = {
  reviews: [reviewSchema],
  hotReviews: [reviewSchema],
  targetReview: reviewSchema,
  topReviews: [reviewSchema],
};

/**
 * For the stored template. It has no `targetReview`, which belongs to one opening of the list and
 * not to the track.
 */
export const commentListLocalSchema = {
  reviews: [reviewLocalSchema],
  hotReviews: [reviewLocalSchema],
  topReviews: [reviewLocalSchema],
};

/** The `type` of "/review/list" for the comments on a track. */
const OF_TRACK = 2;
const OPTIONS = { sync: false };

export function fetchCommentList(request: {
  trackId?: string;
  order: CommentOrder;
  lastSortKey?: number;
  synckey?: number;
  targetReviewId?: string;
  targetCommentId?: string;
  targetParentCommentId?: string;
}) {
  // The order is itself the name of a parameter: `lastRank` with a last key of 57 sends `lastRank:
  // 57`. Missing numbers become 0, and a request with 0 for both `synckey` and the key asks for
  // the list from the start.
  const query = {
    type: OF_TRACK,
    synckey: request.synckey || 0,
    trackId: request.trackId,
    [request.order]: request.lastSortKey || 0,
    targetCommentId: request.targetCommentId || '',
    targetReviewId: request.targetReviewId || '',
    targetParentCommentId: request.targetParentCommentId || '',
  };
  return BridgeManager.templateGet<CommentListAnswer | null>(
    '/review/list',
    query,
    commentListSchema,
    OPTIONS,
  ).then(keepSynckeyIfSound);
}

export function loadMoreCommentList(trackId: string | undefined, order: CommentOrder, lastSortKey?: number) {
  // Continues after `lastSortKey`, with 20 comments to a page. No `synckey` is sent, so the answer
  // is not passed through `keepSynckeyIfSound` as the first page is.
  const query = { type: OF_TRACK, count: 20, trackId, [order]: lastSortKey || 0 };
  return BridgeManager.templateGet<CommentListAnswer | null>(
    '/review/list',
    query,
    commentListSchema,
    OPTIONS,
  );
}

/**
 * Asks for ten replies at a time, so a long thread takes several calls, each with another
 * `maxIdx`.
 */
export function fetchSubComments(maxIdx: number, reviewId: string) {
  return BridgeManager.templateGet<SubCommentsAnswer | null>(
    '/review/getcomment',
    { maxIdx, reviewId, count: 10, mode: 1 },
    { reviewComment: { comments: [commentSchema] } },
    OPTIONS,
  );
}

/** Pins, unpins or deletes a comment. Only the album's author may do this. */
export function placeTopReview(request: { reviewId: string; trackId?: string; type: ManageType }) {
  return BridgeManager.postCGI<{ succ?: number } | null>('/review/manage', request);
}
