import type { Comment } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { MaxCommentCountToShow } from './constants';
import { type CommentListItem, CommentListItemType, type Entries } from './types';

/** Lists with at most this many entries are never folded. */
const UNFOLDED_LENGTH = 3;

interface FlattenCommentsOptions {
  comments?: Entries<Comment> | null;
  /** True for a top-level list. In nested mode it is never folded and has no row for further comments. */
  isRoot?: boolean;
  reviewId?: string;
  localReviewId?: string;
  limitCount?: boolean;
  /** Flat mode: the list contains the replies too. Otherwise each comment has its own `subComments`. */
  backendFlatten?: boolean;
  /** Total number of comments in this list, from the server. */
  commentsCount?: number;
  hasMore?: boolean | number;
  /** Unfolded lists: local ids of reviews in flat mode, of parent comments in nested mode. */
  unfoldReviewIds?: readonly string[];
  forceUnfoldReviewId?: string;
  /** Local id and server id of the parent comment of a nested reply list. */
  parentCommentId?: string;
  remoteParentCommentId?: string;
  /** Local ids of comments that are not from a list of the server. Their `idx` cannot be used as a cursor. */
  unlistedIds?: ReadonlySet<string | undefined>;
}

/**
 * Returns the rows of one comment list, and the local ids of its comments, except for a comment before an
 * "expand" row.
 */
export function flattenComments(
  options: FlattenCommentsOptions,
): [rows: CommentListItem[], localIds: string[]] {
  const { isRoot = false, reviewId, localReviewId, limitCount, backendFlatten, commentsCount = 0 } = options;
  const {
    hasMore,
    unfoldReviewIds = [],
    forceUnfoldReviewId = '',
    parentCommentId = '',
    unlistedIds,
  } = options;
  const comments = options.comments ?? [];
  const { length } = comments;
  const total = Math.max(commentsCount, length);
  const isReplyList = backendFlatten || !isRoot;
  const listKey = backendFlatten ? localReviewId : parentCommentId;
  const folds =
    isReplyList &&
    length > UNFOLDED_LENGTH &&
    !sameId(reviewId, forceUnfoldReviewId) &&
    !unfoldReviewIds.some((id) => sameId(id, listKey));

  const rows: CommentListItem[] = [];
  const localIds: string[] = [];
  for (const [position, comment] of comments.entries()) {
    if (!comment?._localId) {
      console.error('no comment localId', comment?.commentId);
      continue;
    }
    if (comment.isDel) {
      console.log('filter comment isDel', comment.commentId);
      continue;
    }
    if (limitCount && localIds.length >= MaxCommentCountToShow) {
      const count = commentsCount - position;
      rows.push({
        type: CommentListItemType.CommentFoldDetail,
        reviewId,
        maxIdx: 0,
        parentCommentId: '',
        count,
      });
      break;
    }
    const parent = { parentCommentId: parentCommentId || comment.commentId };
    rows.push({
      type: CommentListItemType.Comment,
      localId: comment._localId,
      isRoot,
      commentsCount: comment.subCommentsCount,
      comment,
      ...parent,
      likesCount: comment.likesCount ?? 0,
      isLike: comment.isLike ?? false,
      localReviewId,
      localCommentId: comment._localId,
    });
    if (folds) {
      rows.push({
        type: CommentListItemType.CommentFoldExpand,
        reviewId,
        localId: localReviewId,
        maxIdx: comment.idx,
        ...parent,
        count: total - position - 1,
      });
      break;
    }
    if (isReplyList && hasMore && position === length - 1) {
      rows.push({
        type: CommentListItemType.CommentFoldMore,
        reviewId,
        localId: backendFlatten ? localReviewId : (options.remoteParentCommentId ?? ''),
        maxIdx: comments.findLast((entry) => entry && !unlistedIds?.has(entry._localId))?.idx ?? 0,
        ...parent,
        count: (backendFlatten ? total : commentsCount) - length,
      });
    }
    localIds.push(comment._localId);
    if (!backendFlatten && comment.subComments?.length) {
      const repliesCount = comment.subCommentsCount ?? 0;
      const [replyRows] = flattenComments({
        comments: comment.subComments,
        reviewId,
        localReviewId,
        limitCount,
        unfoldReviewIds,
        unlistedIds,
        commentsCount: repliesCount,
        hasMore: repliesCount > comment.subComments.length,
        parentCommentId: comment._localId,
        remoteParentCommentId: comment.commentId,
      });
      rows.push(...replyRows);
    }
  }
  return [rows, localIds];
}
