// Top lists that are more than a ranking. An id consists of the kind of page and a shelf: "overview_novel",
// "tags_悬疑", "classify_book".

import type { AlbumFacts } from '../data/albums';
import { pageAfter, type RequestContext } from '../requestContext';
import { publishedAt } from '../world/albumFacts';
import { byHeard, shuffled } from '../world/selection';
import { FORM_NAMES, findShelf, type Shelf, shelvesOf } from '../world/shelves';
import { albumItem } from './items';

/**
 * Builds the pages behind ids made of a kind and a shelf key. categoryList splits the id, looks
 * the shelf up in the request's state and passes both to the matching builder in PAGES. Two
 * builders page through one shelf with pageAfter, while the third puts together short sections
 * from several shelves of a form. The chips they return carry ids of the same pattern, so
 * following one leads back into categoryList.
 */
export const topListLink = (id: string) => `orvia://storeTopList?id=${encodeURIComponent(id)}`;

function overview(context: RequestContext, { form }: Shelf, id: string) {
  // The order of shelvesOf matters: the first shelf must hold the whole form, and the rest are its
  // themes.
  const [whole, ...themes] = shelvesOf(context.state, form);
  const chip = (categoryId: string, tagName: string) => ({
    categoryId,
    tagName,
    scheme: topListLink(categoryId),
  });
  const section = (title: string, type: string, shelf: Shelf, albums: AlbumFacts[]) => ({
    id: `0_${title}`,
    title,
    hints: id,
    utm: `utm_source=${id}`,
    subCategoryList: [
      {
        type,
        scheme: topListLink(`tags_${shelf.key}`),
        utm: `utm_source=${id}`,
        topAlbumInfos: albums.slice(0, 9).map((album) => {
          const item = albumItem(context, album, id);
          // The spread comes first, so customIntro is added without losing the other fields of
          // albumInfoExtra.
          return { ...item, albumInfoExtra: { ...item.albumInfoExtra, customIntro: album.intro } };
        }),
      },
    ],
  });
  // Theme chips alternate by position: the first theme links to tags_, the second to classify_,
  // the third to tags_ again, for at most six. The first four themes also get a section.
  return {
    listType: 1,
    title: FORM_NAMES[form],
    recommendTags: [
      chip(`tags_${form}`, '排行'),
      chip(`classify_${form}`, '筛选'),
      ...themes.slice(0, 6).map(({ key, name }, i) => chip(`${i % 2 ? 'classify' : 'tags'}_${key}`, name)),
    ],
    categoryList: [
      section('热听榜', 'hot', whole, byHeard(context.state, whole.albums)),
      section('为你精选', 'recommend', whole, shuffled(context.state, id, whole.albums)),
      ...themes
        .slice(0, 4)
        .map((theme) => section(theme.name, 'category', theme, byHeard(context.state, theme.albums))),
    ],
  };
}

function tags(context: RequestContext, shelf: Shelf, id: string) {
  // The open shelf is taken out here and put in front below, so its chip comes first and appears
  // once.
  const others = shelvesOf(context.state, shelf.form).filter(({ key }) => key !== shelf.key);
  const { entries, hasMore } = pageAfter(context, byHeard(context.state, shelf.albums));
  return {
    listType: 2,
    title: `${FORM_NAMES[shelf.form]}热听榜`,
    recommendTags: [shelf, ...others].map(({ key, name }) => ({ categoryId: `tags_${key}`, tagName: name })),
    itemList: [{ albumList: entries.map((album) => albumItem(context, album, id)), hasMore }],
  };
}

// Each option is one bit, because the app sends the sum of the chosen ids.
const [FINISHED, RUNNING, FREE, FOR_MEMBERS, MOST_HEARD, LATEST] = [1, 2, 4, 8, 16, 32];

const options = (...entries: [id: number, name: string][]) => entries.map(([id, name]) => ({ id, name }));

function classify(context: RequestContext, shelf: Shelf, id: string) {
  const { state, number } = context;
  // Sets exactly one bit of each pair: a finished album that is free for all gets 1 | 4 = 5, a
  // running one for members 2 | 8 = 10.
  const marksOf = (album: AlbumFacts) =>
    (album.rhythm === 'done' ? FINISHED : RUNNING) | (album.access === 'all' ? FREE : FOR_MEMBERS);
  // An album must have all requested bits. Filter 5 keeps marks 5 but not 10, since 10 & 5 is 0;
  // filter 0 keeps every album.
  const albums = shelf.albums.filter((album) => (marksOf(album) & number('filter')) === number('filter'));
  const updated = (album: AlbumFacts) => publishedAt(state, album, album.tracks);
  if (number('sort') === LATEST) {
    // Sorts in place, which is possible because filter made a new array; the shelf keeps its own
    // order.
    albums.sort((a, b) => updated(b) - updated(a));
  }
  // With any other sort value the albums stay in the order of the shelf.
  const { entries, hasMore } = pageAfter(
    context,
    number('sort') === MOST_HEARD ? byHeard(context.state, albums) : albums,
  );
  return {
    listType: 3,
    title: FORM_NAMES[shelf.form],
    recommendTags: shelvesOf(state, shelf.form).map(({ key, name }) => ({
      id: `classify_${key}`,
      tagName: name,
    })),
    filterList: [
      { name: '完结状态', filter: options([0, '全部'], [FINISHED, '已完结'], [RUNNING, '连载中']) },
      { name: '付费类型', filter: options([0, '全部'], [FREE, '免费'], [FOR_MEMBERS, '会员']) },
    ],
    sortMethod: {
      name: '综合排序',
      sort: options([0, '综合'], [MOST_HEARD, '最多收听'], [LATEST, '最近更新']),
    },
    albumList: entries.map((album) => albumItem(context, album, id)),
    totalCount: albums.length,
    hasMore,
  };
}

/**
 * The keys must match the alternatives in the pattern of categoryList, because the cast there
 * hides a mismatch from the compiler.
 */
const PAGES = { overview, tags, classify };

/** Returns undefined if the id belongs to a ranking. */
export function categoryList(context: RequestContext, id: string) {
  // "tags_悬疑" gives the kind "tags" and the key "悬疑". An id such as "s18" does not match, and the
  // empty array then leaves both undefined.
  const [, kind, key] = /^(overview|tags|classify)_(.+)$/.exec(id) ?? [];
  const shelf = kind ? findShelf(context.state, key) : undefined;
  return shelf && { categoryId: id, ...PAGES[kind as keyof typeof PAGES](context, shelf, id) };
}
