/*
 * Covers the pure helpers behind the album cover: choosing a picture size by rewriting the URL,
 * merging the caller's cover data with the album's, and picking the badge colour. Nothing is
 * rendered. The rows concentrate on precedence and on the fallback to a default.
 */
import { assembleCover, playBadgeColour } from './coverData';
import { FormatCoverUrl } from './coverUrl';

// The first row contains the marker twice and expects only the first to change. The last row has
// no marker, so its URL stays as it is.
test.each([
  ['large', 'https://h/s_1/s_a.jpg', 'https://h/t9_1/s_a.jpg'],
  ['middle', 'https://h/s_a.jpg', 'https://h/t8_a.jpg'],
  ['small', 'https://h/s_a.jpg', 'https://h/t5_a.jpg'],
  ['share', 'https://h/s_a.jpg', 'https://h/t5_a.jpg'],
  ['large', 'https://h/a.jpg', 'https://h/a.jpg'],
] as const)('a %s cover of %s', (kind, url, expected) => {
  expect(FormatCoverUrl(url, kind)).toBe(expected);
});

test('an unknown size leaves the URL unchanged and is logged', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  // Every plain object inherits `constructor`, so a lookup without an own-property check would
  // find a function here instead of nothing.
  expect(FormatCoverUrl('s_a', 'constructor' as 'large')).toBe('s_a');
  expect(log).toHaveBeenCalledWith('Unknown Cover Url', 's_a', 'constructor');
  log.mockRestore();
});

// A radius counts only together with `useCornerRadius`: 8 without it gives 4. Even with it, 0
// gives 4.
test.each([
  [{ cornerRadius: 8 }, 4],
  [{ cornerRadius: 12, useCornerRadius: true }, 12],
  [{ cornerRadius: 0, useCornerRadius: true }, 4],
])('the corner radius of %j is %d', (coverData, radius) => {
  expect(assembleCover(coverData).cornerRadius).toBe(radius);
});

// `toEqual` treats an undefined field like a missing one, so the `coverBoxInfo` line does not
// require the key to exist.
test("the caller's fields override the album's", () => {
  const album = { albumId: 'a1', cover: 'c', payType: 2 };
  expect(assembleCover({ coverUrl: 'own' }, album)).toEqual({
    albumId: 'a1',
    coverUrl: 'own',
    coverBoxInfo: undefined,
    payType: 2,
    touchable: false,
    cornerRadius: 4,
  });
});

// With two entries for one key the first wins. The null entry checks that gaps in the list are
// skipped.
test.each([
  [[{ key: '6/4', hex: 'aabbcc' }], '#aabbcc'],
  [
    [
      { key: '6/4', hex: '#112233' },
      { key: '6/4', hex: '#fff' },
    ],
    '#112233',
  ],
  [[{ key: '2/8', hex: '#112233' }], '#CAC7C9'],
  [[null as never, { key: '6/4', hex: '#112233' }], '#112233'],
  [undefined, '#CAC7C9'],
])('the play badge on a cover with the colours %j is %s', (colors, expected) => {
  expect(playBadgeColour({ coverBoxInfo: { colors } })).toBe(expected);
});
