import { albumInfo } from './albums';
import { commentRecords } from './comments';
import { likesOf } from './likes';
import { isFriend, user, usersOf } from './people';
import { ALBUM_RATING } from './reviewFacts';
import type { State } from './state';
import { trackInfo } from './tracks';
import type { ReviewFacts } from './written';

/** Number of comments that are sent with a review. Further ones are requested separately. */
const SHOWN = { nested: 2, flat: 5 };
/** Maximum number of users listed in `likes`. */
const MOST_LIKERS = 48;

/** Under a track, the replies are flat and include all up to the comment that the screen opens at. */
function reviewCommentOf(state: State, review: ReviewFacts, viewer: number, targetCommentId?: string) {
  const { all, topLevel, flat, nested } = commentRecords(state, review, viewer);
  const target = all.find(({ id }) => id === targetCommentId);
  const listed = review.trackId ? all : topLevel;
  const shown = review.trackId ? Math.max(SHOWN.flat, target ? all.indexOf(target) + 1 : 0) : SHOWN.nested;
  return {
    comments: listed.slice(0, shown).map(review.trackId ? flat : nested),
    hotComments: [],
    topComments: [],
    ...(target && { targetComment: flat(target) }),
    commentsCount: all.length,
    hasMore: listed.length > shown,
  };
}

/** Returns who likes a review: the viewer first, then those who have liked it last. */
function likersOf(
  state: State,
  review: ReviewFacts,
  viewer: number,
  { isLike, count }: { isLike: boolean; count: number },
): number[] {
  const changed = state.changes.likes[review.id] ?? {};
  const isNowLiked = (vid: number) => (vid === viewer ? isLike : changed[vid] !== false);
  const earlier = state.people.filter(({ isNew }) => !isNew).map(({ vid }) => vid);
  const likers = [
    viewer,
    ...Object.keys(changed).map(Number).reverse(),
    ...state.dice.some(`${review.id}/likers`, earlier, earlier.length),
  ];
  return [...new Set(likers)].filter(isNowLiked).slice(0, Math.min(MOST_LIKERS, count));
}

export function reviewRecord(state: State, review: ReviewFacts, viewer: number, targetCommentId?: string) {
  const { dice } = state;
  const album = albumInfo(state, review.albumId, viewer);
  // Friends have already liked the very popular reviews.
  const likedFromStart = (vid: number) => review.likes > 50 && isFriend(state, vid, review.author);
  const likes = likesOf(state, review.id, review.likes, viewer, likedFromStart);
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
      likes: usersOf(state, likersOf(state, review, viewer, likes), viewer),
      likesCount: likes.count,
      isLike: likes.isLike,
    },
    reviewComment: reviewCommentOf(state, review, viewer, targetCommentId),
  };
}
