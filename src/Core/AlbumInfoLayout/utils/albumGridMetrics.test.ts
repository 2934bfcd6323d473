/*
 * Checks the height reserved for a grid section against sums worked out by hand, first with the
 * font scale fixed at 1, then with larger scales.
 */
import { PixelRatio } from 'react-native';
import { type AlbumGridData, CalcContainerHeight } from './albumGridMetrics';
import { calcGridItemHeight } from './gridItemMetrics';

let fontScale: jest.SpyInstance;

beforeEach(() => {
  fontScale = jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1);
});
afterEach(() => jest.restoreAllMocks());

const small = { albumSizeData: { width: 100, space: 18 } };

// The first case adds 54 for the header, two cells of 167 + 8 + 2 * 16 = 207 with 14 between them,
// 64 for the footer and 28 below. Three albums fill just one of two-column rows, and a single
// album also loses the footer.
test.each<[width: number, albums: number, height: number, other: AlbumGridData]>([
  [390, 6, 574, {}],
  [390, 3, 353, {}],
  [390, 1, 289, {}],
  [390, 0, 289, {}],
  [375, 6, 442, small],
  [1024, 6, 304, {}],
  [1024, 3, 304, {}],
  [390, 6, 574 - 64, { hideFooter: true }],
  // There is space for a second line, even without a `secondLineType`.
  [390, 6, 574 + 2 * 20, { hideSecondLine: false }],
  [390, 6, 574 - 54, { title: '' }],
])('in a window of %d points a section of %d albums is %d high', (width, count, height, other) => {
  const albumData = {
    title: '今日挑选',
    albumList: Array(count).fill({}),
    isItemLine1MultipleLines: true,
    hideSecondLine: true,
    ...other,
  };
  expect(CalcContainerHeight(albumData, width)).toBe(height);
});

// Only line heights scale; covers, margins and paddings stay fixed. The big cell is 160 + 10 + 36
// * 1.2 + 3 + 18 * 1.2 = 237.8.
test('the height follows the font scale', () => {
  fontScale.mockReturnValue(1.15);
  const albumData = {
    title: '今日挑选',
    subTitle: '灯可以不关',
    albumList: Array(6).fill({}),
    isItemLine1MultipleLines: true,
    hideSecondLine: true,
  };
  expect(CalcContainerHeight(albumData, 390)).toBeCloseTo(610.5);
  fontScale.mockReturnValue(1.2);
  const cell = { coverHeight: 160, big: true, isLine1MultipleLines: true, hasSecondLine: true };
  expect(calcGridItemHeight(cell)).toBeCloseTo(237.8);
  expect(calcGridItemHeight(cell, false)).toBe(227);
});
