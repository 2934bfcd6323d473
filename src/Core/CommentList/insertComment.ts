// Inserts a comment into a list. The arguments are never modified; changed entries are copied.

import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';

type Comments = (Comment | null)[];

export const belongsTo = (comment: Comment, { reviewId, _localId }: Review): boolean =>
  sameId(comment.reviewId, reviewId) || sameId(comment.localReviewId, _localId);

const isReplyTarget = (entry: Comment | null, reply: Comment) =>
  sameId(entry?._localId, reply.localToCommentId);

const insertAfter = (comments: Comments, index: number, comment: Comment): Comments => [
  ...comments.slice(0, index + 1),
  comment,
  ...comments.slice(index + 1),
];

/**
 * For flat lists. With `append`, the comment goes to the end. Otherwise a reply goes after the comment that it
 * answers, and any other comment to the front. A reply is left out if the list lacks the comment it answers.
 */
export function insertCommentToReview(comment: Comment, review: Review, append: boolean): Review {
  const existing = review.reviewComment?.comments ?? [];
  const merged = (comments: Comments) => ({
    ...review,
    reviewComment: { ...review.reviewComment, comments },
  });
  if (append) {
    return merged([...existing, comment]);
  }
  if (existing.length === 0 || !comment.localToCommentId) {
    return merged([comment, ...existing]);
  }
  const index = existing.findLastIndex((entry) => isReplyTarget(entry, comment));
  if (index < 0) {
    console.log('inset comment fail', comment);
    console.error('inset comment fail');
    return review;
  }
  return merged(insertAfter(existing, index, comment));
}

interface Insertion {
  comment?: Comment | null;
  comments: Comments;
  append?: boolean;
  /** Whether `comments` is a top-level list or a list of replies. */
  isRoot?: boolean;
  /** For appending to a top-level list: `commentId` of the comment whose replies were requested. */
  parentCommentId?: string;
}

/** For nested lists. `isReply` tells whether the comment was inserted into a list of replies. */
export function insertCommentToComments({
  comment,
  comments,
  append = false,
  isRoot = true,
  parentCommentId,
}: Insertion): [comments: Comments, isReply: boolean] {
  if (!comment || comment.isDel) {
    return [comments, false];
  }
  if (!isRoot) {
    const index = append ? comments.length - 1 : comments.findIndex((entry) => isReplyTarget(entry, comment));
    return append || index >= 0 ? [insertAfter(comments, index, comment), true] : [comments, false];
  }
  for (const entry of comments) {
    const subComments = entry && repliesWith(entry, comment, append, parentCommentId);
    if (subComments) {
      return [comments.map((other) => (other === entry ? { ...entry, subComments } : other)), true];
    }
  }
  // A loaded reply whose parent is no longer in the list must not become a top-level comment.
  return append && comments.length > 0 ? [comments, false] : [[comment, ...comments], false];
}

/**
 * Returns the replies of `entry` including the new comment, or undefined if the comment does not belong
 * there.
 */
function repliesWith(entry: Comment, comment: Comment, append: boolean, parentCommentId?: string) {
  const replies = entry.subComments ?? [];
  if (append) {
    return sameId(entry.commentId, parentCommentId) ? [...replies, comment] : undefined;
  }
  if (isReplyTarget(entry, comment)) {
    return [comment, ...replies];
  }
  const [merged, isInserted] = insertCommentToComments({ comment, comments: replies, isRoot: false });
  return isInserted ? merged : undefined;
}
