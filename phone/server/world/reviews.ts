import { albumInfo } from './albums';
import { commentRecords, commentsOf } from './comments';
import { likesOf } from './likes';
import { isFriend, user, usersOf } from './people';
import { ALBUM_RATING } from './reviewFacts';
import type { State } from './state';
import { trackInfo } from './tracks';
import type { ReviewFacts } from './written';

/** Comments that a review carries with it; the rest is asked for. */
const SHOWN = 2;

export function reviewRecord(state: State, review: ReviewFacts, viewer: number) {
  const { dice, people } = state;
  const album = albumInfo(state, review.albumId, viewer);
  // What everybody likes, friends have liked already.
  const likedFromStart = (vid: number) => review.likes > 50 && isFriend(state, vid, review.author);
  const likes = likesOf(state, review.id, review.likes, viewer, likedFromStart);
  const others = dice
    .some(`${review.id}/likers`, people, Math.min(4, review.likes))
    .filter(({ vid }) => vid !== viewer);
  const likers = others.map(({ vid }) => vid);
  const comments = commentRecords(state, review, viewer);
  return {
    reviewId: review.id,
    isDel: 0,
    rank: review.rank,
    albumRatingRank: review.type === ALBUM_RATING ? review.rank : 0,
    isFriend: Number(isFriend(state, viewer, review.author)),
    review: {
      reviewId: review.id,
      reviewType: review.type,
      content: { text: review.text, rating: review.score, pictures: review.pictures },
      author: user(state, review.author, viewer),
      albumInfo: album,
      ...(review.trackId && { trackInfo: trackInfo(state, review.trackId) }),
      createTime: review.createTime,
      isOwner: Number(review.author === album.authorVid),
      isDiehardFansReview: Number(dice.chance(`fan/${review.author}/${album.authorVid}`, 0.05)),
    },
    reviewLike: {
      likes: usersOf(state, likes.isLike ? [viewer, ...likers] : likers, viewer),
      likesCount: likes.count,
      isLike: likes.isLike,
    },
    reviewComment: {
      comments: comments.slice(0, SHOWN),
      hotComments: [],
      topComments: [],
      commentsCount: commentsOf(state, review).length,
      hasMore: comments.length > SHOWN,
    },
  };
}
