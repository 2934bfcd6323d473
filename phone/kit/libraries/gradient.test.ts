/*
 * Checks the exact CSS text that `cssGradient` returns for straight and diagonal gradients, for
 * boxes of several shapes and for repeated positions.
 */
import { cssGradient } from './gradient';

const colors = ['red', 'blue'];

// Each row has a name, the points, the box size and the result. Without points, the gradient runs
// from top to bottom.
test.each([
  ['down', {}, [300, 50], 'linear-gradient(180deg,red 0%,blue 100%)'],
  [
    'to the left',
    { start: { x: 1, y: 0.5 }, end: { x: 0, y: 0.5 } },
    [300, 50],
    'linear-gradient(-90deg,red 0%,blue 100%)',
  ],
  [
    'between two inner points',
    { start: { x: 0.5, y: 0.25 }, end: { x: 0.5, y: 0.75 } },
    [10, 40],
    'linear-gradient(180deg,red 25%,blue 75%)',
  ],
  [
    'from corner to corner of a square',
    { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } },
    [20, 20],
    'linear-gradient(135deg,red 0%,blue 100%)',
  ],
])('a gradient %s', (_, points, [width, height], expected) => {
  expect(cssGradient({ colors, ...points }, width, height)).toBe(expected);
});

test('in a wide box a diagonal gradient starts and ends at its two points', () => {
  // The line goes 300 across and 100 down, so its angle is 180 degrees minus the arctangent of 3,
  // about 71.565.
  const slanted = cssGradient({ colors, start: { x: 0, y: 0 }, end: { x: 1, y: 1 } }, 300, 100);
  expect(slanted).toBe('linear-gradient(108.435deg,red 0%,blue 100%)');
});

test('two colours at the same position make a hard edge', () => {
  expect(cssGradient({ colors: ['a', 'a', 'b', 'b'], locations: [0, 0.4, 0.4, 1] })).toBe(
    'linear-gradient(180deg,a 0%,a 40%,b 40%,b 100%)',
  );
});
