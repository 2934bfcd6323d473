/*
 * Pins the geometry of the covering square and the hue limits of the tint with worked numbers.
 */
import { squareOver, tintFor } from './backdrop';

// For 375 by 812 the side is 812, and (375 - 812) / 2 = -218.5 moves the square left by half its
// excess width.
test.each([
  [375, 812, { left: -218.5, top: 0 }],
  [812, 375, { left: 0, top: -218.5 }],
  [400, 400, { left: 0, top: 0 }],
])('the square that covers an area of %d by %d', (width, height, corner) => {
  const side = Math.max(width, height);
  expect(squareOver(width, height)).toEqual({ ...corner, width: side, height: side });
});

test.each([
  ['a hue of 40 counts as yellow', 'rgba(150, 130, 90, 0.3)', 'rgba(143, 98, 98, 0.3)'],
  ['a hue of 60 counts as yellow', 'rgba(150, 150, 90, 0.3)', 'rgba(143, 98, 98, 0.3)'],
  ['a hue of 39 does not', 'rgba(150, 129, 90, 0.3)', 'rgba(150, 129, 90, 0.3)'],
  ['a hue of 61 does not', 'rgba(149, 150, 90, 0.3)', 'rgba(149, 150, 90, 0.3)'],
  ['without a colour there is no tint', undefined, undefined],
])('%s', (_, colour, tint) => {
  expect(tintFor(colour)).toBe(tint);
});
