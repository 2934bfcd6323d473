/*
 * Checks how a theme, an index and an alpha become a colour text, from the plain lookup up to the
 * function that a style sheet calls. Expected shades are read from the two colour tables, so a new
 * shade in the palette breaks nothing here. A recording stub replaces `console.log` around each
 * test, which lets the tests tell a silent fallback from a logged one.
 */
import EStyleSheet from 'src/Common/styleSheet';
import { baseColorDark } from './baseColorDark';
import { baseColorWhite } from './baseColorWhite';
import { BaseColorsFunc, Colour, themeColors, themeManager } from './ThemeManager';

let log: jest.SpyInstance;
beforeEach(() => {
  log = jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => log.mockRestore());

/**
 * Turns "rgb(1, 2, 3)" and 0.5 into "rgba(1, 2, 3, 0.5)".
 */
const withAlpha = (color: string, alpha: number) => color.replace('rgb', 'rgba').replace(')', `, ${alpha})`);

// With a shared index, `colorsOf` would overwrite the earlier row with the later one.
test('no two colours share an index', () => {
  const indices = Object.values(Colour);
  expect(indices).toEqual([...new Set(indices)]);
});

test.each([
  ['dark', 9, undefined, baseColorDark[9]],
  ['dark', 9, 1, withAlpha(baseColorDark[9], 1)],
  ['blue', 0, undefined, baseColorWhite[0]],
  ['white', -1, undefined, 'rgb(255, 255, 255)'],
  ['dark', 9999, undefined, 'rgb(255, 255, 255)'],
  ['white', 0, [0.04, 0.08], withAlpha(baseColorWhite[0], 0.04)],
  ['dark', 0, [0.04, 0.08], withAlpha(baseColorDark[0], 0.08)],
  ['dark', 0, [0.3], withAlpha(baseColorDark[0], 0.3)],
])('theme %s, index %d, alpha %j', (theme, index, alpha, color) => {
  expect(themeManager.themeColors(theme, index, alpha)).toBe(color);
  expect(log).not.toHaveBeenCalled();
});

test('an unknown theme, alpha or colour format is logged and falls back', () => {
  expect(themeColors('', Colour.text)).toBe(baseColorWhite[0]);
  expect(log).toHaveBeenLastCalledWith('themeColors unknown theme:', '');
  expect(themeColors('dark', Colour.text, [])).toBe(baseColorDark[0]);
  expect(themeManager._newColorWithAlpha('red', 0.5)).toBe('red');
  // The empty theme, the empty alpha list and "red" log one line each.
  expect(log).toHaveBeenCalledTimes(3);
});

test('a new alpha replaces the old one', () => {
  expect(themeManager._newColorWithAlpha('rgba(10, 20, 30, 0.2)', 0.5)).toBe('rgba(10, 20, 30, 0.5)');
});

test('a style sheet colour follows the theme', () => {
  // Made before the theme is set, because `$theme` is read at each call.
  const card = BaseColorsFunc(Colour.card);
  const size = { $containerWidth: 375, $containerHeight: 812 };
  EStyleSheet.build({ $theme: 'dark', ...size });
  expect(card()).toBe(withAlpha(baseColorDark[101], 1));
  EStyleSheet.build({ $theme: 'white', ...size });
  expect(card()).toBe(withAlpha(baseColorWhite[101], 1));
});
