/*
 * Answers the app's search requests, the suggested search words and two kinds of report. A search
 * looks up its matches once, turns them into functions for each tab, cuts the requested page out
 * of one tab and only then creates that page's records. The tabs, the total and the suggestions
 * come from the same matches, so the parts of an answer agree with each other.
 */
import { type Answers, pageAfter, type RequestContext } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import { waitForBook } from '../world/books';
import { find } from '../world/finding';
import { albumsFrom, related } from '../world/selection';
import { albumItem } from './items';
import { ALBUMS, ALL, albumRecord, hitsByScope, LISTS, PODCASTERS, TRACKS } from './searchHits';

const TIPS = ['睡前听点慢的', '悬疑 不吓人', '雾港来信', '鲁迅', '下雨天', '小朋友的故事', '一个人吃饭'];

const TABS = [
  { scope: ALL, name: '全部' },
  { scope: ALBUMS, name: '专辑' },
  { scope: TRACKS, name: '节目' },
  { scope: PODCASTERS, name: '主播' },
  { scope: LISTS, name: '听单' },
];

/** If there are no more results than this, similar albums are suggested. */
const FEW = 3;

function search(context: RequestContext) {
  const { state, text, number } = context;
  const keyword = text('keyword').trim();
  const scope = number('scope');
  const found = find(state, keyword);
  const hits = hitsByScope(context, found, keyword);
  // A scope without an entry in hits falls back to an empty list, and totalCount below is then 0.
  const { entries, hasMore } = pageAfter(context, hits[scope] ?? []);
  // Calling a hit creates its record. The index continues from the request's maxIdx: with 20, the
  // first record of this page gets 21.
  const results = entries.map((hit, i) => ({ ...hit(), searchIdx: number('maxIdx') + i + 1 }));
  // A record can contain a track directly and further ones in attachTrackInfo. Records without a
  // track add nothing, and the Set below removes repeated albums.
  const trackAlbums = results
    .flatMap((record) => [record, ...(record.attachTrackInfo ?? [])])
    .flatMap(({ trackInfo }) => trackInfo?.albumId ?? []);
  // This tests hits[ALL], not the albums, so a search that matches just a podcaster still gets
  // suggestions. In that case related receives undefined instead of an album.
  const suggests = (scope === ALL || scope === ALBUMS) && hits[ALL].length > 0 && found.albums.length <= FEW;
  const similar = suggests ? related(state, found.albums[0]) : [];
  return {
    results,
    relatedResults: similar
      .filter((album) => !found.albums.includes(album))
      .slice(0, 4)
      .map((album) => albumRecord(context, album)),
    albums: [...new Set(trackAlbums)].map((id) => albumItem(context, findAlbum(state, id), 'search')),
    tabs: TABS.filter((tab) => tab.scope === ALL || tab.scope === scope || hits[tab.scope].length > 0),
    segWords: found.words,
    totalCount: hits[scope]?.length ?? 0,
    hasMore,
    sessionId: text('sessionId') || `search-${context.viewer}`,
  };
}

export const searchAnswers: Answers = {
  '/store/searchtips': () => ({ results: [{ tips: TIPS.map((word) => ({ word })) }] }),

  '/store/tssearch': search,

  '/recommend/taglist': ({ state, viewer }) => ({
    tagList: albumsFrom(state, 'rising')
      .slice(0, 10)
      .map(({ id, name }) => ({
        title: name,
        albumInfo: albumInfo(state, id, viewer),
        scheme: `orvia://audioPlayer?albumId=${id}`,
        hint: 'hot_search',
      })),
  }),

  '/report/comm': () => ({ succ: 1 }),

  /**
   * Reports something that a search did not find. With `albumId` the viewer wants to be told when that book
   * becomes an album.
   */
  '/album/notfound'({ state, viewer, body }) {
    // Without an albumId the report is acknowledged but changes nothing.
    if (body.albumId) {
      waitForBook(state, body.albumId, viewer);
    }
    return { succ: 1 };
  },
};
