/*
 * Pins the column and padding arithmetic at the widths where the result changes, and the title
 * offset for each platform.
 */
import { Platform } from 'react-native';
import {
  calcPaddingHorizontal,
  calcPaddingHorizontal24,
  calcRequestAlbumCount,
  calcSpreadLayoutSize,
  isSuperBigScreen,
  itemCountInGridSection,
  navBarTitleLeft,
} from './SizeCalcHelper';

// At 560 points three columns leave 40, a quarter of a cell, so the cells grow to 173. At 561 the
// leftover of 41 is medium and the content wide enough for a fourth column: floor((561 - 60) / 4)
// = 125.
test.each([
  [380, 160, 20, 2, 180],
  [400, 160, 20, 2, 190],
  [460, 160, 20, 3, 140],
  [560, 160, 20, 3, 173],
  [561, 160, 20, 4, 125],
  [746, 160, 20, 4, 171],
  [960, 160, 20, 5, 176],
  [339, 100, 18, 3, 101],
  [324, 100, 18, 3, 96],
  [356.727, 160, 20, 2, 168],
  [704, 160, 12, 4, 167],
  // Narrower than one cell.
  [100, 160, 20, 1, 100],
  [60.5, 160, 20, 1, 60],
  [0, 160, 20, 1, 0],
  [-36, 100, 18, 1, 0],
])(
  '%d points with cells of %d and spaces of %d: %d columns of %d',
  (width, size, space, column, itemSize) => {
    expect(calcSpreadLayoutSize(width, size, space)).toEqual({ itemSize, column, columnSpace: space });
  },
);

// 320 points leave 284 between the paddings: two small columns in two rows, so 4. At 1024 five
// columns fit, but in a single row.
test.each([
  [320, 4],
  [375, 6],
  [600, 8],
  [768, 8],
  [1024, 5],
])('a window of %d points shows %d albums at a time and requests four times as many', (width, count) => {
  expect(itemCountInGridSection(width)).toBe(count);
  expect(calcRequestAlbumCount(width)).toBe(4 * count);
});

test('a size class begins one point above its limit', () => {
  expect([760, 761].map(calcPaddingHorizontal)).toEqual([18, 32]);
  expect([760, 761].map(calcPaddingHorizontal24)).toEqual([22, 36]);
  expect([980, 981].map(isSuperBigScreen)).toEqual([false, true]);
});

test("a bar's title leaves room for the back button", () => {
  // A function, because `Platform.OS` is read on each call and the same four calls run again after
  // the switch.
  const lefts = () => [
    navBarTitleLeft(true, true),
    navBarTitleLeft(true, false),
    navBarTitleLeft(false, true),
    navBarTitleLeft(false, false),
  ];
  expect(lefts()).toEqual([20, 32, 52, 32]);
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(lefts()).toEqual([48, 48, 48, 48]);
  jest.restoreAllMocks();
});
