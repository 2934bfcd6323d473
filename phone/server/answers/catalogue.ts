// The list of categories, and the page of one category. A category is a theme, and its id is the name.

import type { AlbumFacts } from '../data/albums';
import { allSections } from '../data/sections';
import { ServerError } from '../errors';
import { bindingOf } from '../pictures/bindings';
import type { Answers, RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import { today } from '../world/days';
import { albumsFrom } from '../world/selection';
import { topListLink } from './categoryLists';
import { albumItem } from './items';
import { categories } from './rankings';

/** Three categories with fixed ids. The app shows them at the top of its categories page. */
const FIXED = [
  ['HOT_REDISTEXT_cG9vbF83MjVfMV~mnIDov5HkuIrmlrA', '新上架', '每周都有新故事', 's10'],
  ['VIP_REDISTEXT_cG9vbF8wXzFf5Lya5ZGY57K-6YCJ', '会员精选', '一次听个够', 'member'],
  ['HOT_REDISTEXT_cG9vbF80NjdfMV~mnIDov5Hng63lkKw', '热听榜', '大家都在听', 's18'],
];

/**
 * Each entry holds an id, a title and the themes, separated by spaces. A theme is also the source
 * its albums are selected by, so it must match the albums' data exactly.
 */
const GROUPS = [
  ['1_分类排行', '小说与名著', '悬疑 名著 科幻 外国名著 都市 年代 言情 奇幻 武侠 历史小说 现代文学 神话'],
  ['2_人文', '人文', '诗词 散文 国学 历史 读书 纪实'],
  ['3_生活', '生活', '助眠 美食 旅行 生活 音乐 自然 童话 科普'],
];

const SWIPED_RANKS = 9;

/**
 * Ids can be Chinese theme names, so both links have to encode them.
 */
const listLink = (id: string) => `orvia://storeTopListV2?id=${encodeURIComponent(id)}`;
const detailLink = (id: string) => `orvia://storeCategoryDetail?categoryId=${encodeURIComponent(id)}`;

/**
 * A section id is translated to the section's source. Anything else, such as a theme or `member`,
 * is used as a source itself.
 */
const albumsOf = ({ state }: RequestContext, listId: string) =>
  albumsFrom(state, allSections().find(({ id }) => id === listId)?.source ?? listId);

/**
 * `toSorted` returns a new array, so the caller's list keeps its order.
 */
const mostHeard = ({ state }: RequestContext, albums: AlbumFacts[]) =>
  albums.toSorted((one, other) => heardOf(state, other) - heardOf(state, one));

const section = (id: string, title: string, subCategoryList: object[]) => ({
  id,
  title,
  hints: id,
  utm: 'utm_source=category',
  subCategoryList,
});

/**
 * Shows the first album of the list it is given, so the caller decides by sorting which one that
 * is. An empty list gives a tile without an album.
 */
const tile = (context: RequestContext, categoryId: string, title: string, albums: AlbumFacts[]) => ({
  categoryId,
  title,
  type: 'category',
  hints: title,
  utm: 'utm_source=category',
  topAlbumInfos: albums.slice(0, 1).map(({ id }) => albumInfo(context.state, id, context.viewer)),
});

/**
 * Unlike the theme sections, this one has a single entry that carries up to nine albums, in the
 * order of the list.
 */
function swipedRanks(context: RequestContext, title: string, listId: string) {
  const albums = albumsOf(context, listId).slice(0, SWIPED_RANKS);
  return section(`0_${title}`, title, [
    {
      categoryId: listId,
      title,
      type: 'hot',
      scheme: topListLink(listId),
      utm: `utm_source=${listId}`,
      topAlbumInfos: albums.map((album) => albumItem(context, album, listId)),
    },
  ]);
}

function categoryList(context: RequestContext) {
  // The page that asks. It decides both where the theme tiles lead and which sections are sent.
  const from = context.text('from');
  const linkOf = from === 'categoryPure' ? detailLink : listLink;
  const groups = GROUPS.map(([id, title, themes]) =>
    section(
      id,
      title,
      themes.split(' ').map((theme) => {
        // Sorted before the tile is made, so that the tile shows the theme's most heard album.
        const albums = mostHeard(context, albumsOf(context, theme));
        return {
          ...tile(context, theme, theme, albums),
          subTitle: `${albums.length} 张专辑`,
          scheme: linkOf(theme),
        };
      }),
    ),
  );
  // The tile carries the fixed id, but its albums and its link come from the list id in the last
  // column.
  const fixed = FIXED.map(([id, title, subTitle, listId]) => ({
    ...tile(context, id, title, albumsOf(context, listId)),
    subTitle,
    scheme: listLink(listId),
  }));
  // The fixed categories go in front of the first group's themes. A new object is made for this,
  // so `groups` itself stays unchanged for the other pages.
  const [first, ...others] = groups;
  const sections: Record<string, object[]> = {
    exploreTab: [{ ...first, subCategoryList: [...fixed, ...first.subCategoryList] }, ...others],
    categoryPure: groups,
  };
  // A page without an entry in `sections` gets the swiped ranks followed by the plain groups. The
  // key depends on the day.
  return {
    synckey: today(context.state),
    categoryList: sections[from] ?? [swipedRanks(context, '热听榜', 's18'), ...groups],
  };
}

function categoryDetail(context: RequestContext) {
  const theme = context.text('categoryId');
  const albums = albumsOf(context, theme);
  // A theme is known only by its albums, so one without albums counts as unknown.
  if (albums.length === 0) {
    throw new ServerError(-404, `unknown category: ${theme}`);
  }
  const row = (type: string, name: string, desc: string, list: AlbumFacts[]) => ({
    id: `${theme}_${type}`,
    type,
    name,
    desc,
    scheme: listLink(theme),
    hints: theme,
    utm: 'utm_source=categoryDetail',
    recommendAlbumList: list.slice(0, 10).map((album) => albumItem(context, album, 'categoryDetail')),
  });
  // Filters the source and not the theme's albums, so the result keeps the order of the source. If
  // `new` lists A, B, C and the theme has C and A, the row shows A, C.
  const inOrderOf = (source: string) =>
    albumsFrom(context.state, source).filter((album) => albums.includes(album));
  // The first tone is skipped, and the next two become the colours of the page's cover.
  const [, color0, color1] = bindingOf(theme).tones;
  // The current theme is removed before the cut to six, so it does not use up a place. The links
  // are replaced, so that each of these categories opens a page like this one.
  return {
    synckey: today(context.state),
    title: theme,
    subTitle: `${albums.length} 张专辑，慢慢挑`,
    coverInfo: { color0, color1 },
    datas: [
      row('hot', '最多人听', '', mostHeard(context, albums)),
      row('new', '最新上架', '刚刚摆上书架', inOrderOf('new')),
      row('update', '还在更新', '', inOrderOf('running')),
    ],
    categoryList: categories(context)
      .filter(({ categoryId }) => categoryId !== theme)
      .slice(0, 6)
      .map((category) => ({ ...category, scheme: detailLink(category.categoryId) })),
  };
}

export const catalogueAnswers: Answers = {
  '/store/categoryList': categoryList,
  '/store/categoryDetail': categoryDetail,
};
