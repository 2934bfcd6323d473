/*
 * Checks which rows `createSections` makes from sections, which sections it leaves out with or
 * without a warning, and which row objects survive a change of page. The small cases go through
 * `rowsOf`, which adds fixed users, albums and page states built with the reducers; the last test
 * takes a page from `BridgeManager` instead. `console.warn` is replaced during each test, so that
 * a test can assert the warnings, or that there were none.
 */
import BridgeManager from 'src/Common/BridgeManager';
import {
  AlbumDisplayType,
  AlbumRecType,
  StoreListItemStyle,
  WebProtoType,
} from 'src/Core/Interface/iRecommendEntity';
import { reduceRecommendsState, reduceRecommendTracksState } from 'src/Core/Recommend/store/reducers';
import { expectError } from 'tests/expectError';
import type { program, recommendItem, StoreListData } from './records';
import { modelHelper } from './StoreListModel';
import { createSections, ItemViewTypes, type StoreListSection } from './StoreListSections';

const { kAlbum, kProgram, kTagProgram, kUserWelfare, kContinueListen, kLive } = AlbumDisplayType;
const { kCheckAll, kChangeBatch } = WebProtoType;

let warn: jest.SpyInstance;

// Each test gets a new spy and `afterEach` removes it, so calls are counted from zero and a mocked
// `Date.now` does not reach the next test.
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

const albumsOf = (...ids: string[]): recommendItem[] => ids.map((albumId) => ({ albumInfo: { albumId } }));
/**
 * The ids match `users[0]` and `albums[0]`: author 7 and album `a1`. So `join` finds both and does
 * not warn. `tracksOf(2)` returns the tracks `t1` and `t2`.
 */
const tracksOf = (count: number): recommendItem[] =>
  Array.from({ length: count }, (_, i) => ({
    trackInfo: { trackId: `t${i + 1}`, authorVid: 7 },
    albumId: 'a1',
  }));

const users = [{ vid: 7, name: '老王' }];
const albums = [{ albumId: 'a1', name: '西游记' }];
/**
 * A paged section finds this state by its `id`, here `batch`. Album `a2` is missing from `albums`,
 * which does not matter, because album batches are not joined.
 */
const recommends = reduceRecommendsState(
  {},
  { batch: { albumList: albumsOf('a1', 'a2'), currentPageIndex: 1 } },
);
const recommendTracks = reduceRecommendTracksState(
  {},
  { batch: { recommendTrackList: tracksOf(10), currentPageIndex: 2, repeatItemIndex: 3 } },
);

/**
 * Passes no entrances and no `continueListen`, so a "continue listening" section gives no row
 * here.
 */
function rowsOf(...programs: (program | null)[]): StoreListSection[] {
  return createSections(programs, [], users, albums, recommends, recommendTracks);
}

const album = { displayType: kAlbum, recommendAlbumList: albumsOf('a1') };
const track = { displayType: kProgram, recommendTrackList: tracksOf(4) };

test.each<[string, program]>([
  ['NewUser', { displayType: kUserWelfare, scheme: 'orvia://welfare' }],
  ['Single', { ...album, webType: kCheckAll, style: StoreListItemStyle.single }],
  ['Column2', { ...album, webType: kCheckAll, style: StoreListItemStyle.column2 }],
  ['Column3', { ...album, webType: kCheckAll, style: StoreListItemStyle.row }],
  ['Recommend', { displayType: kAlbum, webType: kChangeBatch, id: 'batch' }],
  ['TrackList', { ...track, webType: kCheckAll, recType: AlbumRecType.kTagRankList }],
  ['TrackListSameAuthor', { ...track, webType: kCheckAll, recType: AlbumRecType.kAuthorRankList }],
  ['TrackListBatch', { displayType: kProgram, webType: kChangeBatch, id: 'batch' }],
  ['TrackTagList', { ...track, displayType: kTagProgram }],
])('a row of type %s', (name, section) => {
  const rows = rowsOf(section);
  // Numeric enums also map values to names, so a failure shows `Column2` instead of 4.
  expect(rows.map(({ itemViewType }) => ItemViewTypes[itemViewType])).toEqual([name]);
  expect(warn).not.toHaveBeenCalled();
});

// The last column is the start of the warning after its prefix. `undefined` stands for a section
// that is left out silently.
test.each<[string, program, string | undefined]>([
  [
    'welfare without a link',
    { displayType: kUserWelfare },
    'parse type=newUser error bcz no pic or scheme: ',
  ],
  ['albums without an album', { displayType: kAlbum, webType: kCheckAll }, 'parseAlbumItem error bcz'],
  [
    'a batch without a page',
    { id: 'x', displayType: kAlbum, webType: kChangeBatch },
    'parse type=batch error bcz no recommend: id:x, recommend:undefined',
  ],
  ['tracks without a track', { displayType: kProgram, webType: kCheckAll }, 'parseTrackItem error bcz'],
  ['a track batch without a page', { displayType: kProgram, webType: kChangeBatch }, 'parseTrackBatchList'],
  [
    'tagged tracks without a track',
    { displayType: kTagProgram, recommendTrackList: [] },
    'parseTrackTagItem',
  ],
  ['an unknown `webType`', { ...album, webType: 2 as WebProtoType }, undefined],
  ['a live section', { displayType: kLive }, undefined],
  ['"continue listening" without albums', { displayType: kContinueListen }, undefined],
])('no row for %s', (_name, section, warning) => {
  expect(rowsOf(null, section)).toEqual([]);
  // Flattening the calls gives one string for each warning, since the code passes one argument. So
  // a second warning also fails the comparison.
  expect(warn.mock.calls.flat()).toEqual(
    warning ? [expect.stringContaining(`[StoreListSections] ${warning}`)] : [],
  );
});

test('an unknown type of section is an error', () => {
  expectError(/^Oops NotSupportedItem \[StoreListSections\] {"displayType":9}$/);
  expect(rowsOf({ displayType: 9 as AlbumDisplayType })).toEqual([]);
});

test('entrances are shown above sections, but not without any', () => {
  const entrances = [{ title: '排行榜' }];
  expect(createSections([], entrances, users, albums, {}, {})).toEqual([]);
  const rows = createSections([{ ...album, webType: kCheckAll }], entrances, users, albums, {}, {});
  expect(rows[0]).toEqual({ itemViewType: ItemViewTypes.TopEntrance, list: entrances });
  expect(rows).toHaveLength(2);
});

test('the tracks of a section begin at its current page', () => {
  const [row] = rowsOf({ displayType: kProgram, webType: kChangeBatch, id: 'batch' });
  // Page 2 starts at `t7`, so six tracks are cut off, three for each earlier page. The cut is open
  // at the end and keeps all later tracks, not just one page.
  expect(row.recommendTrackList?.map(({ trackInfo }) => trackInfo?.trackId)).toEqual([
    't7',
    't8',
    't9',
    't10',
  ]);
  expect(row).toMatchObject({ currentPageIndex: 2, repeatItemIndex: 3 });
});

test('tracks get their author and album, without a change of the original records', () => {
  const own = { vid: 1 };
  const tracks = [
    ...tracksOf(1),
    { ...tracksOf(1)[0], userInfo: own },
    { trackInfo: { authorVid: '7' as unknown as number }, albumId: 'a1' },
    // A null entry must be left out. Otherwise the whole page would fail.
    null as unknown as recommendItem,
  ];
  const before = structuredClone(tracks);
  const [row] = rowsOf({ displayType: kProgram, webType: kCheckAll, recommendTrackList: tracks });
  // `'7'` does not find user 7, because ids are not converted. That track stays in the row without
  // an author and causes the single warning counted below.
  expect(row.recommendTrackList?.map(({ userInfo }) => userInfo)).toEqual([users[0], own, undefined]);
  expect(row.recommendTrackList?.map(({ albumInfo }) => albumInfo)).toEqual([
    albums[0],
    albums[0],
    albums[0],
  ]);
  expect(tracks).toEqual(before);
  expect(warn).toHaveBeenCalledTimes(1);
});

// The clock is rounded to whole seconds before the comparison: 200.4 becomes 200, which is still
// festival time, and 200.5 becomes 201, which is past it. The fallback subtitle varies, so it is
// only checked for not being empty.
test.each([
  [200.4, { icon: 'i', title: '春节快乐', titleColor: '#f00', desc: '新年好', descColor: '' }],
  [200.5, { icon: '', title: '继续听', titleColor: '', desc: expect.stringMatching(/./), descColor: '' }],
])('"continue listening" at %d seconds, with a festival that ends at 200', (now, texts) => {
  jest.spyOn(Date, 'now').mockReturnValue(now * 1000);
  const section: program = {
    displayType: kContinueListen,
    name: '继续听',
    festivalInfo: {
      startTime: 100,
      endTime: 200,
      customIcon: 'i',
      customTitle: '春节快乐',
      customTitleColor: '#f00',
      customSubtitle: '新年好',
    },
  };
  const continueListen = { recommendAlbumList: albumsOf('a9') };
  const [row] = createSections([section], [], [], [], {}, {}, continueListen);
  expect(row).toMatchObject({ ...continueListen, ...texts });
});

test('a new page in one section creates only one new row', async () => {
  const page = await BridgeManager.getCGI<StoreListData>('/store/list');
  const { recAlbumsItems, recTracksItems } = modelHelper.pickBatchItemsFromList(page);
  // Builds `[id, page]` pairs for `Object.fromEntries`. Each page has both list fields, so one
  // helper serves the album and the track reducer.
  const first = (sections: program[]) =>
    sections.map(({ id = '', recommendAlbumList, recommendTrackList }) => [
      id,
      { albumList: recommendAlbumList ?? [], recommendTrackList: recommendTrackList ?? [] },
    ]);
  const pages = reduceRecommendsState({}, Object.fromEntries(first(recAlbumsItems)));
  const trackPages = reduceRecommendTracksState({}, Object.fromEntries(first(recTracksItems)));
  const continueListen = { recommendAlbumList: albumsOf('a1') };
  // Only the album pages vary between calls. The other arguments must stay the same objects: a new
  // `users` array, for example, would replace the rows of joined tracks.
  const rows = (recommendPages: typeof pages) =>
    createSections(
      page.program,
      page.subList,
      page.users,
      page.albums,
      recommendPages,
      trackPages,
      continueListen,
    );

  const before = rows(pages);
  // One row for each section, and one for the entrances.
  expect(before).toHaveLength((page.program?.length ?? 0) + 1);
  expect(warn).not.toHaveBeenCalled();

  const changedId = recAlbumsItems[0].id ?? '';
  const after = rows(reduceRecommendsState(pages, { [changedId]: { currentPageIndex: 1 } }));
  // Compares identity, not content, since `toEqual` would not notice a rebuilt row with equal
  // fields. Both lists have the same order, so the same index means the same section.
  const changed = after.filter((row, i) => row !== before[i]);
  // "Continue listening" always gets a new row, because its subtitle is random.
  expect(changed.map(({ id, itemViewType }) => [id, itemViewType])).toEqual([
    [expect.any(String), ItemViewTypes.ContinueListen],
    [changedId, ItemViewTypes.Recommend],
  ]);
});
