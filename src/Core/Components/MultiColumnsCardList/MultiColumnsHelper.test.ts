/*
 * Checks column counts, card widths and the division of items into rows at several window widths.
 */
import {
  calcColumns,
  calcColumnWidth,
  fillDataWithPlaceholder,
  isPlaceholderData,
  splitDataToFixMultiColumns,
} from './MultiColumnsHelper';

// At 320 the division gives one column, which is raised to two. From 559 to 560 the target width
// grows from 180 to 220, so the columns drop from three to two.
test.each([
  [320, 2, 136],
  [375, 2, 163],
  [414, 2, 183],
  [540, 3, 160],
  [559, 3, 166],
  [560, 2, 256],
  [768, 3, 226],
  [1024, 3, 312],
  [1194, 4, 273],
])('a window %d wide has %d columns of %d', (width, columns, columnWidth) => {
  expect([calcColumns({ width }), calcColumnWidth({ width })]).toEqual([columns, columnWidth]);
});

// (375 - 12) / 2 is 181.5, rounded down to 181.
test('a padding of 0 is not replaced by the default', () => {
  expect(calcColumnWidth({ width: 375 }, 0)).toBe(181);
});

test.each([
  [7, [3, 3, 1], 2],
  [6, [3, 3], 0],
  [0, [], 0],
])('%d items on three columns', (count, rows, placeholders) => {
  const items = Array.from({ length: count }, (_, id) => ({ id }));
  const window = { width: 768 };
  expect(splitDataToFixMultiColumns(items, window).map((row) => row.length)).toEqual(rows);
  expect(fillDataWithPlaceholder(items, window).filter(isPlaceholderData)).toHaveLength(placeholders);
});
