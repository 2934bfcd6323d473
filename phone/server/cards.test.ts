// What a card says, the page that it opens says too.

import { createServer } from './index';
import { leaves } from './sampleRequests';

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

/**
 * The fixed clock keeps the answers independent of the day on which the tests run.
 */
const server = createServer({ now: () => Date.UTC(2025, 5, 20, 4) });
const request = (path: string, params: Record<string, unknown> = {}): Answer =>
  server.answer({ path, params, viewer: 1001 });

/** The cards of several refreshes of the feed, each in an order of its own. */
const feed: Answer[] = [1, 2, 3, 4].flatMap(() => request('/waterfall/explore', { count: 60 }).itemList);

/**
 * Common shape for all kinds of cards, so that one test can compare each with the page behind it.
 */
interface Card {
  /** What the card says, and the page too: the title, and of a ranking its type. */
  says: string[];
  /**
   * An app link: its host names the action, and its parameters become those of the page's request.
   */
  link: string;
  albums: Answer[];
}

/**
 * For lists that wrap each album in an entry. Other lists hold the albums directly and are used as
 * they are.
 */
const albumsOf = (list: Answer[]) => list.map(({ albumInfo }) => albumInfo);

/**
 * Each kind is a function, so that its own requests run inside its test and a failure there is
 * reported under its name.
 */
const cards: Record<string, () => Card[]> = {
  'the weekly selection and the first ranks': () =>
    feed
      .filter(({ cardContent }) => cardContent?.title)
      .map(({ itemScheme, cardContent: { title, albumList } }) => ({
        says: [title],
        link: itemScheme,
        albums: albumList,
      })),
  rankings: () =>
    feed
      .filter(({ rankType }) => rankType)
      .map(({ rankType, title, albumList }) => ({
        says: [title.text, rankType],
        link: title.scheme,
        albums: albumsOf(albumList),
      })),
  'the ranking above the categories': () =>
    request('/store/categoryList').categoryList[0].subCategoryList.map(
      ({ title, type, scheme, topAlbumInfos }: Answer) => ({
        says: [title, type],
        link: scheme,
        albums: albumsOf(topAlbumInfos),
      }),
    ),
  'the ranking of the novels': () => {
    // The card's name is split over two levels here, and the page must show the joined text as a
    // single value.
    const { title, categoryList } = request('/store/toplist', { id: 'overview_novel' });
    const [ranking] = categoryList;
    const [{ scheme, topAlbumInfos }] = ranking.subCategoryList;
    return [{ says: [title + ranking.title], link: scheme, albums: albumsOf(topAlbumInfos) }];
  },
  'the large tiles above the categories': () =>
    request('/store/categoryList', { from: 'exploreTab' })
      .categoryList[0].subCategoryList.slice(0, 3)
      .map(({ title, scheme, topAlbumInfos }: Answer) => ({
        says: [title],
        link: scheme,
        albums: topAlbumInfos,
      })),
  // UIType is checked first, so subTitle is not read on cards of other types, which may lack it.
  themes: () =>
    feed
      .filter(({ UIType, subTitle }) => UIType === 3 && subTitle.text === '挑几张先听起来')
      .map(({ title, itemScheme, albumList }) => ({
        says: [title.text],
        link: itemScheme,
        albums: albumsOf(albumList),
      })),
  'albums that others hear too': () =>
    feed
      .filter(({ albumInfo }) => albumInfo)
      .slice(0, 10)
      .map(({ itemId }) => {
        // The feed's card only supplies the itemId; the card with similar albums is the answer to
        // a second request.
        const { title, albumList } = request('/waterfall/explore', { dataType: 'related', itemId })
          .itemList[0];
        return { says: [title.text], link: title.scheme, albums: albumsOf(albumList) };
      }),
  'the section of similar albums': () =>
    ['a1', 'a169'].map((albumId) => {
      const { recommendData } = request('/recommend/explorelist', { type: 'albumRelated', albumId });
      const { name, scheme, recommendAlbumList } = recommendData;
      return { says: [name], link: scheme, albums: albumsOf(recommendAlbumList) };
    }),
  'modules of the single feed': () =>
    request('/explore')
      .itemList.filter(({ moduleId }: Answer) => moduleId)
      .map(({ title, itemScheme, albumList }: Answer) => ({
        says: [title],
        link: itemScheme,
        albums: albumsOf(albumList),
      })),
  '“相关专辑”': () =>
    ['a1', 'a169'].map((albumId) => {
      // This answer gives a topic id and no link, so the link is put together below with the
      // action that PAGES maps to the topic page.
      const [{ items, detailTopicId }] = request('/album/relaterecommend', {
        albumId,
        from: 'xiangqing',
      }).subList;
      const { name } = request('/album/info', { albumId }).albumInfo;
      return {
        says: [`听过《${name}》的人也在听`],
        link: `orvia://commonPage?topicId=${detailTopicId}`,
        albums: albumsOf(items),
      };
    }),
};

/** The first request of a list's page, by the link's action. */
const PAGES: Record<string, string> = {
  weeklyCollection: '/store/toplist',
  rankingCategory: '/store/toplist',
  storeTopList: '/store/toplist',
  storeTopListV2: '/toplist/recommend',
  commonPage: '/topic/single',
};

// Takes each card's link apart, makes the request that the app's page would make, and looks for
// the card's words and album ids among the answer's values.
test.each(Object.entries(cards))('%s open a page with the same title and albums', (_, read) => {
  const all = read();
  // Without this check and the one on albums, an empty list would pass because there is nothing to
  // compare.
  expect(all.length).toBeGreaterThan(0);
  for (const { says, link, albums } of all) {
    expect(albums.length).toBeGreaterThan(0);
    const { hostname, searchParams } = new URL(link);
    const page = leaves(request(PAGES[hostname], Object.fromEntries(searchParams)));
    // Values count wherever they stand in the answer, so the check does not depend on the page's
    // structure.
    const shown = new Set(page.map(([, value]) => value));
    const missing = [...says, ...albums.map(({ albumId }) => albumId)].filter((each) => !shown.has(each));
    // The link is on both sides so that a failure shows which page lacks the values.
    expect({ link, missing }).toEqual({ link, missing: [] });
  }
});

test('a page represents no album of its cards by a track', () => {
  const { albumIds, contents } = request('/topic/single', { topicId: 'related_a1' }).topicInfo;
  // With a track in place of every third album, the third id would differ from the album's.
  expect(contents.map(({ id }: Answer) => id)).toEqual(albumIds);
  const { items } = request('/toplist/recommend', { id: '悬疑' });
  // The first four items must be albums. A list without tracks gives -1 and fails as well, so the
  // test also proves that tracks do occur.
  expect(items.findIndex(({ trackInfo }: Answer) => trackInfo)).toBeGreaterThan(3);
});

test('an album has the same score everywhere, and its bars count every rating in its list', () => {
  // The feed repeats albums over its refreshes; the set checks each once, and cards without an
  // album add nothing.
  const albums = new Set(feed.flatMap(({ albumInfo }) => albumInfo?.albumId ?? []));
  const wrong: unknown[] = [];
  for (const albumId of albums) {
    const { newRating, albumRatingDetail } = request('/album/info', { albumId }).albumInfoExtra;
    // Ratings of 8 good, 2 fair and 1 poor make 11, so a score of 87 must appear as 870. With 10
    // ratings or fewer newRating must be 0.
    const { score, good, fair, poor } = albumRatingDetail;
    const { reviews } = request('/review/list', { type: 6, albumId, count: 100 });
    // The levels are in the order good, fair, poor, to match the bars by index. A bar may exceed
    // its count here, since the list is limited to 100 reviews.
    const listed = [100, 60, 20].map(
      (level) => reviews.filter(({ review }: Answer) => review.content.rating === level).length,
    );
    // An album without lkBookInfo gets the expected rating by default and passes that part of the
    // check.
    const { lkBookInfo = { newRating } } = request('/album/related', { albumId });
    // The album's page shows a score from 11 ratings on.
    const isRight =
      newRating === (good + fair + poor > 10 ? score * 10 : 0) &&
      lkBookInfo.newRating === newRating &&
      [good, fair, poor].every((count, i) => count >= listed[i]);
    // Mismatches are collected, so one run shows all the wrong albums with their figures.
    if (!isRight) {
      wrong.push({ albumId, newRating, lkBookInfo, albumRatingDetail, listed });
    }
  }
  expect(albums.size).toBeGreaterThan(100);
  expect(wrong).toEqual([]);
  for (const { albumInfo, recReason } of feed.filter((card) => card.recReason?.bookRating)) {
    expect(recReason.bookRating).toBe(request('/album/info', albumInfo).albumInfoExtra.newRating);
  }
});

test('a friend who is named on a card has rated the album the same way', () => {
  const byFriends = feed.filter(({ actionVid }) => actionVid);
  expect(byFriends.length).toBeGreaterThan(5);
  for (const { albumInfo, actionVid, actionName } of byFriends) {
    const { albumId } = albumInfo;
    const { reviews } = request('/review/list', { type: 7, userVid: actionVid, albumId });
    const ratings = reviews.map(({ review }: Answer) => review.content.rating);
    // The wording decides the expected rating: 认为好听 stands for 100, and any other wording must go
    // with 60.
    expect(ratings).toContain(actionName === '认为好听' ? 100 : 60);
  }
});
