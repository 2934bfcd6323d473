/*
 * Tests the catalogue through its screens, with a served answer or stored list as input and texts,
 * links, reports and storage as output. The page arithmetic and tile colours are checked directly,
 * without rendering.
 */
import CategoryList from 'src/Store/CategoryList/components/CategoryList';
import { isPulledToRelease, pageWidthOf, swipePagesOf } from 'src/Store/CategoryList/swipePages';
import {
  albums,
  fireEvent,
  hostProps,
  links,
  pass,
  render,
  reports,
  requestsTo,
  screen,
} from 'tests/screenTest';
import { type SubCategory, SubCategoryType } from './api';
import { CategoryMember, CategoryRecentHot, CategoryRecentNew } from './DiscoverClassifyPage/constants';
import DiscoverCategorySection from './DiscoverClassifyPage/DiscoverCategorySection';
import { ClassificationHomePage } from './index';
import { splitHead, tileColourOf } from './tiles';

/**
 * The title doubles as category id and link query, so a test can find a tile on screen by the same
 * name as in the reports.
 */
const tile = (title: string, more: SubCategory = {}): SubCategory => ({
  categoryId: title,
  title,
  type: SubCategoryType.SubCategoryType_Category,
  scheme: `orvia://page?id=${title}`,
  topAlbumInfos: [{ albumId: 'a1' }],
  ...more,
});
/**
 * The order differs from that of the head pictures, so the component cannot rely on the server's
 * order.
 */
const fixed = [CategoryMember, CategoryRecentNew, CategoryRecentHot].map((categoryId) =>
  tile('head', { categoryId }),
);

test('an empty catalogue replaces the stored one, and is requested only once', async () => {
  phone.storage.set('store/categorylist/v1_categoryPure', [{ title: 'old', subCategoryList: [tile('a')] }]);
  phone.serve('/store/categoryList', () => ({ categoryList: [] }));
  await render(<ClassificationHomePage {...hostProps} />);
  await pass();
  screen.getByText('暂无内容');
  // The comparison covers the whole list of requests, so a second one would fail it.
  expect(requestsTo('/store/categoryList')).toEqual([
    { version: 3, utm_source: 'NewCategoryList', from: 'categoryPure' },
  ]);
  expect(phone.storage.get('store/categorylist/v1_categoryPure')).toEqual([]);
});

test("a coloured tile opens the top list with its link's query, and its reported index includes hidden tiles", async () => {
  // One tile for each case: `bare` has no album and is hidden, `b` has a `utm` that overrides its
  // link, and `dead` has a link without a query.
  const rest = [
    tile('bare', { topAlbumInfos: [] }),
    tile('b', { utm: 'id=other&x=1' }),
    tile('dead', { scheme: 'orvia://page' }),
  ];
  await render(
    <DiscoverCategorySection
      {...{ width: 375, height: 812, insetTop: 0, insetBottom: 0, collapse: false, collapseMaxCount: 0 }}
      subCategories={[...rest, ...fixed]}
      logConfig={hostProps}
    />,
  );
  // Three head tiles plus `b` and `dead`.
  expect(screen.getAllByTestId('ViewID_CategorySectionItem')).toHaveLength(5);
  for (const title of ['b', 'dead']) {
    await fireEvent.press(screen.getByText(title));
  }
  expect(links()).toEqual(['orvia://storeTopListV2?id=other&x=1&hideNavigationBar=true']);
  // Arrays must agree in length here, so this also proves that pressing `dead` reported nothing.
  // Index 4 is three head tiles plus position 1 in the rest, with the hidden `bare` counted.
  expect(reports('ov_category_action_report')).toMatchObject([{ itemid: 'b', indexOfPage: 4 }]);
  // With one fixed category missing there is no head at all.
  expect(splitHead([...fixed.slice(1), ...rest]).head).toEqual([]);
});

// In order: the light colour is used and trimmed if both colours are given, a missing dark colour
// leads to the album's own colour, and without any colour the tile is grey.
test.each([
  [{ coverColor: { coverColorLight: ' #111 ', coverColorDark: '#222' } }, '#111'],
  [
    {
      coverColor: { coverColorLight: '#111' },
      topAlbumInfos: [{ coverBoxInfo: { colors: [{ key: '6/8', hex: '#010203' }] } }],
    },
    'rgb(1, 2, 3)',
  ],
  [{}, 'rgb(204, 204, 204)'],
])('a tile with %j is %s', (more, colour) => {
  expect(tileColourOf(tile('a', more), false)).toBe(colour);
});

test.each([
  ['category list', CategoryList],
  ['classification page', ClassificationHomePage],
])('the %s shows no heading over categories without albums', async (_, Screen) => {
  const section = (title: string, topAlbumInfos: object[]) => ({
    title,
    subCategoryList: [tile('x', { topAlbumInfos })],
  });
  phone.serve('/store/categoryList', () => ({
    categoryList: [section('有专辑', [{ albumId: 'a1' }]), section('无专辑', [])],
  }));
  await render(<Screen {...hostProps} />);
  await pass();
  screen.getByText('有专辑');
  expect(screen.queryByText('无专辑')).toBeNull();
});

// Nine tiles are enough to collapse the section, so `i`, the last one, appears only after the tap.
// The other two sections stay hidden: one has a type this list does not draw, the other has no
// usable album.
test('the category list collapses a section with many tiles until a tap shows all', async () => {
  const tiles = [...'abcdefghi'].map((title) => tile(title));
  phone.serve('/store/categoryList', () => ({
    categoryList: [
      { id: '1_分类排行', title: '排行', subCategoryList: tiles },
      {
        id: '2',
        title: '不画',
        subCategoryList: [tile('x', { type: SubCategoryType.SubCategoryType_Recommend })],
      },
      {
        id: '3',
        title: '无专辑',
        subCategoryList: [{ type: SubCategoryType.SubCategoryType_Hot, topAlbumInfos: [{}] }],
      },
    ],
  }));
  await render(<CategoryList {...hostProps} />);
  await pass();
  expect(['i', '不画', '无专辑'].filter((text) => screen.queryByText(text))).toEqual([]);
  await fireEvent.press(screen.getByText('查看全部 9 个分类'));
  await fireEvent.press(screen.getByText('i'));
  // The tap on "show all" is the row click, followed by the click on the tile it revealed.
  expect(reports('ov_common_recommend')).toMatchObject([
    { action: 'comm_action_rowclick', row: 'NewCategoryList_排行', rowid: '1_分类排行' },
    { action: 'comm_action_click', itemid: 'i', itemtype: 'category' },
  ]);
});

test('a ranking has pages of three albums, from entries with an album and from plain albums', () => {
  // The empty object and the null are dropped, which leaves six entries and the plain album `g`:
  // pages of 3, 3 and 1.
  const topAlbumInfos = [{}, null, ...albums('abcdef'), { albumId: 'g' }];
  const pages = swipePagesOf({ subCategoryList: [{ topAlbumInfos }] });
  expect(pages[2].list).toEqual([{ albumInfo: { albumId: 'g' } }]);
  expect(pages.map(({ list, isLast }) => [list.length, isLast])).toEqual([
    [3, false],
    [3, false],
    [1, true],
  ]);
  // Up to 640 a page leaves 40 points free for its neighbour, above that a fifth of the window:
  // 800 - 160 = 640. The last page gives up only the side padding.
  expect([375, 640, 800].map((width) => [pageWidthOf(width, false), pageWidthOf(width, true)])).toEqual([
    [335, 357],
    [600, 622],
    [640, 768],
  ]);
  // The content ends at offset 1000 - 375 = 625, and the pull must exceed 50: 675 is exactly 50
  // beyond, 676 is 51.
  expect([675, 676].map((offset) => isPulledToRelease(offset, 1000, 375))).toEqual([false, true]);
});
