/*
 * Sends the feed's requests through the host bridge and keeps a copy of a feed page in local
 * storage for each user. The first page and the later ones share `listQuery` but ask for different
 * counts, 16 and 20. Later pages also carry the session and the newest taps: of seven ids, the
 * last five are sent, joined by commas.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { ExploreFeedPage } from './interface';

/** Number of tapped cards that a request tells the server. */
const CLICKS_SENT = 5;

/**
 * Pages are kept apart by `vid`, so one account does not read another's list. All callers without
 * a `vid` share one key.
 */
const cacheKey = (vid: Id | undefined) => `/waterfall/explore/list_${vid}`;

const explore = (query: object) => BridgeManager.getCGI<ExploreFeedPage | null>('/waterfall/explore', query);

const listQuery = (count: number, tabs: number) => ({
  utm_source: 'waterfallExplore',
  count,
  membercard: 2,
  tabs,
});

const api = {
  loadExploreList: (vid: Id | undefined) => LKStorage.getAnswer<ExploreFeedPage>(cacheKey(vid)),

  saveExploreList: (vid: Id | undefined, page: ExploreFeedPage) => LKStorage.setObject(cacheKey(vid), page),

  async fetchExploreList(force = 0) {
    // The time is logged only when the request succeeds; a rejection skips the log and goes to the
    // caller.
    const started = Date.now();
    const page = await explore({ ...listQuery(16, 100), force, ovcgi_priority: 2, topicVer: 1 });
    console.log('fetchExploreList time', Date.now() - started);
    return page;
  },

  /** `clickIds` are the ids of the tapped cards, oldest first. */
  loadMoreExploreList: (sessionId: string | undefined, clickIds: readonly string[]) =>
    explore({
      clickIds: clickIds.slice(-CLICKS_SENT).join(','),
      sessionId,
      ...listQuery(20, 8),
      topicVer: 1,
    }),

  fetchRelatedExploreItem: (itemId: string, sessionId: string) =>
    explore({ itemId, sessionId, dataType: 'related', ...listQuery(1, 8), topicVer: 1 }),

  fetchNewUserWelfareStat: () => BridgeManager.getCGI('/newuserwelfare/stat', {}),
};

export default api;
