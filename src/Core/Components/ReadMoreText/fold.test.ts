/*
 * Checks the width estimates and the truncation built on them, without rendering. At a font size
 * of 16, a letter counts as 8 points, a Chinese character as 16 and an emoticon as 20.
 */
import { cutToFit, halfWidths, narrowness } from './fold';

/**
 * Splits a text as `cutToFit` expects it: emoticon codes stay whole, the rest becomes single
 * UTF-16 code units.
 */
const units = (text: string) => text.match(/\[\w+\]|[\s\S]/g) ?? [];

test('letters count half as much as other characters', () => {
  expect(halfWidths('aB~\uFF76')).toBe(4);
  expect(halfWidths('听，\u007F\u0000')).toBe(8);
  expect(halfWidths('😀')).toBe(4);
});

// "...更多" takes 56 points at a font size of 16: the width of four Chinese characters or seven letters.
test.each([
  ['一二三四五六', '一二'],
  ['abcdefghi', 'ab'],
  ['一二三[smile]五六', '一二'],
  ['一二', ''],
  ['一', ''],
  ['一二\r\n三四五六', '一二'],
  ['一二\n\n三四五六', '一二\n'],
  ['一二三[x]', ''],
])('%j is truncated to leave space for the read-more button', (text, left) => {
  expect(cutToFit(units(text), '...更多', 16)).toBe(left);
});

test('surrogate pairs are not split', () => {
  expect(cutToFit(['一', '\uD83D', '\uDE00', '二', '三'], '...更多', 16)).toBe('一');
});

test('at least one character is removed', () => {
  expect(cutToFit(units('ab'), '', 16)).toBe('a');
  expect(cutToFit([], '', 16)).toBe('');
});

test('more characters are removed if they are narrow', () => {
  expect(narrowness('illi ', 16, 16)).toBe(0.5);
  expect([narrowness('听', 20, 16), narrowness('听', undefined, 16), narrowness('', 0, 16)]).toEqual([
    1, 1, 1,
  ]);
  // Each letter frees only 4 points instead of 8, so 14 of the 16 are removed to gain 56.
  expect(cutToFit(units('illi'.repeat(4)), '...更多', 16, 0.5)).toBe('il');
});
