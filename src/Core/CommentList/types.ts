import type { Comment, Review } from 'src/Common/NativeModelManager/records';

export enum CommentListItemType {
  Review = 'Review',
  Comment = 'Comment',
  /** A long list shows its first comment only; a tap unfolds it. */
  CommentFoldExpand = 'CommentFoldExpand',
  /** The server has further comments; a tap loads them. */
  CommentFoldMore = 'CommentFoldMore',
  /** The list stopped at `MaxCommentCountToShow`; a tap opens the whole review. */
  CommentFoldDetail = 'CommentFoldDetail',
}

/** One row of a flattened comment list. */
export interface CommentListItem {
  type: CommentListItemType;
  /** The entity's local id. A fold row has its review's; a more row in a nested list has its parent's `commentId`. */
  localId?: string;
  /** A review or a top-level comment, as opposed to a reply. */
  isRoot?: boolean;
  commentsCount?: number;
  review?: Review['review'];
  reviewDetail?: Review;
  comment?: Comment;
  /** In a nested reply list the parent's local id; elsewhere the `commentId` of this row's comment, or of the one above. */
  parentCommentId?: string;
  likesCount?: number;
  isLike?: boolean | number;
  localReviewId?: string;
  localCommentId?: string;
  /** Server id of the review, on the three kinds of fold row. */
  reviewId?: string;
  /** Cursor for further replies. */
  maxIdx?: number;
  /** How many comments are behind a fold row. */
  count?: number;
  /** The row belongs to the pinned section. */
  isTopping?: boolean;
}

/** A list as the host or the server gives it: any entry may be empty. */
export type Entries<Entity> = readonly (Entity | null | undefined)[];

/** The replies that were fetched through more rows. */
export interface ExtraComments {
  /** Further comments of all reviews, in the order of arrival. */
  extraComments?: Entries<Comment>;
  /** What the latest answer for each review said, by `reviewId`. */
  totals?: Record<string, { hasMore?: boolean | number; commentsCount?: number } | undefined>;
}
