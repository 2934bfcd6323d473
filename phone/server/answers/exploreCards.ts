// The cards of the explore feed. Each is about one album, and `key` seeds its random values. `explore.ts`
// decides their order in the feed.

import type { AlbumFacts } from '../data/albums';
import { homeRankings } from '../data/sections';
import { bindingOf } from '../pictures/bindings';
import type { RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { tagsOfAlbum } from '../world/albumTags';
import { DAY } from '../world/days';
import { trackList } from '../world/entity';
import { heardShare } from '../world/listening';
import { isFriend } from '../world/people';
import { albumReviews } from '../world/reviewFacts';
import { albumsFrom, heardBy, topicsOf, trackListsOf } from '../world/selection';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo } from '../world/tracks';
import { freeMemberTypeOf } from '../world/wallet';
import { topListLink } from './categoryLists';
import { albumItem, referred, topicItem } from './items';
import { relatedTopic, topicLink } from './topicPage';

/**
 * Makes one card for the feed from an album, a random key and a position. feedPage in explore.ts
 * looks the builder up by name in `cards` and spreads the result over its own default fields, so
 * whatever a card sets itself wins, including `itemId`. Many builders start from albumCard and
 * override parts of it. Those that lack what they need, such as a friend's rating or an unfinished
 * album, fall back to rankedCard, so a position in the feed is never left empty.
 */
const SOURCE = 'waterfallExplore';
const TOPIC_ALBUM = 'a240';
/** Number of recently played albums from which the feed suggests one to continue. */
const LATEST = 6;
/** Number of albums on a card that opens a list. */
const ON_LIST_CARD = 4;

const listLink = (id: string) => `orvia://storeTopListV2?id=${encodeURIComponent(id)}`;
const pageLink = ({ id }: AlbumFacts) => `orvia://playerList?albumId=${id}`;

/**
 * The base of the cards about a single album. Spread it first: autoPlay and track, for example,
 * replace its itemScheme with a link that starts the player.
 */
const albumCard = ({ state, viewer }: RequestContext, album: AlbumFacts) => ({
  UIType: 1,
  itemScheme: pageLink(album),
  albumInfo: albumInfo(state, album.id, viewer),
});

const entries = (context: RequestContext, albums: AlbumFacts[]) =>
  albums.map((album) => albumItem(context, album, SOURCE));

/**
 * Unlike `entries`, puts the listening count directly on the album's information.
 */
const bareAlbums = ({ state, viewer }: RequestContext, albums: AlbumFacts[]) =>
  albums.map((album) => ({ ...albumInfo(state, album.id, viewer), totalListenCnt: heardOf(state, album) }));

/**
 * Cuts the list itself, so callers may pass all albums they have.
 */
const albumListCard = (
  context: RequestContext,
  albums: AlbumFacts[],
  title: string,
  subTitle: string,
  itemScheme: string,
) => ({
  UIType: 3,
  itemScheme,
  title: { text: title },
  subTitle: { text: subTitle },
  albumList: entries(context, albums.slice(0, ON_LIST_CARD)),
});

/**
 * The title names a topic related to the album that was opened, while the list shows the suggested
 * one.
 */
export function relatedCard(context: RequestContext, album: AlbumFacts, opened: AlbumFacts) {
  const { id, title } = relatedTopic(context.state, opened);
  return {
    UIType: 4,
    title: { text: title, scheme: topicLink(id) },
    albumList: entries(context, [album]),
  };
}

/** Up to 5 % of all listeners of the album. */
const weeklyListeners = ({ state }: RequestContext, album: AlbumFacts, key: string) =>
  Math.ceil(heardOf(state, album) * (0.01 + 0.04 * state.dice.share(key)));

/**
 * Also the fallback for other kinds, so it must work for every album. One without tags gets an
 * empty tagList.
 */
function rankedCard(context: RequestContext, album: AlbumFacts) {
  return {
    ...albumCard(context, album),
    recReason: { tagList: tagsOfAlbum(context.state, album).slice(0, 1) },
  };
}

/**
 * `satisfies` checks the signatures but keeps the exact keys, from which CardName is made. The
 * lists of names in explore.ts are cast to CardName, so after renaming a kind here the compiler
 * would not notice an old name there, and the feed would fail when it calls it.
 */
export const cards = {
  ranked: rankedCard,
  // With 10000 listeners and a random share of 0.5, the factor is 0.03 and the text says 300.
  // Rounding up keeps an album with few listeners from showing 0.
  reason: (context, album, key) => ({
    ...albumCard(context, album),
    recReason: { text: `本周 ${weeklyListeners(context, album, key)} 人听完第一集` },
  }),
  rated(context, album) {
    // A missing rating and a rating of 0 both lead to the ordinary card.
    const { newRating } = albumInfoExtra(context.state, album.id, context.viewer);
    return newRating
      ? { ...albumCard(context, album), recReason: { bookRating: newRating } }
      : rankedCard(context, album);
  },
  tagged: (context, album) => ({
    ...albumCard(context, album),
    tagList: [
      { name: '编辑推荐', highlight: 1 },
      { name: album.theme, scheme: listLink(album.theme) },
    ],
  }),
  /** Suggests an album to continue. Viewers who have not started any get an ordinary card. */
  progress(context, album, _key, position) {
    const { state, viewer } = context;
    // Rounding down matters for the filter: 99.6 becomes 99 and can still be continued, so only
    // albums heard to the end drop out.
    const begun = heardBy(state, viewer)
      .slice(0, LATEST)
      .map((heard) => ({ heard, share: Math.floor(heardShare(state, viewer, heard)) }))
      .filter(({ share }) => share < 100);
    if (begun.length === 0) {
      return rankedCard(context, album);
    }
    // The position rotates through the candidates: with three of them, position 4 shows the
    // second. The album passed in is not used.
    const { heard, share } = begun[position % begun.length];
    return { ...albumCard(context, heard), listenProgress: share };
  },
  /** Names a friend who has rated the album, and not as poor. */
  friend(context, album, key) {
    const { state, viewer } = context;
    const byFriends = albumReviews(state, album).filter(
      ({ author, score }) => score >= 60 && isFriend(state, viewer, author),
    );
    // Must come before the pick, which needs at least one review to choose from.
    if (byFriends.length === 0) {
      return rankedCard(context, album);
    }
    const { author, score } = state.dice.pick(key, byFriends);
    // `actionVid` is also what makes explore.ts add this person to the users of the page.
    return {
      ...albumCard(context, album),
      actionVid: author,
      actionName: score === 100 ? '认为好听' : '在听',
      recReason: { friendRating: score },
    };
  },
  autoPlay: (context, album) => ({
    ...albumCard(context, album),
    itemScheme: `orvia://audioPlayer?albumId=${album.id}&autoPlay=1`,
    recReason: { text: album.intro },
  }),
  track(context, album) {
    // Only the first track is needed, both for the link and for the information shown.
    const [trackId] = trackIdsOf(context.state, album);
    return {
      ...albumCard(context, album),
      itemScheme: `orvia://audioPlayer?albumId=${album.id}&trackId=${trackId}&autoPlay=1`,
      trackInfo: trackInfo(context.state, trackId),
      recReason: { text: `来自《${album.name}》` },
    };
  },
  // Shows a fixed album whatever the feed suggests; the suggested one is used only if the state
  // lacks it.
  topicAlbum: (context, album) => ({
    ...albumCard(context, context.state.album(TOPIC_ALBUM) ?? album),
    recReason: { text: '大家一起录的话题，你也可以加入' },
  }),
  category(context, _album, _key, position) {
    const rankings = homeRankings();
    // The position chooses the ranking and wraps around at the end of the list.
    const { id, name, mood, source } = rankings[position % rankings.length];
    const scheme = topListLink(id);
    return {
      UIType: 2,
      itemScheme: scheme,
      rankType: mood,
      title: { text: name, scheme },
      subTitle: { text: '每天更新', scheme },
      albumList: entries(context, albumsFrom(context.state, source).slice(0, 5)),
    };
  },
  tag(context, album) {
    const { theme } = album;
    const albums = albumsFrom(context.state, theme);
    // A theme with fewer than four albums could not fill the card.
    return albums.length < ON_LIST_CARD
      ? rankedCard(context, album)
      : albumListCard(context, albums, theme, '挑几张先听起来', listLink(theme));
  },
  more: (context) =>
    albumListCard(
      context,
      albumsFrom(context.state, 'first'),
      '今日挑选',
      '编辑每天换一批',
      `orvia://commonPage?bundleName=store&moduleName=RNStoreSimpleList&title=${encodeURIComponent('今日挑选')}`,
    ),
  alsoLike: (context, album) => ({ UIType: 4, albumList: entries(context, [album]) }),
  // Has no albumInfo, so explore.ts builds its itemId from the album at that position of the feed.
  novice: () => ({ UIType: 7, itemScheme: 'orvia://newUserWelfare' }),
  freeMember(context, album) {
    const { state, viewer, isMember } = context;
    // Members have no use for the offer and get an ordinary card.
    return isMember
      ? rankedCard(context, album)
      : {
          UIType: 8,
          itemScheme: 'orvia://member',
          freeMember: { freeMemberType: freeMemberTypeOf(state, viewer), sourceType: 1 },
        };
  },
  // Counts whole weeks up to the start of the state and maps them to 1 to 52: week 105 gives 105 %
  // 52 + 1 = 2.
  flip: ({ state }) => ({
    UIType: 9,
    itemScheme: 'orvia://newUserWelfare',
    flipActivityNum: (Math.floor(state.start / (7 * DAY)) % 52) + 1,
  }),
  // The fixed itemId replaces the one from explore.ts. It stays unique within a session because
  // this kind occurs once in the opening and not in the repeated part; adding it there would
  // repeat the id.
  weekly: (context) => ({
    UIType: 10,
    itemId: 'CARD_WEEKLY_COLLECTION',
    itemScheme: 'orvia://weeklyCollection?id=weekly',
    cardContent: {
      title: '本周精选',
      subTitle: '编辑精选 · 每周三更新',
      albumList: bareAlbums(context, albumsFrom(context.state, 'weekly').slice(0, 6)),
    },
  }),
  ranking(context, album) {
    // Takes the first and the fifth tone of the cover's binding, so the colours follow the album
    // although the list does not.
    const [dark, , , , light] = bindingOf(album.id).tones;
    return {
      UIType: 11,
      itemScheme: 'orvia://rankingCategory?id=s18',
      cardContent: {
        title: '热听榜',
        subtitle: '大家都在听',
        albumList: bareAlbums(context, albumsFrom(context.state, 'hot').slice(0, 3)),
        colors: ['#F7F2EA', light],
        titleColor: dark,
      },
    };
  },
  radio(context, _album, key) {
    const { state } = context;
    // The key picks one track list, and its members supply both the tracks and the albums they
    // belong to.
    const { id, members } = state.dice.pick(key, trackListsOf(state));
    return {
      UIType: 12,
      cardContent: {
        trackList: trackList(state, id),
        tracks: members.map((member) => trackInfo(state, member)),
        albums: referred(context, members).albums,
      },
    };
  },
  topic: (context, _album, key) => ({
    UIType: 13,
    ...topicItem(context, context.state.dice.pick(key, topicsOf(context.state)), SOURCE),
  }),
  luckyDraw: () => ({ UIType: 14, itemScheme: 'orvia://luckyDraw' }),
} satisfies Record<
  string,
  (context: RequestContext, album: AlbumFacts, key: string, position: number) => object
>;

export type CardName = keyof typeof cards;
