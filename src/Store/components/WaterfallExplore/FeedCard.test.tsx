/*
 * Renders single feed cards with a plain object of mocked callbacks in place of the feed, presses
 * a text on them and checks the effects outside the card. `tap` is the path each test goes
 * through: it fills in a default item, renders `FeedCard`, presses, lets pending work finish and
 * returns the opened links. The tests then look at that result, at the mocked `writeOssLog` and
 * `feed` callbacks, and at the calls and entities that `phone` recorded. Device state such as a
 * guest account or a lost network has to be set before `tap`, because rendering and pressing
 * happen inside it.
 */
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { fireEvent, links, pass, render, screen } from 'tests/screenTest';
import FeedCard from './FeedCard';
import type { ExploreItem } from './interface';
import { writeOssLog } from './utils';

// Only the report function is replaced. The rest of the module keeps its real code, so whatever
// the cards take from it still runs as in the app.
jest.mock('./utils', () => ({ ...jest.requireActual('./utils'), writeOssLog: jest.fn() }));

const feed = {
  loadMore: jest.fn(),
  onClickCard: jest.fn(),
  onClickAlbumCard: jest.fn(),
  onClickNoviceCard: jest.fn(),
  onClickSubscribe: jest.fn(),
  handleClickDisappear: jest.fn(),
};
const logConfig = { width: 375, height: 812, insetTop: 0, insetBottom: 0 };
const albumInfo = { albumId: 'a1', name: '夜行车' };
/**
 * The middle entry has no `albumInfo` and the last has neither name nor `utm`. The expected
 * `albumIds` of 'a1;a2' shows that an entry without an album is left out of the report, not joined
 * as an empty id.
 */
const albumList = [{ albumInfo, utm: 'from=row' }, {}, { albumInfo: { albumId: 'a2' } }];

// The callbacks and `writeOssLog` are shared by all tests here, so counts from an earlier tap
// would otherwise break the exact call counts below.
beforeEach(() => jest.clearAllMocks());

/**
 * `fields` is spread last and so replaces the defaults: a case with `utm: 'ps=0'` loses
 * 'from=feed'. The text may occur more than once on a card, and the first match is pressed.
 */
async function tap(fields: ExploreItem, text: string | RegExp) {
  const item = { itemId: 'i1', itemScheme: 'orvia://page', utm: 'from=feed', ...fields };
  const shared = { feed, logConfig, cardWidth: 163.5, exposed: true, forceOssLogReportCount: 0 };
  await render(
    <NativePropsProvider nativeProps={{ vid: 1001, width: 375, height: 812 }}>
      <FeedCard item={item} cardIndex={3} users={[{ vid: 1004, name: '温迟' }]} shared={shared} />
    </NativePropsProvider>,
  );
  await fireEvent.press(screen.getAllByText(text)[0]);
  await pass();
  return links();
}

const FROM_FEED = 'orvia://page?from=feed';

// Each row gives the text to press, the item's fields, the one link expected and the report fields
// that differ from the defaults in the assertion. The row with `UIType` 2 and no `albumList`
// covers the empty card, which still opens the item's own link and reports an empty `albumIds`.
test.each<[string, ExploreItem, string, object]>([
  [
    '悬疑',
    { UIType: 1, tagList: [{ name: '悬疑', scheme: 'orvia://tag' }], reasonTags: 'r' },
    'orvia://tag?from=feed',
    { ossAction: 4, reasonTags: 'r' },
  ],
  [
    '在听',
    { UIType: 1, actionVid: 1004, actionName: '在听' },
    'orvia://userProfile?userVid=1004&from=feed',
    { ossAction: 2 },
  ],
  [
    '夜行车',
    { UIType: 2, albumList },
    'orvia://audioPlayer?ps=1&from=row&trackId=&resourceType=0&albumId=a1',
    { albumIds: 'a1;a2' },
  ],
  ['数据加载失败', { UIType: 2 }, FROM_FEED, { albumIds: '' }],
  ['夜行车', { UIType: 3, albumList }, FROM_FEED, { albumIds: 'a1;a2' }],
  ['夜行车', { UIType: 4, albumList }, 'orvia://audioPlayer?albumId=a1', { albumIds: 'a1;a2' }],
  [
    '因为',
    { UIType: 4, albumList, isRelated: true, title: { text: '因为', scheme: 'orvia://why' } },
    'orvia://why',
    { isRelated: true },
  ],
  ['正在开麦', { UIType: 6, utm: 'ps=0' }, 'orvia://page?ps=1', {}],
  ['新手福利', { UIType: 7 }, FROM_FEED, {}],
  [
    '立即领取',
    { UIType: 8, freeMember: { freeMemberType: 6, sourceType: 2 } },
    FROM_FEED,
    { commFieldOne: '6', commFieldTwo: '2' },
  ],
  ['第 3 期', { UIType: 9, flipActivityNum: 0, Period: 3 }, FROM_FEED, {}],
  [
    '#本周精选',
    { UIType: 12, itemId: 'CARD_WEEKLY_COLLECTION' },
    FROM_FEED,
    { itemId: 'CARD_WEEKLY_COLLECTION' },
  ],
  ['夜行车', { UIType: 11, cardContent: { albumList: [albumInfo] } }, FROM_FEED, { albumIds: 'a1' }],
  ['点击抽奖', { UIType: 14 }, 'orvia://page', { itemId: 'WEEKLY_DRAW' }],
])('a tap on "%s" of %j opens its link and reports once', async (text, item, link, report) => {
  // `toEqual` with one link rules out a second one, and `toMatchObject` compares array lengths, so
  // a second report fails too. Page 3 is the `cardIndex` that `tap` passes.
  expect(await tap(item, text)).toEqual([link]);
  expect(jest.mocked(writeOssLog).mock.calls).toMatchObject([
    [{ itemId: 'i1', page: 3, ossAction: 0, ...report }],
  ]);
});

// The progress of 37.8 is cut to 37, not rounded to 38, and the numeric rating 870 arrives in the
// report as the string '870'.
test("a card that plays at once starts the host's player and opens the track player", async () => {
  phone.answer('triggerAutoPlay', () => {});
  const itemScheme = 'orvia://audioPlayer?autoPlay=1';
  const trackInfo = { trackId: 't1', title: '末班地铁' };
  const item = {
    UIType: 1,
    albumInfo,
    trackInfo,
    itemScheme,
    listenProgress: 37.8,
    recReason: { bookRating: 870 },
  };
  const [link] = await tap(item, '已收听37 % · 继续收听');
  expect(link).toMatch(
    /^orvia:\/\/trackPlayer\?autoPlay=1&from=feed&.*alreadyAutoPlay=1&.*animationCoverWidth=248/,
  );
  expect(phone.calls('triggerAutoPlay')).toMatchObject([{ params: { albumId: 'a1', trackId: 't1' } }]);
  expect(feed.onClickAlbumCard).toHaveBeenCalledWith('i1', 'a1', 't1');
  expect(writeOssLog).toHaveBeenCalledWith(expect.objectContaining({ reasonTags: '870' }));
});

test.each([2, 4])('an album opened from a card of kind %d stays subscribed', async (UIType) => {
  // The store already knows the album as subscribed while the card's own copy says 0. Opening the
  // album must add `albumInfo` without letting the older copy overwrite the stored 1.
  phone.entities.put('albumInfoExtra', [{ albumId: 'a1', isSubscribed: 1 }]);
  const whenFetched = { albumInfo, albumInfoExtra: { albumId: 'a1', isSubscribed: 0 } };
  await tap({ UIType, albumList: [whenFetched] }, '夜行车');
  expect(phone.entities.get('albumInfo', 'a1')).toMatchObject(albumInfo);
  expect(phone.entities.get('albumInfoExtra', 'a1')).toMatchObject({ isSubscribed: 1 });
});

const recommended = { UIType: 5, recommendUser: { userVid: 1004 } };

// The number is the expected count of both the report and `handleClickDisappear`. The draw card
// has both effects for a guest although no link opens; the other two have neither.
test.each<[string, ExploreItem, number]>([
  ['新手福利', { UIType: 7 }, 0],
  ['关 注', recommended, 0],
  ['点击抽奖', { UIType: 14 }, 1],
])('a guest who taps "%s" opens nothing', async (text, item, effects) => {
  phone.device({ account: 'guest' });
  expect(await tap(item, text)).toEqual([]);
  expect(writeOssLog).toHaveBeenCalledTimes(effects);
  expect(feed.handleClickDisappear).toHaveBeenCalledTimes(effects);
  expect(feed.onClickSubscribe).not.toHaveBeenCalled();
});

// The second press needs the label to be still on screen after the first. On both networks two
// presses lead to a single `followFriends` call; without a network `onClickSubscribe` runs twice
// instead of once.
test.each([
  ['good', 1],
  ['none', 2],
] as const)(
  'a double tap on "关 注", on the network "%s", flips the button %d times',
  async (network, flips) => {
    phone.device({ network });
    await tap(recommended, '关 注');
    await fireEvent.press(screen.getByText('关 注'));
    expect(phone.calls('followFriends')).toMatchObject([{ params: { userVids: [1004], operType: 1 } }]);
    expect(feed.onClickSubscribe).toHaveBeenCalledTimes(flips);
  },
);
