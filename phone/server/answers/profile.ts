// A person's timeline and podcasts.

import type { AlbumFacts } from '../data/albums';
import { DEREGISTERED } from '../data/regulars';
import { type Answers, page, type RequestContext } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { visibleTo } from '../world/moderation';
import { user } from '../world/people';
import { reviewRecord } from '../world/reviews';
import { availableAlbums } from '../world/selection';
import { listeningTo, TRACK_LIKE, timelineOf } from '../world/timeline';
import type { ReviewFacts } from '../world/written';

/** Number of timeline entries on an album's card. */
const ON_CARD = 3;
/** Number of consecutive likes from which they are folded into one entry. */
const FOLDED_FROM = 3;

/** Groups a timeline into entries: a single review, or several likes shown as the first one. */
function fold(timeline: ReviewFacts[]): ReviewFacts[][] {
  // Each run holds either neighbouring likes or a single other review. A review between two likes
  // therefore separates them.
  const runs: ReviewFacts[][] = [];
  for (const review of timeline) {
    const last = runs.at(-1);
    if (review.type === TRACK_LIKE && last?.[0].type === TRACK_LIKE) {
      last.push(review);
    } else {
      runs.push([review]);
    }
  }
  // Short runs are split again, so three likes, a review and two likes become four entries: one
  // folded, then three single ones. No entry is empty, which lets callers read its first review
  // without a check.
  return runs.flatMap((run) => (run.length >= FOLDED_FROM ? [run] : run.map((review) => [review])));
}

function timelineOn({ state, viewer, number }: RequestContext, album: AlbumFacts) {
  const vid = number('userVid');
  // Filtering comes before folding, so reviews that the viewer may not see do not count towards a
  // fold.
  const timeline = vid === DEREGISTERED ? [] : visibleTo(state, viewer, timelineOf(state, album, vid));
  const listening = listeningTo(state, album, vid, timeline);
  // The first review of an entry carries the rest in `foldedReviews`. Callers get this as a
  // function and convert only the entries that they send.
  const recordOf = ([first, ...folded]: ReviewFacts[]) => {
    const record = reviewRecord(state, first, viewer);
    return {
      ...record,
      review: { ...record.review, albumInfoExtra: listening },
      foldedReviews: folded.map((like) => reviewRecord(state, like, viewer)),
    };
  };
  return { entries: fold(timeline), listening, recordOf };
}

/** Returns a page of a timeline. It is sorted by time; the rank is only the cursor. */
export function timelineList(context: RequestContext) {
  const { entries: all, recordOf } = timelineOn(context, findAlbum(context.state, context.text('albumId')));
  const last = context.number('lastRank');
  // The cursor is found by position, and it must be the rank of an entry's first review. A match
  // at index 9 continues at 10; no match gives -1 + 1 = 0.
  const from = all.findIndex(([{ rank }]) => rank === last) + 1;
  // A cursor that matches no entry gives an empty page. Without this check, the list would start
  // again from the top.
  const { entries, hasMore } = page(
    last && !from ? [] : all.slice(from),
    () => true,
    context.number('count'),
  );
  return { reviews: entries.map(recordOf), hasMore, delReviews: [] };
}

export const profileAnswers: Answers = {
  '/review/albumunion'(context) {
    const { state, viewer, number } = context;
    const last = number('lastRank');
    // Albums are ordered by the time of their first entry. `place` separates albums with equal
    // times: time 1700 and place 4 give rank 1700004. Empty timelines must be filtered out before
    // the rank is computed, because it reads the first entry.
    const albums = availableAlbums(state)
      .map((album, place) => ({ album, place, ...timelineOn(context, album) }))
      .filter(({ entries }) => entries.length > 0)
      .map((each) => ({ ...each, rank: each.entries[0][0].createTime * 1000 + each.place }))
      .sort((one, other) => other.rank - one.rank);
    const { entries: shown, hasMore } = page(
      albums,
      ({ rank }) => !last || rank < last,
      number('count') || 10,
    );
    // There are two `hasMore` values: the inner one is about entries beyond the card, the outer
    // one about further albums. `albumUnionRank` is what the next request sends as `lastRank`.
    return {
      albumUnion: shown.map(({ album, entries, listening, recordOf, rank }) => ({
        albumInfo: albumInfo(state, album.id, viewer),
        albumInfoExtra: listening,
        reviews: entries.slice(0, ON_CARD).map(recordOf),
        hasMore: entries.length > ON_CARD,
        albumUnionRank: rank,
      })),
      delReviews: [],
      hasMore,
      isSpUser: number('userVid') === DEREGISTERED,
    };
  },

  '/mine/podcastlist'({ state, viewer, number }) {
    // An unknown author only leaves out `userInfo`; the album list is still sent, possibly empty.
    const vid = number('authorVid');
    return {
      ...(state.person(vid) && { userInfo: user(state, vid, viewer) }),
      albumListInfo: availableAlbums(state)
        .filter((album) => album.reader === vid)
        .map(({ id }) => ({
          albumInfo: albumInfo(state, id, viewer),
          albumInfoExtra: albumInfoExtra(state, id, viewer),
        })),
    };
  },
};
