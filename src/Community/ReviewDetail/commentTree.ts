// Builds the tree of a review's comments, and the list's rows from it. Each comment appears only once.

import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import { flattenComments } from 'src/Core/CommentList/flattenComments';
import { belongsTo, insertCommentToComments } from 'src/Core/CommentList/insertComment';
import type { CommentListItem, Entries } from 'src/Core/CommentList/types';
import { sameId } from 'src/Core/utils/ids';

/** The comment to which the screen scrolls when it opens. */
interface Target {
  /** The target, or its parent if the target is a reply. */
  targetComment?: Comment;
  /** The target if it is a reply. */
  targetSubComment?: Comment;
}

interface Sources extends Target {
  /** The review, or an object with only its `reviewId` and `_localId`. */
  review: Review;
  commentList: Entries<Comment>;
  /** Replies from further pages, each with the `commentId` of its parent. */
  fetchedReplies: readonly { parentCommentId: string; comment: Comment }[];
}

interface CommentTree {
  comments: Comment[];
  /** Local ids of the comments that are in none of the server's lists. */
  unlistedIds: Set<string | undefined>;
}

const present = (comments?: Entries<Comment>) => (comments ?? []).filter(Boolean) as Comment[];

export function buildCommentTree(sources: Sources): CommentTree {
  const { review, commentList, fetchedReplies, targetComment, targetSubComment } = sources;
  const listed = present(commentList);
  const unlistedIds = new Set<string | undefined>();
  if (targetComment && !listed.some(({ _localId }) => _localId === targetComment._localId)) {
    listed.unshift(targetComment);
    unlistedIds.add(targetComment._localId);
  }
  let tree: (Comment | null)[] = listed.map((comment) => ({
    ...comment,
    subComments: present(comment.subComments),
  }));
  const insertedIds = new Set(
    listed.flatMap((comment) => [comment, ...present(comment.subComments)]).map(({ _localId }) => _localId),
  );

  const insert = (comment: Comment, options?: { append: true; parentCommentId: string }) => {
    if (!insertedIds.has(comment._localId) && belongsTo(comment, review)) {
      insertedIds.add(comment._localId);
      [tree] = insertCommentToComments({ comment, comments: tree, ...options });
      if (!options) {
        unlistedIds.add(comment._localId);
      }
    }
  };

  for (const { parentCommentId, comment } of tree.length > 0 ? fetchedReplies : []) {
    insert(comment, { append: true, parentCommentId });
  }
  for (const comment of present(review._local_extra_data?.localComments).reverse()) {
    // A new reply to the target needs the target in the tree, but the server's lists may not contain it.
    if (targetSubComment && sameId(comment.localToCommentId, targetSubComment._localId)) {
      insert({ ...targetSubComment, localToCommentId: targetComment?._localId });
    }
    insert(comment);
  }
  return { comments: present(tree), unlistedIds };
}

/** Local id of the comment itself if it is a top-level comment, otherwise of its parent. */
export function topLevelIdOf({ comments }: CommentTree, localId?: string): string | undefined {
  const contains = (comment: Comment) =>
    [comment, ...(comment.subComments ?? [])].some((one) => sameId(one?._localId, localId));
  return comments.find(contains)?._localId;
}

/** The review's own count, or the number of known comments if that is larger. */
export function countComments({ comments }: CommentTree, review?: Review | null): number {
  const known = comments.reduce((sum, { subCommentsCount }) => sum + 1 + (subCommentsCount ?? 0), 0);
  return Math.max(review?.reviewComment?.commentsCount ?? 0, known);
}

interface Layout extends Target {
  reviewId?: string;
  localReviewId: string;
  unfoldReviewIds: readonly string[];
  targetCommentId?: string;
}

/** Returns the rows and the index of the target comment's row, or -1. */
export function flattenCommentTree(
  { comments, unlistedIds }: CommentTree,
  { reviewId, localReviewId, unfoldReviewIds, targetCommentId, targetComment, targetSubComment }: Layout,
): [rows: CommentListItem[], targetIndex: number] {
  const parentId = targetComment?._localId;
  const isInserted = parentId !== undefined && unlistedIds.has(parentId);
  const shared = {
    reviewId,
    localReviewId,
    unlistedIds,
    unfoldReviewIds: isInserted ? [...unfoldReviewIds, parentId] : unfoldReviewIds,
  };
  const [rows] = flattenComments({ ...shared, isRoot: true, comments });
  if (!targetComment) {
    return [rows, -1];
  }
  const indexOf = (commentId?: string) =>
    rows.findIndex(({ comment }) => sameId(comment?.commentId, commentId));
  const [targetIndex, parentIndex] = [indexOf(targetCommentId), indexOf(targetComment.commentId)];
  if (targetIndex >= 0 || parentIndex < 0) {
    return [rows, targetIndex];
  }
  if (!targetSubComment) {
    return [rows, isInserted ? parentIndex : -1];
  }
  if (indexOf(targetSubComment.commentId) >= 0) {
    return [rows, indexOf(targetSubComment.commentId)];
  }
  // The reply is folded or not loaded yet, so it gets a row of its own.
  const [inserted] = flattenComments({ ...shared, comments: [targetSubComment], parentCommentId: parentId });
  rows.splice(parentIndex + 1, 0, ...inserted);
  return [rows, inserted.length > 0 ? parentIndex + 1 : -1];
}
