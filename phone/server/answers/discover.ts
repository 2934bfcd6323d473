// The tabs and topics of the discover tab, and small requests of the store's lists.

import type { Collection } from '../data/collections';
import { hash } from '../random';
import type { Answers, RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { today } from '../world/days';
import { welfareOf } from '../world/receivedAlbums';
import { heardBy, topicsOf } from '../world/selection';
import { albumItem } from './items';

/**
 * Serves the tab list of the discover page and the lists of topics and albums in progress that go
 * with it. Topics are paged without any memory on the server: each answer returns its end position
 * as `sessionId`, and the next request sends that back as its start. The type numbers tell the
 * tabs apart and appear only in the tab list.
 */
const [FEED, TOPICS, CATEGORIES, RANKINGS, RANKING] = [0, 1, 2, 4, 5];

/**
 * Rankings are addressed by their own ids, themes by their names.
 */
const CHIPS = [
  { categoryId: 's18', title: '热听榜' },
  { categoryId: 's6', title: '飙升榜' },
  { categoryId: 's13', title: '更新榜' },
  ...['悬疑', '名著', '科幻', '外国名著'].map((theme) => ({ categoryId: theme, title: theme })),
];

/** Number of topics, from the first one on, that count as today's. */
const NEW_TOPICS = 3;
const ALBUM_CONTENT = 1;

function topicTab(context: RequestContext) {
  const { state } = context;
  const all = topicsOf(state);
  const first = context.number('sessionId');
  const end = first + (context.number('count') || 5);
  // Members for which the state has no album are dropped here.
  const albumsOf = ({ members }: Collection) => members.flatMap((id) => state.album(id) ?? []);
  const record = (topic: Collection) => ({
    topicId: topic.id,
    title: topic.title,
    contents: topic.members.map((id) => ({ id, type: ALBUM_CONTENT })),
    contentCount: topic.members.length,
    totalListen: albumsOf(topic).reduce((sum, album) => sum + heardOf(state, album), 0),
  });
  // The set keeps an album that belongs to several topics of the page from being sent twice.
  const albums = new Set(all.slice(first, end).flatMap(albumsOf));
  // The page is split at NEW_TOPICS. Positions 0 to 5 give three new and two old topics; from
  // position 5 on, the first slice ends before it starts and is empty.
  return {
    topicInfosNew: all.slice(first, Math.min(end, NEW_TOPICS)).map(record),
    topicInfosOld: all.slice(Math.max(first, NEW_TOPICS), end).map(record),
    albumList: [...albums].map((album) => albumItem(context, album, 'topic')),
    trackList: [],
    hasMore: end < all.length,
    sessionId: String(end),
  };
}

function continueListen(context: RequestContext) {
  const albums = heardBy(context.state, context.viewer).slice(0, context.number('count') || 8);
  // Derived from the ids in their order, so the key follows both the choice of albums and their
  // sequence.
  return {
    synckey: 1 + hash(albums.map(({ id }) => id).join()),
    dataType: 0,
    recommendAlbumList: albums.map((album) => albumItem(context, album, 'continue')),
  };
}

export const discoverAnswers: Answers = {
  '/explore/tablist': ({ state }) => ({
    tabs: [
      { type: FEED, title: '推荐' },
      { type: TOPICS, title: '专题', id: 'daily', unread: true, synckey: today(state) },
      { type: CATEGORIES, title: '分类' },
      { type: RANKINGS, title: '排行榜', rankList: CHIPS },
      { type: RANKING, title: '新上架', id: 's10' },
    ],
  }),
  '/topic/tab': topicTab,
  '/continue/listen': continueListen,
  '/newuserwelfare/stat': ({ state, viewer }) => welfareOf(state, viewer),
  /** 2 is the feed with two columns. */
  '/rn/feature': () => ({ exploreVersion: 2 }),
};
