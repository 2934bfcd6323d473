// The explore feed. Each first page starts a session with its own order. A card's id contains its session and
// position, so ids are unique however far the feed is paged.

import { photoUrl } from '../pictures/addresses';
import type { Answers, RequestContext } from '../requestContext';
import { usersOf } from '../world/people';
import { availableAlbums, related, shuffled } from '../world/selection';
import { advanceCursor, resetCursor } from './cursors';
import { type CardName, cards, relatedCard } from './exploreCards';

/**
 * Kinds of cards, alternating between the left and the right column. The first two pages contain every kind.
 */
const OPENING = `
  ranked track  radio reason  friend weekly  category progress  rated topic  tagged novice  autoPlay tag  topicAlbum ranking
  reason flip  alsoLike ranked  freeMember track  friend luckyDraw  rated more  progress tagged  track category  topic reason
  ranked rated  autoPlay radio`
  .trim()
  .split(/\s+/) as CardName[];

/**
 * Repeated after the opening. The odd length moves each kind to the other column every time, so the columns
 * stay equally long.
 */
const LATER = `
  reason track friend rated category ranked tagged autoPlay topic progress alsoLike track tag reason rated ranking tagged`
  .trim()
  .split(/\s+/) as CardName[];

const FIRST_PAGE = 16;

const themeLink = (theme: string) => `orvia://storeTopListV2?id=${encodeURIComponent(theme)}`;

const ENTRIES = [
  ['分类榜单', 'steps', 'orvia://storeCategoryList'],
  ['精品小说', 'spines', 'orvia://storeLiteList?id=novel'],
  ['历史', 'arches', themeLink('历史')],
  ['心理学', 'window', themeLink('心理')],
  ['男生小说', 'road', themeLink('武侠')],
  ['女生小说', 'sprig', themeLink('言情')],
  ['影视原著', 'lamp', themeLink('名著')],
  ['财经', 'grooves', themeLink('商业')],
  ['个人成长', 'hills', themeLink('职场')],
  ['儿童', 'moon', themeLink('童话')],
].map(([title, drawing, scheme]) => ({
  title,
  icon: photoUrl(`${drawing}-200x200`),
  scheme,
  utm: 'utm_source=waterfallEntry',
  hint: drawing,
}));

const marks = (hints: string) => ({ hints, utm: 'utm_source=waterfallExplore' });

function feedPage(context: RequestContext, sessionId: string, start: number, count: number) {
  const { state, viewer } = context;
  const albums = shuffled(state, `explore/${sessionId}`, availableAlbums(state));
  const itemList = Array.from({ length: count }, (_, i) => {
    const position = start + i;
    const name = OPENING[position] ?? LATER[(position - OPENING.length) % LATER.length];
    const album = albums[position % albums.length];
    const card = cards[name](context, album, `${sessionId}-${position}-${album.id}`, position);
    // Some kinds of cards choose an album themselves. The related card must be about the album that is shown.
    const { albumInfo = { albumId: album.id } } = card as { albumInfo?: { albumId: string } };
    return { itemId: `${sessionId}-${position}-${albumInfo.albumId}`, ...marks(name), ...card };
  });
  const friends = itemList.flatMap((item) => ('actionVid' in item ? [Number(item.actionVid)] : []));
  return { sessionId, subList: ENTRIES, itemList, users: usersOf(state, friends, viewer) };
}

function relatedPage(context: RequestContext, sessionId: string) {
  const { state, text } = context;
  const opened = state.album(text('itemId').split('-').at(-1) ?? '');
  if (!opened) {
    return { sessionId, itemList: [], users: [] };
  }
  const turn = advanceCursor(context, `explore/${sessionId}/related`, 0, 1);
  const album = related(state, opened)[turn % 5];
  const itemId = `${sessionId}-related${turn}-${album.id}`;
  return {
    sessionId,
    itemList: [{ itemId, ...marks('related'), ...relatedCard(context, album, opened) }],
    users: [],
  };
}

export const exploreAnswers: Answers = {
  '/waterfall/explore'(context) {
    const sessionId = context.text('sessionId');
    if (context.text('dataType') === 'related') {
      return relatedPage(context, sessionId);
    }
    const count = context.number('count') || FIRST_PAGE;
    if (sessionId) {
      return feedPage(
        context,
        sessionId,
        advanceCursor(context, `explore/${sessionId}`, FIRST_PAGE, count),
        count,
      );
    }
    const fresh = `e${advanceCursor(context, 'explore sessions', 1, 1)}`;
    resetCursor(context, `explore/${fresh}`, count);
    return feedPage(context, fresh, 0, count);
  },
};
