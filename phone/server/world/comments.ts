import { remarks } from '../data/opinions';
import { likesOf } from './likes';
import { user } from './people';
import { listeners } from './reviewFacts';
import type { State } from './state';
import type { CommentFacts, ReviewFacts } from './written';

function madeWith(state: State, review: ReviewFacts): CommentFacts[] {
  const { dice, start } = state;
  const lines = dice.some(`${review.id}/lines`, remarks('review'), review.comments);
  const comments: CommentFacts[] = [];
  let parent: CommentFacts | undefined;
  for (let i = 0; i < review.comments; i++) {
    const id = `${review.id}c${i + 1}`;
    const asReply = parent && dice.chance(`${id}/reply`, 0.25);
    const author = dice.pick(`${id}/author`, listeners(state)).vid;
    const comment: CommentFacts = {
      id,
      reviewId: review.id,
      // It is mostly the writer who answers.
      author: asReply && dice.chance(`${id}/writer`, 0.6) ? review.author : author,
      text: asReply ? dice.pick(id, remarks('reply')) : lines[i % lines.length],
      createTime: Math.round(
        review.createTime + ((start - review.createTime) * (i + 1)) / (review.comments + 1),
      ),
      likes: Math.round(12 * dice.share(`${id}/likes`) ** 4),
      ...(asReply && { parentId: parent?.id, replyTo: parent?.author }),
    };
    if (!asReply) parent = comment;
    comments.push(comment);
  }
  return comments;
}

/** All comments and replies under a review, the oldest first. */
export function commentsOf(state: State, review: ReviewFacts): CommentFacts[] {
  const { comments, deleted } = state.changes;
  const made = state.remember(`comments/${review.id}`, () => madeWith(state, review));
  const all = [...made, ...comments.filter((comment) => comment.reviewId === review.id)];
  return all.filter(({ id, parentId }) => !deleted[id] && !(parentId && deleted[parentId]));
}

/** The comments themselves, each with its replies. */
export function commentRecords(state: State, review: ReviewFacts, viewer: number) {
  const all = commentsOf(state, review);
  const record = (comment: CommentFacts, index: number): Record<string, unknown> => {
    const likes = likesOf(state, comment.id, comment.likes, viewer);
    const replies = all.filter((entry) => entry.parentId === comment.id);
    return {
      commentId: comment.id,
      reviewId: review.id,
      isDel: 0,
      idx: index + 1,
      rank: comment.createTime,
      content: { text: comment.text, pictures: [] },
      createTime: comment.createTime,
      author: user(state, comment.author, viewer),
      ...(comment.replyTo && { replyUser: user(state, comment.replyTo, viewer) }),
      likesCount: likes.count,
      isLike: likes.isLike,
      subComments: replies.map(record),
      subCommentsCount: replies.length,
      isOwner: Number(comment.author === state.album(review.albumId)?.reader),
    };
  };
  return all.filter((comment) => !comment.parentId).map(record);
}
