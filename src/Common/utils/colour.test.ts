/*
 * Checks the colour functions mostly by round trips: a text is parsed and written again, or
 * converted to hue, saturation and lightness and back. A text that is no colour must give
 * undefined and not throw.
 */
import { hslToRgb, parseColour, rgbToHsl, writeColour } from './colour';

test.each([
  ['#777', 'rgb(119, 119, 119)'],
  ['#FF8800', 'rgb(255, 136, 0)'],
  ['rgb(10,20, 30)', 'rgb(10, 20, 30)'],
  ['rgba(10, 20, 30, 0.5)', 'rgba(10, 20, 30, 0.5)'],
  ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0)'],
])('%s reads as %s', (text, written) => {
  const colour = parseColour(text);
  expect(colour && writeColour(colour)).toBe(written);
});

// "rgb(1.2.3, 0, 0)" matches the pattern, but its first channel becomes NaN, which fails the test
// for at most 255.
test.each<unknown>([null, '', 'red', '#ff88', '#ggg', 'rgb(1, 2)', 'rgb(300, 0, 0)', 'rgb(1.2.3, 0, 0)'])(
  '"%s" is not a colour',
  (text) => {
    expect(parseColour(text)).toBeUndefined();
  },
);

test.each([
  ['#FFAA00', 40, 1, 0.5],
  ['#FFFF00', 60, 1, 0.5],
  ['#999', 0, 0, 0.6],
  ['#FF0080', 329.88, 1, 0.5],
  ['#293F67', 218.71, 0.43, 0.282],
  ['#2C5041', 155, 0.29, 0.243],
])('%s has hue %d and converts back unchanged', (text, hue, saturation, lightness) => {
  const colour = parseColour(text);
  if (!colour) {
    throw new Error(`${text} was not read`);
  }
  const converted = rgbToHsl(colour);
  expect(converted.hue).toBeCloseTo(hue, 1);
  expect(converted.saturation).toBeCloseTo(saturation, 2);
  expect(converted.lightness).toBeCloseTo(lightness, 2);
  // Exact equality works because `hslToRgb` rounds each channel to a whole number.
  expect(hslToRgb(converted)).toEqual(colour);
});

test('hues of 40 and 60 degrees have no rounding error', () => {
  const hues = ['#FFAA00', '#FFFF00', '#C08000'].map((text) => rgbToHsl(parseColour(text) as never).hue);
  expect(hues).toEqual([40, 60, 40]);
});
