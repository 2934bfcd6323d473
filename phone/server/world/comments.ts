// Comments on a review, and the replies to them, always oldest first. Within a list `idx` rises and `rank`
// falls. Both are the same in flat and in nested lists, and do not change when other comments are deleted.

import { LONG_THREADS, remarks } from '../data/opinions';
import { notFound } from '../errors';
import { likesOf } from './likes';
import { user } from './people';
import { findReview, listeners } from './reviewFacts';
import type { State } from './state';
import type { CommentFacts, ReviewFacts } from './written';

type NumberedComment = CommentFacts & { idx: number };

/** Number of replies that are sent with a comment. Further ones are requested separately. */
const FIRST_REPLIES = 5;
const TOP_RANK = 1e6;

export const rankOf = ({ idx }: NumberedComment) => TOP_RANK - idx;

function madeWith(state: State, review: ReviewFacts): CommentFacts[] {
  const { dice, start } = state;
  const lines = dice.some(`${review.id}/lines`, remarks('review'), review.comments);
  const thread = LONG_THREADS[review.id];
  const comments: CommentFacts[] = [];
  let parent: CommentFacts | undefined;
  for (let i = 0; i < review.comments; i++) {
    const id = `${review.id}c${i + 1}`;
    const isFixed = thread && i <= thread.at + thread.replies;
    const asReply = parent && (isFixed ? i > thread.at : dice.chance(`${id}/reply`, 0.25));
    const author = dice.pick(`${id}/author`, listeners(state)).vid;
    const comment: CommentFacts = {
      id,
      reviewId: review.id,
      // Most replies are by the author of the review.
      author: asReply && dice.chance(`${id}/writer`, isFixed ? 0.2 : 0.6) ? review.author : author,
      text: asReply ? dice.pick(id, remarks('reply')) : lines[i % lines.length],
      createTime: Math.round(
        review.createTime + ((start - review.createTime) * (i + 1)) / (review.comments + 1),
      ),
      likes: Math.round(12 * dice.share(`${id}/likes`) ** 4),
      ...(asReply && { parentId: parent?.id, replyTo: parent?.author }),
    };
    if (i === 0 && review.authorsAnswer) {
      comment.author = state.album(review.albumId)?.reader ?? author;
      comment.text = review.authorsAnswer;
    }
    if (!asReply) {
      parent = comment;
    }
    comments.push(comment);
  }
  return comments;
}

/** All comments and replies of a review, oldest first. */
export function commentsOf(state: State, review: ReviewFacts): NumberedComment[] {
  const { comments, deleted } = state.changes;
  const made = state.remember(`comments/${review.id}`, () => madeWith(state, review));
  return [...made, ...comments.filter((comment) => comment.reviewId === review.id)]
    .map((comment, place) => ({ ...comment, idx: place + 1 }))
    .filter(({ id, parentId }) => !deleted[id] && !(parentId && deleted[parentId]));
}

export const repliesTo = (all: NumberedComment[], id: string) =>
  all.filter(({ parentId }) => parentId === id);

/** Returns the review that a comment belongs to. Undefined if there is no such comment. */
export function reviewOfComment(state: State, id: string): ReviewFacts | undefined {
  const reviewId =
    /^([rm]\d+-\d+)c\d+$/.exec(id)?.[1] ??
    state.changes.comments.find((comment) => comment.id === id)?.reviewId;
  return reviewId && !state.changes.deleted[reviewId] ? findReview(state, reviewId) : undefined;
}

/** The comments of a review for a viewer: `flat` without replies, `nested` with the first replies. */
export function commentRecords(state: State, review: ReviewFacts, viewer: number) {
  const all = commentsOf(state, review);
  const flat = (comment: NumberedComment) => {
    const likes = likesOf(state, comment.id, comment.likes, viewer);
    return {
      commentId: comment.id,
      reviewId: review.id,
      isDel: 0,
      idx: comment.idx,
      rank: rankOf(comment),
      content: { text: comment.text, pictures: [] },
      createTime: comment.createTime,
      author: user(state, comment.author, viewer),
      ...(comment.replyTo && { replyUser: user(state, comment.replyTo, viewer) }),
      likesCount: likes.count,
      isLike: likes.isLike,
      subCommentsCount: repliesTo(all, comment.id).length,
      isOwner: Number(comment.author === state.album(review.albumId)?.reader),
    };
  };
  const nested = (comment: NumberedComment) => ({
    ...flat(comment),
    subComments: repliesTo(all, comment.id).slice(0, FIRST_REPLIES).map(flat),
  });
  return { all, topLevel: all.filter(({ parentId }) => !parentId), flat, nested };
}

export function commentRecord(state: State, id: unknown, viewer: number) {
  const review = reviewOfComment(state, String(id));
  const records = review && commentRecords(state, review, viewer);
  const comment = records?.all.find((entry) => entry.id === String(id));
  if (!records || !comment) {
    throw notFound('comment', id);
  }
  return records.nested(comment);
}

export const commentActions = (state: State) => ({
  /** Returns the comment above this one, and the replies below it. */
  threadOf(commentId: string): { parentId?: string; replyIds: string[] } {
    const review = reviewOfComment(state, commentId);
    const all = review ? commentsOf(state, review) : [];
    return {
      parentId: all.find(({ id }) => id === commentId)?.parentId,
      replyIds: repliesTo(all, commentId).map(({ id }) => id),
    };
  },
});
