// Placing one comment among others. What is given is never changed: a changed entry is a copy.

import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';

type Comments = (Comment | null)[];

export const belongsTo = (comment: Comment, { reviewId, _localId }: Review): boolean =>
  sameId(comment.reviewId, reviewId) || sameId(comment.localReviewId, _localId);

const isAnswered = (entry: Comment | null, by: Comment) => sameId(entry?._localId, by.localToCommentId);

const insertAfter = (comments: Comments, index: number, comment: Comment): Comments => [
  ...comments.slice(0, index + 1),
  comment,
  ...comments.slice(index + 1),
];

/** For flat lists. A reply goes right after the comment it answers, and is left out when that is not in the list. */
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
  const index = existing.findLastIndex((entry) => isAnswered(entry, comment));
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
  /** For appending to a top-level list: the `commentId` of the comment whose replies were asked for. */
  parentCommentId?: string;
}

/** For nested lists. `placed` says that the comment went into a reply list. */
export function insertCommentToComments({
  comment,
  comments,
  append = false,
  isRoot = true,
  parentCommentId,
}: Insertion): [comments: Comments, placed: boolean] {
  if (!comment || comment.isDel) {
    return [comments, false];
  }
  if (!isRoot) {
    const index = append ? comments.length - 1 : comments.findIndex((entry) => isAnswered(entry, comment));
    return append || index >= 0 ? [insertAfter(comments, index, comment), true] : [comments, false];
  }
  for (const entry of comments) {
    const subComments = entry && repliesWith(entry, comment, append, parentCommentId);
    if (subComments) {
      return [comments.map((other) => (other === entry ? { ...entry, subComments } : other)), true];
    }
  }
  // A fetched reply whose parent has left the list is no top-level comment.
  return append && comments.length > 0 ? [comments, false] : [[comment, ...comments], false];
}

/** The replies of a top-level comment with the new one among them; nothing when it does not belong there. */
function repliesWith(entry: Comment, comment: Comment, append: boolean, parentCommentId?: string) {
  const replies = entry.subComments ?? [];
  if (append) {
    return sameId(entry.commentId, parentCommentId) ? [...replies, comment] : undefined;
  }
  if (isAnswered(entry, comment)) {
    return [comment, ...replies];
  }
  const [merged, placed] = insertCommentToComments({ comment, comments: replies, isRoot: false });
  return placed ? merged : undefined;
}
