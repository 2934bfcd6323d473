/*
 * Answers the requests of the store: its home page, the pages of channels, the categories and
 * further recommendations. Both kinds of page go through storePage, which turns sections into
 * programs and adds what their tracks refer to. Creating a program also sets the cursor of a
 * section with batches, so a later request for recommendations continues behind the page sent
 * here.
 */
import { channel, homeSections, type SectionFacts } from '../data/sections';
import type { Answers, RequestContext } from '../requestContext';
import { today } from '../world/days';
import { welfareOf } from '../world/receivedAlbums';
import { referred } from './items';
import { categories, topList } from './rankings';
import { nextBatch, program, relatedSection } from './sections';

/**
 * The light colours come before the dark ones, although the app's field for the dark ones is
 * simply called background.
 */
const entrance = (id: string, title: string, scheme: string, light: string[], dark: string[]) => ({
  id,
  title,
  scheme,
  utm: 'utm_source=entrance',
  lightBackground: light,
  background: dark,
});

/** The buttons above the store's list. */
export const ENTRANCES = [
  entrance('novel', '小说', 'orvia://storeLiteList?id=novel', ['#C8563C', '#A93A3F'], ['#9E4530', '#862F33']),
  entrance(
    'podcast',
    '播客',
    'orvia://storeLiteList?id=podcast',
    ['#56799F', '#3A5685'],
    ['#456283', '#2F466C'],
  ),
  entrance(
    'classify',
    '分类',
    'orvia://classificationHomePage',
    ['#4A856C', '#2F6553'],
    ['#3C6D59', '#275244'],
  ),
  entrance(
    'ranking',
    '排行',
    'orvia://rankingCategory?id=s18',
    ['#A87425', '#8D5526'],
    ['#8A611E', '#72451F'],
  ),
  entrance(
    'overview',
    '书城',
    'orvia://storeTopList?id=overview_novel',
    ['#8A6BAE', '#6A4F8F'],
    ['#6F568D', '#554073'],
  ),
];

/** Returns a page of sections, with the users and albums that its tracks refer to. */
function storePage(context: RequestContext, sections: SectionFacts[]) {
  const programs = sections.map((section) => program(context, section));
  // The tracks are taken from the finished programs, which are already cut to their page size, so
  // users and albums are not sent for tracks that the page leaves out.
  const tracks = programs.flatMap(({ recommendTrackList }) => recommendTrackList);
  return {
    synckey: today(context.state),
    program: programs,
    ...referred(
      context,
      tracks.map(({ trackInfo }) => trackInfo.trackId),
    ),
  };
}

/** Returns the themes of the requested channel, or all themes if there is no id. */
function channelCategories(context: RequestContext) {
  const id = context.text('id');
  // A source can contain several themes separated by spaces, so it is split before the comparison.
  // Without an id, the filter below ignores these themes.
  const themes = channel(id).sections.flatMap(({ source }) => source.split(' '));
  return categories(context).filter(({ categoryId }) => !id || themes.includes(categoryId));
}

const RELATED = ['albumRelated', 'trackRelated'];

/**
 * The home page's synckey has to follow the spread page, because it replaces the plain day. A day
 * value of 500 and two received albums give 5002; counts up to 9 stay within the last digit.
 */
export const storeAnswers: Answers = {
  '/store/list': (context) => ({
    ...storePage(context, homeSections()),
    // The welfare section contains the viewer's count, so receiving an album changes the list.
    synckey: today(context.state) * 10 + welfareOf(context.state, context.viewer).recvAlbumCount,
    subList: ENTRANCES,
  }),

  '/store/litelist'(context) {
    const { title, sections } = channel(context.text('id'));
    // A channel's page keeps the synckey of storePage, which changes with the day alone.
    return { title, subList: [], ...storePage(context, sections) };
  },

  '/store/categorylist': (context) => ({
    synckey: today(context.state),
    categoryList: [{ title: '全部分类', subCategoryList: channelCategories(context) }],
  }),

  '/store/toplist': topList,

  '/recommend/explorelist': (context) =>
    RELATED.includes(context.text('type')) ? relatedSection(context) : nextBatch(context),
};
