// The cards of the explore feed, each made around one album. `key` decides whatever looks like chance.

import type { Ask } from '../ask';
import type { AlbumFacts } from '../data/albums';
import { bindingOf } from '../pictures/bindings';
import { heardOf } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import { tagsOfAlbum } from '../world/albumTags';
import { DAY } from '../world/days';
import { trackList } from '../world/entity';
import { heardShare } from '../world/listening';
import { ratingsOf } from '../world/ratings';
import { albumsFrom, heardBy, related, topicsOf, trackListsOf } from '../world/selection';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo } from '../world/tracks';
import { albumItem, referred, topicItem } from './items';

const SOURCE = 'waterfallExplore';
const TOPIC_ALBUM = 'a240';
/** The feed offers to go on with one of so many albums. */
const LATEST = 6;

const CHARTS = [
  { rankType: 'hot', text: '热听榜', source: 'hot', id: 's18' },
  { rankType: 'soaring', text: '飙升榜', source: 'rising', id: 's6' },
  { rankType: 'new', text: '新品榜', source: 'new', id: 's10' },
  { rankType: 'update', text: '更新榜', source: 'running', id: 's13' },
];

const listLink = (id: string) => `orvia://storeTopListV2?id=${encodeURIComponent(id)}`;
const pageLink = ({ id }: AlbumFacts) => `orvia://playerList?albumId=${id}`;

const albumCard = ({ state, viewer }: Ask, album: AlbumFacts) => ({
  UIType: 1,
  itemScheme: pageLink(album),
  albumInfo: albumInfo(state, album.id, viewer),
});

const entries = (ask: Ask, albums: AlbumFacts[]) => albums.map((album) => albumItem(ask, album, SOURCE));

const bareAlbums = ({ state, viewer }: Ask, albums: AlbumFacts[]) =>
  albums.map((album) => ({ ...albumInfo(state, album.id, viewer), totalListenCnt: heardOf(state, album) }));

const albumListCard = (
  ask: Ask,
  albums: AlbumFacts[],
  title: string,
  subTitle: string,
  itemScheme: string,
) => ({
  UIType: 3,
  itemScheme,
  title: { text: title },
  subTitle: { text: subTitle },
  albumList: entries(ask, albums.slice(0, 4)),
});

export const relatedCard = (ask: Ask, album: AlbumFacts, opened: AlbumFacts) => ({
  UIType: 4,
  title: { text: `听《${opened.name}》的人也在听`, scheme: listLink(opened.theme) },
  albumList: entries(ask, [album]),
});

/** Up to one in twenty of all who have heard the album. */
const weeklyListeners = ({ state }: Ask, album: AlbumFacts, key: string) =>
  Math.ceil(heardOf(state, album) * (0.01 + 0.04 * state.dice.share(key)));

function rankedCard(ask: Ask, album: AlbumFacts) {
  return { ...albumCard(ask, album), recReason: { tagList: tagsOfAlbum(ask.state, album).slice(0, 1) } };
}

export const cards = {
  ranked: rankedCard,
  reason: (ask, album, key) => ({
    ...albumCard(ask, album),
    recReason: { text: `本周 ${weeklyListeners(ask, album, key)} 人听完第一集` },
  }),
  rated(ask, album) {
    const { score } = ratingsOf(ask.state, album, ask.viewer);
    return score
      ? { ...albumCard(ask, album), recReason: { bookRating: score * 10 } }
      : rankedCard(ask, album);
  },
  tagged: (ask, album) => ({
    ...albumCard(ask, album),
    tagList: [
      { name: '编辑推荐', highlight: 1 },
      { name: album.theme, scheme: listLink(album.theme) },
    ],
  }),
  /** An album to go on with. Who has begun none gets an ordinary card. */
  progress(ask, album, _key, position) {
    const { state, viewer } = ask;
    const begun = heardBy(state, viewer)
      .slice(0, LATEST)
      .map((heard) => ({ heard, share: Math.floor(heardShare(state, viewer, heard)) }))
      .filter(({ share }) => share < 100);
    if (begun.length === 0) return rankedCard(ask, album);
    const { heard, share } = begun[position % begun.length];
    return { ...albumCard(ask, heard), listenProgress: share };
  },
  friend(ask, album, key) {
    const { dice, people } = ask.state;
    const friends = people.filter(({ friend }) => friend);
    const hasRated = dice.chance(`${key}/rated`, 0.5);
    return {
      ...albumCard(ask, album),
      actionVid: dice.pick(key, friends).vid,
      actionName: hasRated ? '认为好听' : '在听',
      recReason: { friendRating: hasRated ? 100 : 0 },
    };
  },
  autoPlay: (ask, album) => ({
    ...albumCard(ask, album),
    itemScheme: `orvia://audioPlayer?albumId=${album.id}&autoPlay=1`,
    recReason: { text: album.intro },
  }),
  track(ask, album) {
    const [trackId] = trackIdsOf(ask.state, album);
    return {
      ...albumCard(ask, album),
      itemScheme: `orvia://audioPlayer?albumId=${album.id}&trackId=${trackId}&autoPlay=1`,
      trackInfo: trackInfo(ask.state, trackId),
      recReason: { text: `来自《${album.name}》` },
    };
  },
  topicAlbum: (ask, album) => ({
    ...albumCard(ask, ask.state.album(TOPIC_ALBUM) ?? album),
    recReason: { text: '大家一起录的话题，你也可以加入' },
  }),
  category(ask, _album, key) {
    const { rankType, text, source, id } = ask.state.dice.pick(key, CHARTS);
    return {
      UIType: 2,
      itemScheme: listLink(id),
      rankType,
      title: { text, scheme: listLink(id) },
      subTitle: { text: '每天更新', scheme: listLink(id) },
      albumList: entries(ask, albumsFrom(ask.state, source).slice(0, 5)),
    };
  },
  tag: (ask, album) =>
    albumListCard(
      ask,
      [album, ...related(ask.state, album)],
      album.theme,
      '挑几张先听起来',
      listLink(album.theme),
    ),
  more: (ask) =>
    albumListCard(
      ask,
      albumsFrom(ask.state, 'first'),
      '今日挑选',
      '编辑每天换一批',
      `orvia://commonPage?bundleName=store&moduleName=RNStoreSimpleList&title=${encodeURIComponent('今日挑选')}`,
    ),
  alsoLike: (ask, album) => ({ UIType: 4, albumList: entries(ask, [album]) }),
  novice: () => ({ UIType: 7, itemScheme: 'orvia://newUserWelfare' }),
  freeMember: (ask, _album, key) => ({
    UIType: 8,
    itemScheme: 'orvia://member',
    freeMember: { freeMemberType: ask.state.dice.whole(key, 5, 6), sourceType: 1 },
  }),
  flip: ({ state }) => ({
    UIType: 9,
    itemScheme: 'orvia://newUserWelfare',
    flipActivityNum: (Math.floor(state.start / (7 * DAY)) % 52) + 1,
  }),
  weekly: (ask) => ({
    UIType: 10,
    itemId: 'CARD_WEEKLY_COLLECTION',
    itemScheme: 'orvia://weeklyCollection?id=weekly',
    cardContent: {
      title: '本周精选',
      subTitle: '近一周热度最高',
      albumList: bareAlbums(ask, albumsFrom(ask.state, 'rising').slice(0, 6)),
    },
  }),
  ranking(ask, album) {
    const [dark, , , , light] = bindingOf(album.id).tones;
    return {
      UIType: 11,
      itemScheme: 'orvia://rankingCategory?id=s18',
      cardContent: {
        title: '热播榜',
        subtitle: '大家都在听',
        albumList: bareAlbums(ask, albumsFrom(ask.state, 'hot').slice(0, 3)),
        colors: ['#F7F2EA', light],
        titleColor: dark,
      },
    };
  },
  radio(ask, _album, key) {
    const { state } = ask;
    const { id, members } = state.dice.pick(key, trackListsOf(state));
    return {
      UIType: 12,
      cardContent: {
        trackList: trackList(state, id),
        tracks: members.map((member) => trackInfo(state, member)),
        albums: referred(ask, members).albums,
      },
    };
  },
  topic: (ask, _album, key) => ({
    UIType: 13,
    ...topicItem(ask, ask.state.dice.pick(key, topicsOf(ask.state)), SOURCE),
  }),
  luckyDraw: () => ({ UIType: 14, itemScheme: 'orvia://luckyDraw' }),
} satisfies Record<string, (ask: Ask, album: AlbumFacts, key: string, position: number) => object>;

export type CardName = keyof typeof cards;
