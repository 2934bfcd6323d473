/*
 * Checks both directions of the conversion between list offset and thumb position, including drags
 * beyond either end.
 */
import { draggedOffset, thumbInterpolation, thumbPosition, withinList } from './thumb';

/**
 * The list scrolls 1300 - 500 = 800 points while the thumb moves 500 - 60 - 40 - 56 = 344.
 */
const track = { contentSizeHeight: 1300, height: 500, insetTop: 60, insetBottom: 40 };

test('the position of the thumb follows the list', () => {
  expect(thumbInterpolation(track)).toEqual({
    inputRange: [-1000, 0, 800, 1800],
    outputRange: [0, 0, 344, 344],
  });
  expect(thumbPosition(track, 400)).toBe(172);
  expect([-30, 400, 900].map((offset) => withinList(track, offset))).toEqual([0, 400, 800]);
});

test.each([
  ['down', track, 172, 100, 632.56],
  ['to the end', track, 172, 172, 800],
  ['past the end', track, 172, 200, 800],
  ['past the top', track, 172, -300, 0],
  ['without space to move', { ...track, height: 156 }, 0, 0, 1144],
])('dragged %s', (_, track, from, dy, offset) => {
  expect(draggedOffset(track, from, dy)).toBeCloseTo(offset, 2);
});
