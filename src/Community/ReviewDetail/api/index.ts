/*
 * Sends the requests of the review page: the review, its comments, further comments or replies,
 * and the change of its privacy. The comment requests share a helper that places their schemas
 * under `reviewComment`, matching the shape of the answer. Which parts get a schema differs by
 * request and decides what is stored.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import type { Entries } from 'src/Core/CommentList/types';
import { commentSchema, reviewSchema, subCommentSchema } from 'src/Core/dataSchema';

export interface CommentsAnswer {
  /**
   * Can be a number or null as well as a boolean, so test whether it is truthy instead of
   * comparing it with `true`.
   */
  hasMore?: boolean | number | null;
  reviewComment?: {
    comments?: Entries<Comment> | null;
    hotComments?: Entries<Comment> | null;
    topComments?: Entries<Comment> | null;
    /** The requested target comment, or its parent if the target is a reply. */
    targetComment?: Comment | null;
  } | null;
}

const OPTIONS = { sync: false };

const getComments = (query: object, reviewComment: object) =>
  BridgeManager.templateGet<CommentsAnswer | null>('/review/getcomment', query, { reviewComment }, OPTIONS);

export const fetchReviewDetail = (reviewId: string) =>
  BridgeManager.templateGet<Review | null>('/review/single', { reviewId }, reviewSchema, OPTIONS);

/**
 * The count stands after the spread, so a caller's query cannot change the page size of 20.
 */
export const fetchComments = (query: object) =>
  getComments(
    { ...query, count: 20 },
    {
      comments: [commentSchema],
      hotComments: [commentSchema],
      topComments: [commentSchema],
      targetComment: commentSchema,
    },
  );

export const loadMoreComments = (reviewId: string, lastRank: number) =>
  getComments({ reviewId, lastRank, count: 10 }, { comments: [commentSchema] });

/** The parent comment has no schema, so it is not stored. Its stored replies would otherwise be replaced. */
export const loadMoreSubComments = (reviewId: string, commentId: string, maxIdx: number) =>
  getComments(
    { reviewId, commentId, maxIdx, count: 10 },
    { comments: [{ subComments: [subCommentSchema] }] },
  );

/**
 * The value is 1 or 2, so making a review public sends 2, not 0.
 */
const toggleReviewPrivate = (reviewId: string | undefined, isPrivate: boolean) =>
  BridgeManager.postCGI<{ errmsg?: string } | null>('/review/admin', {
    reviewId,
    op_private: isPrivate ? 1 : 2,
  });

export default {
  fetchReviewDetail,
  fetchComments,
  loadMoreComments,
  loadMoreSubComments,
  toggleReviewPrivate,
};
