/*
 * Pins the stopping offsets of a list with points every 100 and an end at 250, off that grid.
 */
import { snapTarget } from './snapTarget';

test.each([
  ['a slow release goes to the nearest point', 140, 0, 100],
  ['a flick goes on', 110, 0.5, 200],
  ['a flick back goes back', 190, -0.5, 100],
  ['the end is a point too', 230, 0, 250],
  ['past the end it returns there', 320, -1, 250],
])('%s', (_, offset, velocity, expected) => {
  expect(snapTarget(offset, velocity, 100, 250)).toBe(expected);
});
