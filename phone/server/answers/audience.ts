// Lists of an album's subscribers, likes and comments. When the author loads a first page, the count of new
// entries is reset.

import { type Answers, lastNew, page, type RequestContext } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { albumComments, subscribersOf } from '../world/audience';
import { DAY } from '../world/days';
import { visibleTo } from '../world/moderation';
import { user, usersOf } from '../world/people';
import { clearNews } from '../world/podcastNews';
import { reviewRecord } from '../world/reviews';
import { trackIdsOf } from '../world/trackIds';
import { albumLikes } from '../world/trackLikes';
import { trackInfo } from '../world/tracks';
import { versionOf } from '../world/versions';

/**
 * Used when the request gives no count, or 0.
 */
const PAGE = 20;
/**
 * Id of a paging session without new subscribers. In other sessions it is the vid of the last new subscriber.
 */
const PLAIN_RUN = 1;

function subscribedText(days: number): string {
  return days < 1 ? '今天订阅' : `已订阅 ${days} 天`;
}

/** Response of "/review/list" with `type` 5: the comments on all of an album's tracks. */
export function albumCommentList({ state, viewer, text, number }: RequestContext) {
  const album = findAlbum(state, text('albumId'));
  const last = number('lastRank');
  if (!last) {
    // Only a first page resets the count. Loading further pages leaves it alone.
    clearNews(state, album, viewer, 'newReviewCnt');
  }
  // One number that changes with the track list and with the comments of each track. With track
  // list version 2 and three tracks whose comment versions are 1, 4 and 1, it is 2000 + 0 + 3 + 0
  // = 2003.
  const synckey = trackIdsOf(state, album).reduce(
    (sum, id) => sum + versionOf(state, 'comments', id) - 1,
    versionOf(state, 'tracks', album.id) * 1000,
  );
  // The client already has this state, so it gets no reviews and `clearAll` stays false, which
  // lets it keep its list. Later pages are never treated as current, because their entries have to
  // be sent.
  const isCurrent = !last && number('synckey') === synckey;
  const comments = visibleTo(state, viewer, albumComments(state, album));
  // Ranks fall from page to page: after a page that ended at rank 50, the next one takes ranks
  // below 50.
  const { entries, hasMore } = page(comments, ({ rank }) => !last || rank < last, number('count') || PAGE);
  return {
    reviews: isCurrent ? [] : entries.map((review) => reviewRecord(state, review, viewer)),
    hasMore,
    totalCount: albumInfoExtra(state, album.id, viewer).totalCommentCnt,
    lastReadTime: state.start,
    synckey,
    clearAll: !last && !isCurrent,
    delReviews: [],
  };
}

export const audienceAnswers: Answers = {
  '/mine/fans'({ state, viewer, text, number }) {
    const album = findAlbum(state, text('albumId'));
    const all = subscribersOf(state, album);
    const from = number('maxIdx');
    const to = from + (number('count') || PAGE);
    // Has to come before the session id, which depends on how many subscribers are new. Later
    // pages take 0 here.
    const newCount = from === 0 ? clearNews(state, album, viewer, 'newSubscribeCnt') : 0;
    // The first page picks the id, and the client sends it back with each later page, so
    // `lastNewVid` stays the same throughout the session although the count has been reset.
    const sessionId = lastNew(all, newCount)?.vid ?? (number('sessionId') || PLAIN_RUN);
    // The larger value wins, so `guestCnt` cannot be negative. With 120 listed subscribers and a
    // count of 500, 380 are guests.
    const totalCnt = Math.max(all.length, albumInfoExtra(state, album.id, viewer).subscribeCnt);
    return {
      albumInfo: albumInfo(state, album.id, viewer),
      totalCnt,
      guestCnt: totalCnt - all.length,
      userList: all.slice(from, to).map(({ vid, time }) => ({
        user: user(state, vid, viewer),
        isDiehardFans: state.dice.chance(`fan/${vid}/${album.reader}`, 0.05),
        recommendText: subscribedText(Math.floor((state.now() - time) / DAY)),
      })),
      hasMore: all.length > to,
      sessionId,
      lastNewVid: sessionId === PLAIN_RUN ? 0 : sessionId,
    };
  },

  '/mine/albumlikes'({ state, viewer, text, number }) {
    const album = findAlbum(state, text('albumId'));
    const all = albumLikes(state, album);
    const from = number('offset');
    // Taken before the likes are mapped, since it decides which of them are unread.
    const unread = from === 0 ? clearNews(state, album, viewer, 'newLikeCnt') : 0;
    const likes = all.slice(from, from + (number('count') || PAGE));
    // `isRead` compares the position on the page with the unread count. This works because the
    // count is above 0 only on the first page: with 3 unread, the first three entries get 0 and
    // the others 1. A track with several likes is sent once in `trackInfos`. Without likes,
    // `synckey` is 1.
    return {
      albumInfo: albumInfo(state, album.id, viewer),
      likeInfos: likes.map(({ vid, trackId, time }, i) => ({
        likeVid: vid,
        trackId,
        likeTime: time,
        isRead: Number(i >= unread),
      })),
      users: usersOf(
        state,
        likes.map(({ vid }) => vid),
        viewer,
      ),
      trackInfos: [...new Set(likes.map(({ trackId }) => trackId))].map((id) => trackInfo(state, id)),
      hasMore: all.length > from + likes.length,
      totalLikeCount: albumInfoExtra(state, album.id, viewer).totalLikeCnt,
      lastReadTime: state.start,
      synckey: all[0]?.time ?? 1,
    };
  },
};
