/*
 * Checks the cell sizes of the picture grid for one fixed width, and the rules by which a URL
 * becomes a thumbnail or counts as a GIF.
 */
import { PixelRatio } from 'react-native';
import { layOutPictures } from './pictureLayout';
import { getPictureThumbnail, isGif } from './pictureUtils';

const square = { width: 10, height: 10 };

// A single picture uses a gap of 4, so a third is floor(335 / 3) = 111 and a half is floor(339 /
// 2) = 169. Broad ones get 2 * 111 + 4 = 226. No size gives NaN and a square, while a height of 0
// gives Infinity, which is cut to 16 / 9.
test.each([
  ['broader than 16 to 9', [{ width: 1000, height: 500 }], 226, 127.125, 226],
  ['broad', [{ width: 1600, height: 1000 }], 226, 141.25, 226],
  ['upright', [{ width: 600, height: 800 }], 169, 225.33, 169],
  ['slimmer than 9 to 16', [{ width: 300, height: 1000 }], 169, 300.44, 169],
  ['of no size', [{}], 169, 169, 169],
  ['without a height', [{ width: 300, height: 0 }], 226, 127.125, 226],
  ['two', Array(2).fill(square), 170, 170, 343],
  ['three', Array(3).fill(square), 111, 111, 341],
  ['four', Array(4).fill(square), 170, 170, 343],
  ['seven', Array(7).fill(square), 111, 111, 341],
])('pictures in 343 points: %s', (_, pictures, cellWidth, cellHeight, width) => {
  const layout = layOutPictures(pictures, 343);
  expect(layout).toMatchObject({ cellWidth, width });
  expect(layout.cellHeight).toBeCloseTo(cellHeight, 2);
});

test('only URLs of the picture host are changed to thumbnails', () => {
  // At 3 pixels per point, 226 becomes 678, and 127.125 becomes 381.375, rounded up to 382.
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const stored = 'https://img.orvia.example/photo/s_sea.jpg';
  const thumbnail = `${stored}?imageMogr2/format/png/thumbnail/678x382/quality/75/auto-orient`;
  expect(getPictureThumbnail(stored, 226, 127.125)).toBe(thumbnail);
  expect(getPictureThumbnail(stored, 226, 0)).toBe(stored);
  expect(getPictureThumbnail('file:///sea.jpg', 226, 127)).toBe('file:///sea.jpg');
});

test('only a URL that ends with ".gif" is an animated picture', () => {
  expect(['a.gif', 'a.GIF', 'a.gif?x=1'].map(isGif)).toEqual([true, false, false]);
});
