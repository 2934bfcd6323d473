/*
 * Checks the grid arithmetic with literal results, so a changed size in the styles makes these
 * tests fail.
 */
import { chipGeometry, sectionsOf } from './grid';

// At 768 points, 620 remain beside the bar and the padding. Five columns with four gaps of 16
// leave 556, or 111 for each.
test.each([
  [320, 2, 78, 12],
  [375, 2, 105, 13],
  [390, 2, 113, 14],
  [414, 2, 125, 14],
  [768, 5, 111, 14],
  [1024, 7, 111, 14],
])(
  'a screen %i points wide has %i columns of %i points, with font size %i',
  (width, columns, chipWidth, fontSize) => {
    expect(chipGeometry(width)).toEqual({ columns, chipWidth, fontSize });
  },
);

test('sections have an offset and fill their last row, and the options are not modified', () => {
  // Freezing makes a write to an option throw.
  const options = [{ sub_categories: [...'abcde'] }, { spacer: 1 }, { sub_categories: [...'ab'] }, {}];
  const sections = sectionsOf(
    options.map((option) => Object.freeze(option)),
    2,
  );
  expect(sections.map(({ offset, length, spacers }) => [offset, length, spacers])).toEqual([
    [0, 220, 1],
    [220, 0, 0],
    [220, 108, 0],
    [328, 52, 0],
  ]);
});
