/*
 * Checks the rules for listen histories and header texts with tables of small records. The
 * functions are called directly, without rendering a screen.
 */
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { isLocalHistoryAvaliable, listenedSoFar } from './albumDetailDataParser';
import { albumFacts, authorParts, cleanIntro } from './headerTexts';

/**
 * In seconds, like `lastPlayTime`. The tables are built when the module loads, so 6.9 days leaves
 * more than two hours before the limit of 7.
 */
const daysAgo = (days: number) => Date.now() / 1000 - days * 86400;

// After 8 days only an order of exactly 0 keeps the history valid, not a missing one. A time of
// 0.5 is truncated to 0 and counts as unknown, which does not expire.
test.each([
  [{ trackId: 't', lastPlayTime: daysAgo(6.9) }, 1, true],
  [{ trackId: 't', lastPlayTime: daysAgo(8) }, 0, true],
  [{ trackId: 't', lastPlayTime: daysAgo(8) }, 1, false],
  [{ trackId: 't', lastPlayTime: daysAgo(8) }, undefined, false],
  [{ trackId: 't', lastPlayTime: 0.5 }, 1, true],
  [{ lastPlayTime: daysAgo(1) }, 0, false],
])('the history %j of an album of order %s is valid: %s', (history, order, isValid) => {
  expect(isLocalHistoryAvaliable(history, order)).toBe(isValid);
});

// 80 is the first finished percentage. A duration of 0 means nothing was heard, even at 90 %.
test.each([
  [79, 60, 'part'],
  [80, 60, 'all'],
  [0, 60, 'nothing'],
  [90, 0, 'nothing'],
])('%d %% of %d seconds is %s', (progress, duration, expected) => {
  expect(listenedSoFar({ trackId: 't', progress, duration })).toBe(expected);
});

test('the introduction has no blank lines, and the facts have no lines without a value', () => {
  // Only blank lines go; the indentation of the second line stays.
  expect(cleanIntro(' 一\n \n\n  二\n三 ')).toBe('一\n  二\n三');
  // 3,900,000 ms are 65 minutes.
  expect(albumFacts({ trackCount: 12, finish: 1 }, { totalDuration: 3_900_000 })).toBe(
    '专辑集数  共 12 集\n专辑时长  1 小时 5 分钟\n更新状态  已完结',
  );
  expect(albumFacts({ trackCount: 0 }, null)).toBe('');
});

// Expected texts write a link as `text>scheme`, and `|` separates writers from narrators.
test.each<[AlbumInfo, AlbumInfoExtra, string]>([
  [
    { bookAuthor: '甲', bookAuthorSeg: [{ name: '乙' }] },
    { bookAuthorSeg: [], bookAuthorScheme: 'w' },
    '原著: 甲>w',
  ],
  [{ bookAuthorSeg: [{ name: '甲', scheme: 'w' }, { name: '乙' }] }, {}, '原著: 甲>w,乙'],
  [{ authorName: '丙', isFamousAuthor: 1 }, { authorScheme: 'n' }, '主播: 丙>n'],
  [
    {
      authorName: '丙',
      isFamousAuthor: 1,
      sourceAuthors: [{ name: '丁', isFamousAuthor: 1 }, { name: '戊' }],
    },
    {},
    '主播: 丁',
  ],
  [{ bookAuthor: '甲', isFamousAuthor: 1 }, {}, '原著: 甲|主播: '],
  [{ isFamousAuthor: 1 }, {}, ''],
  [{ authorName: '丙' }, {}, ''],
])('the author line of %j with %j', (album, extra, expected) => {
  // `authorParts` puts `writers` first, and the filter drops it when undefined.
  const parts = Object.values(authorParts(album, extra)).filter(Boolean);
  const texts = parts.map(
    ({ prefix = '', links }) =>
      prefix + links.map(({ text, scheme }) => (scheme ? `${text}>${scheme}` : text)).join(),
  );
  expect(texts.join('|')).toBe(expected);
});
