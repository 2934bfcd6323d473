/*
 * Checks the conversion between seconds and the pill's position, at the ends of the line and
 * without a usable length.
 */
import { draggedTime, dropTime, pillOffset, shareOf } from './progress';

/**
 * The pill is 76 points wide, so it travels 200 points in 600 seconds: 3 seconds a point.
 */
const line = { width: 276, duration: 600 };

// The shown time may reach the end at 600, but a drop seeks to 599 at most.
test.each([
  ['to the middle', { from: 0, dx: 100 }, 300, 300],
  ['back by less than the distance to the start', { from: 150, dx: -50 }, 0, 0],
  ['past the left end', { from: 150, dx: -500 }, 0, 0],
  ['past the right end', { from: 150, dx: 500 }, 600, 599],
  ['into the last second', { from: 599.8, dx: 0 }, 599.8, 599],
  ['back to where it was', { from: 42, dx: 0 }, 42, 42],
])('a pill dragged %s', (_, previous, shown, seekTime) => {
  expect(draggedTime(previous, line)).toBeCloseTo(shown);
  expect(dropTime(previous, line)).toBeCloseTo(seekTime);
});

// A travel of 76 - 76 = 0 points gives no time per point, so the result must be 0, not NaN or
// Infinity.
test.each([
  ['an unknown length', { from: 0, dx: 50 }, { width: 276, duration: 0 }],
  ['an unknown length while time passes', { from: 12, dx: 50 }, { width: 276, duration: 0 }],
  ['a line as short as the pill', { from: 0, dx: 50 }, { width: 76, duration: 600 }],
])('with %s a drag seeks to the start', (_, previous, short) => {
  expect([draggedTime(previous, short), dropTime(previous, short)]).toEqual([0, 0]);
});

test('the pill stays within its line', () => {
  expect([0, 300, 600, 9999].map((time) => pillOffset(time, line))).toEqual([0, 100, 200, 200]);
  expect(shareOf(Number.NaN, 600)).toBe(0);
});
