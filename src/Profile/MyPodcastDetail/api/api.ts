// Requests about a podcast, and the stored answers. A failed request rejects. A failed read from the storage
// resolves with null. Writes are not awaited.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { reviewSchema, userSchema } from 'src/Core/dataSchema';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { logFailure } from 'src/Core/utils/async';
import type { CommentsAnswer, DashboardAnswer, FansAnswer, LikesAnswer } from './records';

/**
 * Both values are sent as `type` with a dashboard request and also begin the cache keys of the
 * series, as in `listen_1_0`.
 */
export const kListenType = 'listen';
export const kFansType = 'subscribe';

interface FansQuery {
  albumId?: string;
  maxIdx?: number;
  count?: number;
  authorVid?: Id;
  sessionId?: number;
}

/**
 * Leaves out `sessionId`, so a first page is requested without one. The other fields are present
 * in the query even if the caller has no value for them.
 */
const fansQuery = ({ albumId, maxIdx, count, authorVid }: FansQuery) => ({
  albumId: albumId || '',
  maxIdx: maxIdx || 0,
  count: count || 0,
  authorVid: authorVid || 0,
});

const getFans = (query: object) =>
  BridgeManager.templateGet<FansAnswer | null>(
    '/mine/fans',
    query,
    { userList: [{ user: userSchema }] },
    { sync: false },
  );

/**
 * Ties one kind of answer to its key: `fans`, album a58 and vid 1001 give
 * `/mypodcast/podcast/fans_a58_1001`. Stored answers are found again by this text, so a changed
 * name or order would leave them behind.
 */
function stored<Value>(name: string) {
  const keyOf = (albumId: string, vid: Id) => `/mypodcast/podcast/${name}_${albumId}_${vid}`;
  return {
    save: (albumId: string, vid: Id, value: Value) =>
      logFailure(LKStorage.setObject(keyOf(albumId, vid), value), `[podcastDetailApi] saving ${name} failed`),
    get: (albumId: string, vid: Id) =>
      LKStorage.getAnswer<Value>(keyOf(albumId, vid)).catch((error) => {
        console.error(`[podcastDetailApi] reading ${name} failed`, error);
        return null;
      }),
  };
}

const fans = stored<FansAnswer>('fans');
const likes = stored<LikesAnswer>('like');
const comments = stored<CommentsAnswer>('comment');
/**
 * The slash belongs to the name. The key becomes `/mypodcast/podcast/comment/update_a58_1001`, so
 * saving the mark does not overwrite the comments under `comment_a58_1001`.
 */
const commentsMark = stored<boolean>('comment/update');

export const podcastDetailApi = {
  // The first load sends `albumId` and `type`, a tapped chip also `range` and `index`. The answer
  // can be null or incomplete here; `readDashboard` deals with that.
  syncSummary: (params: object) => BridgeManager.getCGI<DashboardAnswer | null>('/mine/dashboard', params),
  syncFansData: (query: FansQuery) => getFans(fansQuery(query)),
  // The session is added after the spread, and a missing one is sent as 0, so a further page has
  // the field in its query.
  loadMoreFansData: (query: FansQuery) => getFans({ ...fansQuery(query), sessionId: query.sessionId || 0 }),
  syncLikeData: (params: object) =>
    BridgeManager.getCGI<LikesAnswer | null>('/mine/albumlikes', params).then(keepSynckeyIfSound),
  syncCommentData: (params: object) =>
    BridgeManager.templateGet<CommentsAnswer | null>(
      '/review/list',
      params,
      { reviews: [reviewSchema] },
      { sync: false },
    ).then(keepSynckeyIfSound),
  // Subscribers are stored with the author's `vid` as the key, everything else with the viewer's.
  saveFansData: fans.save,
  getFansData: fans.get,
  savePodcastLikeData: likes.save,
  getPodcastLikeData: likes.get,
  savePodcastCommentData: comments.save,
  getPodcastCommentData: comments.get,
  savePodcastCommentListVersionUpdate: commentsMark.save,
  getPodcastCommentListVersionUpdate: commentsMark.get,
};
