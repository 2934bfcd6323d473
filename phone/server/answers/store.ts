import type { Answers, Ask } from '../ask';
import { channel, homeSections, type SectionFacts } from '../data/sections';
import { referred } from './items';
import { categories, topList } from './rankings';
import { nextBatch, program, relatedSection } from './sections';

const ENTRANCES = [
  { title: '排行榜', scheme: 'orvia://storeTopList?id=s18', utm: '' },
  { title: '分类', scheme: 'orvia://storeCategoryList', utm: '' },
  { title: '小说', scheme: 'orvia://storeTopList?id=overview_novel', utm: '' },
  { title: '新上架', scheme: 'orvia://storeTopList?id=s10', utm: '' },
  { title: '听过的', scheme: 'orvia://playHistory', utm: '' },
];

/** The store is made up anew each day. */
const today = ({ state }: Ask) => Math.floor(state.start / 86400);

/** A page of sections, with the people and albums that its tracks refer to. */
function storePage(ask: Ask, sections: SectionFacts[]) {
  const programs = sections.map((section) => program(ask, section));
  const tracks = programs.flatMap(({ recommendTrackList }) => recommendTrackList);
  return {
    synckey: today(ask),
    program: programs,
    ...referred(
      ask,
      tracks.map(({ trackInfo }) => trackInfo.trackId),
    ),
  };
}

const RELATED = ['albumRelated', 'trackRelated'];

export const storeAnswers: Answers = {
  '/store/list': (ask) => ({ ...storePage(ask, homeSections()), subList: ENTRANCES }),

  '/store/litelist'(ask) {
    const { title, sections } = channel(ask.text('id'));
    return { title, subList: [], ...storePage(ask, sections) };
  },

  '/store/categorylist': (ask) => ({
    synckey: today(ask),
    categoryList: [{ title: '全部分类', subCategoryList: categories(ask) }],
  }),

  '/store/toplist': topList,

  '/recommend/explorelist': (ask) =>
    RELATED.includes(ask.text('type')) ? relatedSection(ask) : nextBatch(ask),
};
