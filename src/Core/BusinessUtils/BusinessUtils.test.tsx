/*
 * Checks the texts that `BusinessUtils` builds from counts, times and album records, and its
 * helpers for colours, sizes, lists and reports. The clock stands still at `now`, on which the
 * relative times and the ages of albums are based. Helpers that return a string or data are
 * compared directly, while those that return elements are rendered first and then searched by
 * text.
 */
import { Platform, Text } from 'react-native';
import { AlbumType } from 'src/Core/Interface/iEntity';
import { render, reports, screen } from 'tests/screenTest';
import BusinessUtils from '.';
import { countRuns } from './counts';
import { numberRuns } from './textRuns';

/**
 * A thin space, which `formatCountNumber3` puts after the number even when no unit follows.
 */
const thin = '\u2009';
/**
 * Months count from 0, so this is noon on 10 May, in local time.
 */
const now = new Date(2024, 4, 10, 12, 0, 0);
const DAY = 86400000;

beforeEach(() => {
  jest.useFakeTimers({ now });
});
afterEach(() => {
  // Also puts back `Platform.OS` after the test that replaces it.
  jest.restoreAllMocks();
});

test.each([
  [523, '523 '],
  [9999, '9999 '],
  [10000, '1 万'],
  [11500, '1.2 万'],
  [15000, '1.5 万'],
  [99999, '10 万'],
  [123456, '12.3 万'],
])('%d is shown as "%s"', (count, text) => {
  // Below 10000 the text ends in a space. From there on the count is divided by 10000 and rounded
  // to one decimal, and a zero decimal is dropped: 99999 gives 10, not 10.0.
  expect(BusinessUtils.formatCountNumber(count, undefined, false)).toBe(text);
});

test.each([
  [10000, `10000${thin}`],
  [12345, `1.2${thin}万`],
  [19999, `2${thin}万`],
])('%d, rounded down to one decimal, is shown as "%s"', (count, text) => {
  // Unlike in `formatCountNumber`, exactly 10000 is still written out in full.
  expect(BusinessUtils.formatCountNumber3(count)).toBe(text);
});

test.each([
  [999, '999'],
  [1000, '999+'],
  [1200, '999+'],
  [0, ''],
])('%d in a badge is "%s"', (count, text) => {
  // A count that reaches 1000 shows the largest number below it and a plus sign. Zero gives an
  // empty text.
  expect(BusinessUtils.numberToDisplayString(count, 0, 1000)).toBe(text);
});

// The cast lets an object through the type check, to stand for a malformed count.
test.each([undefined, null, {} as number])('a count of %j is shown as 0', async (count) => {
  expect(BusinessUtils.formatCountNumber(count, undefined, false)).toBe('0 ');
  expect(BusinessUtils.formatCountNumber3(count)).toBe(`0${thin}`);
  expect(BusinessUtils.numberToDisplayString(count, 0, 1000)).toBe('');
  await render(BusinessUtils.formatCountNumber2({ count }));
  expect(screen.getByText('0')).toBeTruthy();
});

const at = (...date: [number, number, number, number, number]) => new Date(...date).getTime();

test.each([
  ['in 30 seconds', now.getTime() + 30000, false, false, '刚刚'],
  ['5 minutes ago', at(2024, 4, 10, 11, 55), false, false, '5 分钟前'],
  ['59 minutes ago', at(2024, 4, 10, 11, 1), false, false, '59 分钟前'],
  ['2.5 hours ago', at(2024, 4, 10, 9, 30), false, false, '2 小时前'],
  ['exactly 3 hours ago', at(2024, 4, 10, 9, 0), false, false, '今天 09:00'],
  ['10 minutes ago, absolute', at(2024, 4, 10, 11, 50), true, false, '今天 11:50'],
  ['a minute before midnight', at(2024, 4, 9, 23, 59), true, false, '昨天 23:59'],
  ['yesterday, date only', at(2024, 4, 9, 8, 5), true, true, '昨天 08:05'],
  ['the day before yesterday', at(2024, 4, 8, 23, 59), false, false, '5/8 23:59'],
  ['this year, date only', at(2024, 4, 7, 21, 30), false, true, '5/7'],
  ['last year', at(2023, 4, 7, 21, 30), false, false, '2023/5/7 21:30'],
])('%s', (_when, time, absoluteOnly, dateOnly, text) => {
  // Below three hours the text is relative and whole hours are rounded down, so 2.5 hours give 2.
  // From exactly three hours, or with `absoluteOnly`, the calendar day decides: 23:59 on the 9th
  // is yesterday, though only about 12 hours ago. `dateOnly` drops the time from 5/7, but not from
  // yesterday.
  expect(BusinessUtils.formatTimeRelative(time, absoluteOnly, dateOnly)).toBe(text);
});

test.each([
  [9000, '00:09', '00:09', '1 分钟'],
  [65000, '01:05', '01:05', '1 分钟'],
  [3600000, '1:00:00', '01:00:00', '1 小时 '],
  [3723000, '1:02:03', '01:02:03', '1 小时 2 分钟'],
  [5400000, '1:30:00', '01:30:00', '1 小时 30 分钟'],
])('%d ms lasts %s, %s, %s', (ms, short, padded, words) => {
  expect(BusinessUtils.formatDuration(ms)).toBe(short);
  expect(BusinessUtils.msToTimeString(ms)).toBe(padded);
  // 9 seconds already count as one minute. A full hour has no minutes part, but keeps the space
  // after its unit.
  expect(BusinessUtils.msToHourMinuteStringBase(ms)).toBe(words);
});

test('the style applies to the digits of a Chinese text, and to the whole of any other text', () => {
  const style = { fontFamily: 'DIN-Medium' };
  // A slash between digits belongs to the styled run, while a colon splits it.
  expect(numberRuns('更新于 5/7 21:30', style)).toEqual([
    { text: '更新于 ' },
    { text: '5/7', style },
    { text: ' ' },
    { text: '21', style },
    { text: ':' },
    { text: '30', style },
  ]);
  expect(numberRuns('08:05', style)).toEqual([{ text: '08:05', style }]);
  expect(numberRuns('刚刚', style)).toEqual([{ text: '刚刚' }]);
  expect(countRuns(800, style)).toEqual([{ text: '800 ', style }]);
});

/**
 * `srcMtime` is in seconds, but the clock is in milliseconds.
 */
const seconds = (daysAgo: number) => (now.getTime() - daysAgo * DAY) / 1000;

test.each([
  [{ finish: 1, srcMtime: seconds(0) }, '已完结'],
  [{ finish: 3, srcMtime: seconds(2) }, '周更 · 更新于 5/8 12:00'],
  [{ finish: 0, srcMtime: seconds(91) }, '连载中'],
  [{ finish: 7, srcMtime: seconds(10) }, '更新于 4/30 12:00'],
  [{ finish: 7, srcMtime: seconds(100) }, ''],
  [{}, ''],
  [undefined, ''],
])('update status of album %j: "%s"', (album, text) => {
  // The status and the update time are independent parts. After 2 or 10 days the time is shown;
  // after 91 or 100 days it is omitted, which leaves the status alone or an empty text. A finished
  // album shows no time even if it was updated just now.
  expect(BusinessUtils.albumUpdateString(album)).toBe(text);
});

/**
 * The stray spaces must be trimmed from the names. `bookAuthor` is the fallback, which the list of
 * names overrides.
 */
const book = { bookAuthorSeg: [{ name: ' 曹雪芹' }, { name: '高鹗 ' }], bookAuthor: '佚名' };
/**
 * Only the first narrator is marked as famous, and the second must not appear in the text.
 */
const narrated = { sourceAuthors: [{ name: '林溪', isFamousAuthor: 1 }, { name: '阿木' }] };
const machine = { type: AlbumType.TTS };
const both = { showAlbumAuthorAndBookAuthor: true };

test.each([
  [undefined, {}, ''],
  [{ ...book, ...machine }, {}, '原著: 曹雪芹 高鹗 · AI朗读'],
  [{ bookAuthor: '佚名' }, { albumInfoExtra: { bookAuthorSeg: [{ name: '高鹗' }] } }, '原著: 高鹗'],
  [{ ...book, ...machine }, { onlyAlbumAuthor: true }, ''],
  [{ ...book, ...narrated }, {}, '原著: 曹雪芹 高鹗'],
  [{ ...book, ...narrated }, both, '原著: 曹雪芹 高鹗｜主播: 林溪'],
  [{ ...book, ...narrated }, { ...both, onlyBookAuthor: true }, '原著: 曹雪芹 高鹗'],
  [{ ...book, ...narrated }, { onlyAlbumAuthor: true }, '主播: 林溪'],
  [narrated, { onlyBookAuthor: true }, ''],
  [{ authorName: '阿木', isFamousAuthor: 1, sourceAuthors: [{ name: '林溪' }] }, {}, '主播: 阿木'],
  [machine, {}, 'AI朗读'],
  [{ bookAuthorSeg: [{ name: 1984 as never }] }, {}, '原著: 1984'],
])('authors of %j with %j: "%s"', (album, options, text) => {
  // The book's authors come before the narrator, who is added only with
  // `showAlbumAuthorAndBookAuthor`; `onlyBookAuthor` overrides that option. The note on machine
  // reading needs no option, but `onlyAlbumAuthor` leaves it out when the album has book authors.
  // A name that arrives as a number is shown as text.
  expect(BusinessUtils.albumAuthorString(album, options)).toBe(text);
});

test('tag, time and counts of an album are joined in one line', async () => {
  const line = {
    albumInfo: { themeTag: '悬疑' },
    timeString: '3天前',
    listenCount: 12000,
    subscribeCount: 800,
  };
  await render(<Text>{BusinessUtils.albumOtherInfoText(line)}</Text>);
  // 12000 is shortened to 1.2 万, while 800 stays as it is.
  expect(screen.getByText('悬疑 · 3天前 · 1.2 万次收听 · 800 订阅')).toBeTruthy();
  // The digits form a text of their own, so that they can have their own font.
  expect(screen.getByText('1.2')).toHaveStyle({ fontFamily: 'DIN-Regular' });
});

test.each([
  [{ count: 12, onlyAddUnit: true, unitText: '秒' }, ['12', '秒']],
  [{ count: 9999 }, ['9999']],
  [{ count: 11500 }, ['1.2', '万']],
  [{ count: 90, triggerFormatCount: 60, unitText: '分' }, ['1.5', '分']],
])('count and unit of %j stand side by side', async (props, texts) => {
  // `onlyAddUnit` appends the unit without dividing. `triggerFormatCount` is both the threshold
  // and the divisor: 90 / 60 = 1.5.
  await render(BusinessUtils.formatCountNumber2(props));
  // The pattern needs at least one character, so an empty text would not be listed.
  expect(screen.getAllByText(/./).map((text) => text.props.children.toString())).toEqual(texts);
});

test.each([
  ['#f80', 0.5, 'rgba(255,136,0,0.5)'],
  ['#FF8800', undefined, 'rgba(255,136,0,1)'],
  ['#ff88', 0.5, '#ff88'],
  ['red', 0.5, 'red'],
])('%s with alpha %d is %s', (text, alpha, color) => {
  // Three digits are doubled, so `#f80` equals `#ff8800`. Any other form, such as four digits or a
  // colour name, comes back unchanged and its alpha is ignored.
  expect(BusinessUtils.hexToRGBA(text, alpha)).toBe(color);
});

test.each([
  [375, 65],
  [390, 70],
  [414, 72],
])('in a row %d wide an item takes %d', (containerWidth, width) => {
  const items = { itemDefaultWidth: 62, itemDefaultMarginHorizontal: 4, containerPaddingHorizontal: 20 };
  expect(BusinessUtils.calcHorizontalDisplayItemWidth({ ...items, containerWidth })).toBe(width);
});

test('chunks', () => {
  expect(BusinessUtils.averageAssignFixLength(3, [1, 2, 3, 4, 5, 6, 7])).toEqual([[1, 2, 3], [4, 5, 6], [7]]);
  expect(BusinessUtils.averageAssignFixLength(3, [1, 2])).toEqual([[1, 2]]);
  // A chunk size of 0 gives no chunks at all, so the items are dropped.
  expect(BusinessUtils.averageAssignFixLength(0, [1, 2])).toEqual([]);
});

test.each([
  ['ios', 28, 34],
  ['android', 34, 34],
] as const)('on %s the lower inset of a notched screen is %d', (os, withNotch, without) => {
  jest.replaceProperty(Platform, 'OS', os);
  // On iOS the inset of 34 shrinks by 6 points, unless the third argument is false.
  expect(BusinessUtils.calcInsetBottomWithNotchedScreen(34, true)).toBe(withNotch);
  expect(BusinessUtils.calcInsetBottomWithNotchedScreen(34, true, false)).toBe(without);
});

test('a topic lists its albums in its own order; a track brings its album', () => {
  const albums = [{ albumInfo: { albumId: 'a1' } }, { albumInfo: { albumId: 'a2' } }];
  const track = { trackId: 't1', albumId: 'a1' };
  const contents = [
    { id: 'a2', type: 1 },
    { id: 'gone', type: 1 },
    { id: 't1', type: 2 },
    { id: 'a2', type: 2 },
  ];
  // The unknown id is skipped. The last entry has the type of a track, but no track has its id, so
  // it falls back to the album with that id.
  const found = BusinessUtils.findTopicAlbumsWithContents(contents, albums, [{ trackInfo: track }]);
  expect(found).toEqual([albums[1], { ...albums[0], trackInfo: track }, albums[1]]);
  // An album without a track is passed on as the same object, not as a copy.
  expect(found[0]).toBe(albums[1]);
});

test('reports an item of a list, and a section as one without an item', () => {
  const identity = { vid: 1001, appVersion: '5.2.0' };
  BusinessUtils.writeItemOssLog(identity, 1, 'a1', 5, 'row', 'id', 2, 'hint');
  BusinessUtils.writeSectionOssLog(identity, 5, 'row', 'id', 5, 2);
  // Reports arrive in the order of the calls, with the numeric codes turned into names.
  const [item, section] = reports();
  const shared = { row: 'row', rowid: 'id', itemtype: 'album', scene: 'recom_sceneexplore', utm: '' };
  expect(item).toMatchObject({ ...shared, action: 'comm_action_click', itemid: 'a1', hints: 'hint' });
  expect(section).toMatchObject({ ...shared, action: 'comm_action_rowexposure', itemid: '', hints: '' });
});
