import type { Comment, Review } from 'src/Common/NativeModelManager/records';

export enum CommentListItemType {
  Review = 'Review',
  Comment = 'Comment',
  /** A folded list shows only its first comment. A tap unfolds it. */
  CommentFoldExpand = 'CommentFoldExpand',
  /** The server has further comments. A tap loads them. */
  CommentFoldMore = 'CommentFoldMore',
  /** The list has reached `MaxCommentCountToShow`. A tap opens the review's own page. */
  CommentFoldDetail = 'CommentFoldDetail',
}

/** One row of a flattened comment list. */
export interface CommentListItem {
  type: CommentListItemType;
  /**
   * Local id of the entity. `CommentFoldExpand` and `CommentFoldMore` rows have the local id of their review,
   * but in a nested list `CommentFoldMore` has the `commentId` of its parent.
   */
  localId?: string;
  /** True for reviews and top-level comments, false for replies. */
  isRoot?: boolean;
  commentsCount?: number;
  review?: Review['review'];
  reviewDetail?: Review;
  comment?: Comment;
  /**
   * In a nested reply list, the parent's local id. Elsewhere, the `commentId` of this row's comment or of the
   * row above.
   */
  parentCommentId?: string;
  likesCount?: number;
  isLike?: boolean | number;
  localReviewId?: string;
  localCommentId?: string;
  /** Server id of the review, on the three kinds of fold row. */
  reviewId?: string;
  /** Cursor for further replies. */
  maxIdx?: number;
  /** Number of comments hidden behind a fold row. */
  count?: number;
  /** True in the section of pinned reviews. */
  isTopping?: boolean;
}

/** A list from the host or the server. Entries may be null. */
export type Entries<Entity> = readonly (Entity | null | undefined)[];

/** Replies that were loaded with `CommentFoldMore` rows. */
export interface ExtraComments {
  /** Further comments of all reviews, in the order of arrival. */
  extraComments?: Entries<Comment>;
  /** Totals from the latest answer for each review, by `reviewId`. */
  totals?: Record<string, { hasMore?: boolean | number; commentsCount?: number } | undefined>;
}
