import { cutToFit, halfWidths, narrowness } from './fold';

const units = (text: string) => text.match(/\[\w+\]|[\s\S]/g) ?? [];

test('letters are half as wide as everything else', () => {
  expect(halfWidths('aB~\uFF76')).toBe(4);
  expect(halfWidths('听，\u007F\u0000')).toBe(8);
  expect(halfWidths('😀')).toBe(4);
});

// "...更多" takes 56 points at a size of 16: four Chinese characters, or seven letters.
test.each([
  ['一二三四五六', '一二'],
  ['abcdefghi', 'ab'],
  ['一二三[smile]五六', '一二'],
  ['一二', ''],
  ['一', ''],
  ['一二\r\n三四五六', '一二'],
  ['一二\n\n三四五六', '一二\n'],
  ['一二三[x]', ''],
])('%j makes room for the read-more word', (text, left) => {
  expect(cutToFit(units(text), '...更多', 16)).toBe(left);
});

test('no half of a character stays', () => {
  expect(cutToFit(['一', '\uD83D', '\uDE00', '二', '三'], '...更多', 16)).toBe('一');
});

test('something gives way even to nothing', () => {
  expect(cutToFit(units('ab'), '', 16)).toBe('a');
  expect(cutToFit([], '', 16)).toBe('');
});

test('narrow letters give way in greater number', () => {
  expect(narrowness('illi ', 16, 16)).toBe(0.5);
  expect([narrowness('听', 20, 16), narrowness('听', undefined, 16), narrowness('', 0, 16)]).toEqual([
    1, 1, 1,
  ]);
  expect(cutToFit(units('illi'.repeat(4)), '...更多', 16, 0.5)).toBe('il');
});
