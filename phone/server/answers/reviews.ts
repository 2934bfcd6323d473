/*
 * Answers the requests about ratings, comments and replies: listing, reading, pinning, deleting,
 * hiding and reporting them. `/review/list` serves four kinds of list and chooses by `type`; two
 * of them are built in other modules. Ratings and track comments are filtered by what the viewer
 * may see before they are counted or cut into pages. They carry a version as `synckey`, which
 * tells the screen whether its loaded rows are outdated.
 */
import { ServerError } from '../errors';
import { type Answers, page, type RequestContext } from '../requestContext';
import { worldActions } from '../world/actions';
import { findAlbum } from '../world/albumFacts';
import { commentRecords, rankOf, repliesTo } from '../world/comments';
import { pinnedUnder, setHidden, setPinned, visibleTo } from '../world/moderation';
import { albumReviews, findReview, trackComments } from '../world/reviewFacts';
import { reviewRecord } from '../world/reviews';
import { findTrack } from '../world/tracks';
import { versionOf } from '../world/versions';
import type { ReviewFacts } from '../world/written';
import { albumCommentList } from './audience';
import { timelineList } from './profile';

/** Values of `type`. */
const OF_TRACK = 2;
const OF_ALL_TRACKS = 5;
const OF_ALBUM = 6;
const OF_USER_ON_ALBUM = 7;

/**
 * Used as the default page size and also as the length that a list must exceed to have hot
 * comments.
 */
const PAGE = 20;
/**
 * A hot comment needs at least 36 likes, and at most two are shown.
 */
const HOT = { likes: 36, count: 2 };
/** Seconds for which viewers see their own new comment above the hot ones. */
const FRESH = 3600;

/**
 * These numbers belong to `/review/manage` and the next ones to `/review/admin`. They overlap: 1
 * pins in one and hides in the other.
 */
const [PIN, DELETE, UNPIN] = [1, 2, 3];
const [HIDE, SHOW] = [1, 2];

/**
 * Refusals are normal answers with `succ` 0, whereas an unknown list type throws an error.
 */
const refusal = (errmsg: string) => ({ succ: 0, errmsg });

/**
 * The cursor assumes that ranks fall from top to bottom. After ranks 90 and 80, `last` is 80 and
 * the page goes on below it; 0 starts at the top. The total counts the whole list, not the page.
 */
function reviewPage({ state, viewer, number }: RequestContext, reviews: ReviewFacts[], last: number) {
  const { entries, hasMore } = page(reviews, ({ rank }) => !last || rank < last, number('count') || PAGE);
  return {
    reviews: entries.map((review) => reviewRecord(state, review, viewer)),
    hasMore,
    totalCount: reviews.length,
  };
}

function ratingsOfAlbum(context: RequestContext) {
  const { state, viewer, text, number } = context;
  const album = findAlbum(state, text('albumId'));
  const synckey = versionOf(state, 'reviews', album.id);
  const reviews = visibleTo(state, viewer, albumReviews(state, album));
  // A refresh is recognized by having a `synckey` and a rank but no `count`. Any other request
  // gets an ordinary page.
  if (text('synckey') !== '' && number('lastRank') > 0 && !number('count')) {
    // The screen refreshes all rows that it has loaded, down to the rank in the request.
    const loaded = reviews.filter(({ rank }) => rank >= number('lastRank'));
    // With ranks 90, 80, 70 and 60 and a `lastRank` of 70, three rows are sent and `hasMore` is
    // true. The rank itself is included here, unlike in an ordinary page.
    return {
      reviews: loaded.map((review) => reviewRecord(state, review, viewer)),
      hasMore: loaded.length < reviews.length,
      totalCount: reviews.length,
      synckey,
      clearAll: number('synckey') !== synckey,
    };
  }
  return {
    ...reviewPage(context, reviews, number('lastRank')),
    synckey,
    // If the first page has changed, it replaces everything that the screen has loaded.
    clearAll: !number('lastRank') && number('synckey') !== synckey,
  };
}

/** Hot comments exist only in lists with several pages. */
function hotAmong({ state, viewer }: RequestContext, reviews: ReviewFacts[]): ReviewFacts[] {
  if (reviews.length <= PAGE) {
    return [];
  }
  // The viewer's fresh comments need no likes and are not limited in number.
  const own = reviews.filter(
    ({ author, createTime }) => author === viewer && createTime > state.now() - FRESH,
  );
  // `filter` returns a new array, so sorting by likes leaves the caller's list in its order.
  const liked = reviews.filter(({ likes }) => likes >= HOT.likes).sort((a, b) => b.likes - a.likes);
  return [...own, ...liked.slice(0, HOT.count)];
}

/** A request with a `synckey` gets the first page, whatever its `lastRank`. Flags are numbers here. */
function commentsOfTrack(context: RequestContext) {
  const { state, viewer, text, number } = context;
  const { id } = findTrack(state, text('trackId'));
  const reviews = visibleTo(state, viewer, trackComments(state, id));
  const synckey = versionOf(state, 'comments', id);
  // Without a `synckey`, the request is for a plain page by rank. Pinned, hot and deleted comments
  // are left out of that answer.
  if (text('synckey') === '') {
    const next = reviewPage(context, reviews, number('lastRank'));
    return { ...next, synckey, hasMore: Number(next.hasMore), clearAll: 0 };
  }
  const targetCommentId = text('targetCommentId');
  const record = (review: ReviewFacts) => reviewRecord(state, review, viewer, targetCommentId);
  const isNew = number('synckey') !== synckey;
  // The pinned comment is looked up among the visible ones, so a viewer who may not see it gets no
  // pinned entry. It is kept out of the hot comments but stays in the ordinary list.
  const pinned = reviews.filter((review) => review.id === pinnedUnder(state, id));
  const unpinned = reviews.filter((review) => !pinned.includes(review));
  const target = reviews.find((review) => review.id === text('targetReviewId'));
  const { deleted, reviews: written } = state.changes;
  // Decides whether a deleted id belonged to this track, either by its form or by the record of a
  // written comment. For a track id with `45` after its first character, `m45-3` matches but
  // `m456-3` does not, because the dash must follow directly.
  const wasHere = (reviewId: string) =>
    new RegExp(`^m${id.slice(1)}-\\d+$`).test(reviewId) ||
    written.some((review) => review.id === reviewId && review.trackId === id);
  // If the version is unchanged, `reviews` is empty and `clearAll` is 0, so the screen can keep
  // its rows. Pinned, hot and deleted comments are sent in both cases.
  return {
    reviews: isNew ? reviews.slice(0, PAGE).map(record) : [],
    topReviews: pinned.map(record),
    hotReviews: hotAmong(context, unpinned).map(record),
    delReviews: Object.keys(deleted).filter(wasHere),
    ...(target && { targetReview: record(target) }),
    synckey,
    hasMore: Number(reviews.length > PAGE),
    totalCount: reviews.length,
    clearAll: Number(isNew),
  };
}

/** Four requests share this path: flat replies (`mode` 1), one comment's replies, first and next pages. */
function commentsOfReview({ state, viewer, text, number }: RequestContext) {
  // `mode` is checked first, then `commentId`; the remaining requests page through the top-level
  // comments. Flat lists and replies use a rising `idx` as cursor, top-level comments a falling
  // rank. `commentsCount` includes replies in every case.
  const { all, topLevel, flat, nested } = commentRecords(state, findReview(state, text('reviewId')), viewer);
  const count = number('count') || PAGE;
  const afterMaxIdx = ({ idx }: { idx: number }) => idx > number('maxIdx');
  const answer = (reviewComment: object, hasMore: boolean) => ({
    reviewComment,
    hasMore: Number(hasMore),
    commentsCount: all.length,
  });

  if (number('mode') === 1) {
    const { entries, hasMore } = page(all, afterMaxIdx, count);
    return answer({ comments: entries.map(flat) }, hasMore);
  }
  const commentId = text('commentId');
  if (commentId) {
    const { entries, hasMore } = page(repliesTo(all, commentId), afterMaxIdx, count);
    return answer({ comments: [{ commentId, subComments: entries.map(flat) }] }, hasMore);
  }
  const last = number('lastRank');
  const { entries, hasMore } = page(topLevel, (comment) => !last || rankOf(comment) < last, count);
  // The target is searched among all comments, so it is found even if it is not on the requested
  // page.
  const target = all.find(({ id }) => id === text('targetCommentId'));
  const parent = all.find(({ id }) => id === target?.parentId);
  // If the target is a reply, its parent is sent with the reply attached as `targetSubComment`.
  // Otherwise the target is sent as a comment of its own, and an unknown id adds no field.
  const targetComment =
    target && (parent ? { ...nested(parent), targetSubComment: flat(target) } : nested(target));
  return answer(
    { comments: entries.map(nested), hotComments: [], topComments: [], ...(target && { targetComment }) },
    hasMore,
  );
}

export const reviewAnswers: Answers = {
  '/review/list'(context) {
    const type = context.number('type');
    if (type === OF_ALBUM) {
      return ratingsOfAlbum(context);
    }
    if (type === OF_TRACK) {
      return commentsOfTrack(context);
    }
    if (type === OF_ALL_TRACKS) {
      return albumCommentList(context);
    }
    if (type === OF_USER_ON_ALBUM) {
      return timelineList(context);
    }
    throw new ServerError(-400, `unknown type of /review/list: ${type}`);
  },

  '/review/single': ({ state, viewer, text }) =>
    reviewRecord(state, findReview(state, text('reviewId')), viewer),

  '/review/getcomment': commentsOfReview,

  '/review/manage'({ state, viewer, body: { reviewId, type } }) {
    // The comparison is strict: a `type` sent as the text "1" is refused.
    if (type !== PIN && type !== DELETE && type !== UNPIN) {
      return refusal('不支持的操作');
    }
    const { id, albumId, trackId } = findReview(state, reviewId);
    // Only comments on tracks can be managed, and only by the reader of the album. Pins are kept
    // by track, so `trackId` must exist before `setPinned` is called.
    if (!trackId || findAlbum(state, albumId).reader !== viewer) {
      return refusal('只有主播可以管理评论');
    }
    if (type === DELETE) {
      worldActions(state).remove(id);
    } else {
      // Only PIN and UNPIN get this far, so the last argument is false exactly for UNPIN.
      setPinned(state, trackId, id, type === PIN);
    }
    return { succ: 1 };
  },

  /**
   * The world has no editor accounts. Any logged-in viewer whose phone is in editor mode counts as an editor.
   */
  '/review/admin'({ state, viewer, body: { reviewId, op_private } }) {
    if (op_private !== HIDE && op_private !== SHOW) {
      return refusal('不支持的操作');
    }
    // This check comes before the change, so a guest cannot hide or show anything.
    if (!state.person(viewer)) {
      return refusal('请先登录');
    }
    setHidden(state, findReview(state, reviewId), op_private === HIDE);
    return { succ: 1 };
  },

  '/review/accuse'({ state, body }) {
    findReview(state, body.reviewId);
    return { succ: 1 };
  },
};
