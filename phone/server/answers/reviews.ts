import { type Answers, type Ask, page } from '../ask';
import { ServerError } from '../errors';
import { findAlbum } from '../world/albumFacts';
import { albumReviews, findReview, trackComments } from '../world/reviewFacts';
import { reviewRecord } from '../world/reviews';
import { findTrack } from '../world/tracks';
import { versionOf } from '../world/versions';
import type { ReviewFacts } from '../world/written';

/** What `type` asks for. */
const OF_TRACK = 2;
const OF_ALBUM = 6;

const PAGE = 20;

function reviewList({ state, viewer, number }: Ask, reviews: ReviewFacts[], synckey: number) {
  const last = number('lastRank');
  const { entries, hasMore } = page(reviews, ({ rank }) => !last || rank < last, number('count') || PAGE);
  return {
    reviews: entries.map((review) => reviewRecord(state, review, viewer)),
    synckey,
    hasMore,
    totalCount: reviews.length,
    // A first page that is new replaces all that the screen holds.
    clearAll: !last && number('synckey') !== synckey,
  };
}

export const reviewAnswers: Answers = {
  '/review/list'(ask) {
    const { state, text, number } = ask;
    const type = number('type');
    if (type === OF_ALBUM) {
      const album = findAlbum(state, text('albumId'));
      return reviewList(ask, albumReviews(state, album), versionOf(state, 'reviews', album.id));
    }
    if (type === OF_TRACK) {
      const { id } = findTrack(state, text('trackId'));
      const list = reviewList(ask, trackComments(state, id), versionOf(state, 'comments', id));
      // This list has its marks as numbers.
      return { ...list, hasMore: Number(list.hasMore), clearAll: Number(list.clearAll) };
    }
    throw new ServerError(-400, `unknown type of /review/list: ${type}`);
  },

  '/review/accuse'({ state, body }) {
    findReview(state, body.reviewId);
    return { succ: 1 };
  },
};
