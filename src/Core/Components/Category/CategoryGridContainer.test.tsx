import { PixelRatio } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { expectError } from 'tests/expectError';
import { fireEvent, render, screen } from 'tests/screenTest';
import CategoryGridContainer from './CategoryGridContainer';
import { type Category, tileColors } from './categoryTiles';

jest.mock('src/Core/BusinessUtils/reports', () => ({ writeItemOssLog: jest.fn() }));

afterEach(() => jest.restoreAllMocks());

const own = ['#111', '#222'];
const preset = ['#FE8D18', '#FFC22B'];
const spare = ['#333', '#444'];

test.each<[Category, string[] | undefined, string[] | undefined]>([
  [{ colors: own, type: 'hot' }, spare, own],
  [{ colors: ['#111'], type: 'hot' }, spare, preset],
  [{ colors: [...own, '#555'] }, spare, spare],
  [{}, [...spare, '#555'], undefined],
  [{}, [], undefined],
])('colours of the tile for %j, with the fallback %j: %j', (category, tmpColors, colors) => {
  expect(tileColors(category, tmpColors)).toEqual(colors);
});

test('the height is that of full rows', () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1);
  const { ItemHeight, fullRowFillCount } = CategoryGridContainer;
  expect(ItemHeight(354, Array(5).fill({}), TitleType.Middle)).toBe(253);
  expect([6, 8].map((count) => fullRowFillCount(Array(count), 4))).toEqual([2, 0]);
});

test('a tile opens its category, and the tap is reported even when there is nothing to open', async () => {
  expectError(/no scheme for category/);
  const navigateToURL = jest.spyOn(BridgeManager, 'navigateToURL').mockImplementation(() => {});
  const categories = [
    { categoryId: 'c1', title: '悬疑', scheme: 'orvia://category?id=1', utm: 'from=more', hints: 'h' },
    { categoryId: 'c2', title: '科幻' },
  ];
  await render(
    <CategoryGridContainer
      categories={categories}
      width={354}
      logConfig={{ logBaseInfo: { vid: 1, appVersion: '5', logScene: 6 }, logData: {} }}
    />,
  );
  await fireEvent.press(screen.getByText('悬疑'));
  expect(navigateToURL).toHaveBeenCalledWith('orvia://category?id=1', { from: 'more' });
  await fireEvent.press(screen.getByText('科幻'));
  const { comm_action_click } = CommAction;
  expect(jest.mocked(writeItemOssLog).mock.calls).toEqual([
    [{ vid: 1, appVersion: '5' }, comm_action_click, 'c1', ItemType.category, '', '', 6, 'h', 'from=more'],
    [
      { vid: 1, appVersion: '5' },
      comm_action_click,
      'c2',
      ItemType.category,
      '',
      '',
      6,
      undefined,
      undefined,
    ],
  ]);
});
