/*
 * Checks the pure functions that turn messages into rows, sort conversations, split highlights and
 * size pictures.
 */
import { splitHighlights } from './highlights';
import type { IChatMessage, IChatSession } from './model';
import { pictureSize } from './pictureSize';
import { buildMessageRows, newestFirst, rowKey } from './rows';

const sentAt = (createtime: number, uuid?: string): IChatMessage => ({
  _localId: `local${createtime}`,
  content: { createtime, content: uuid ? { uuid } : undefined },
});

test('a time stands before the first message and after a gap of five minutes, and no key repeats', () => {
  // 299 - 0 is below 300, so `b` gets no time row, while 599 - 299 reaches it. The last message is
  // older than the one before, which gives a negative gap and no time row.
  const rows = buildMessageRows([sentAt(0, 'a'), sentAt(299, 'b'), sentAt(599, 'a'), sentAt(100)]);
  expect(rows.map(rowKey)).toEqual(['0', 'a', 'b', '599', 'a_1', 'local100']);
});

test('conversations are sorted in a copy, those without messages last', () => {
  // Sorting the frozen array in place would throw.
  const sessions: readonly IChatSession[] = Object.freeze(
    [[], [sentAt(100)], [sentAt(1), sentAt(300)]].map((msgs) => ({ msgs, unreadCount: 0 })),
  );
  expect(newestFirst(sessions).map((session) => sessions.indexOf(session))).toEqual([2, 1, 0]);
});

test.each([
  ['甲<highlight>乙</highlight>丙<highlight>丁</highlight>', ['甲', '*乙', '丙', '*丁']],
  ['<highlight></highlight>', ['<highlight></highlight>']],
  ['<highlight>甲\n乙</highlight>', ['<highlight>甲\n乙</highlight>']],
])('%j is cut into %j', (text, segments) => {
  expect(splitHighlights(text).map((part) => `${part.isHighlight ? '*' : ''}${part.text}`)).toEqual(segments);
});

// From 303, the margins leave 279. That gives widths of 2 * 90 + 4 = 184 and 137. A height of 0
// makes the ratio infinite, so it counts as wide; missing sizes give NaN and a square.
test.each([
  [1920, 1080, 184, 103.5],
  [3000, 1000, 184, 103.5],
  [1200, 900, 184, 138],
  [500, 0, 184, 103.5],
  [1000, 1000, 137, 137],
  [undefined, undefined, 137, 137],
  [900, 1200, 137, 182.67],
  [500, 2000, 137, 243.56],
])('a picture of %s x %s is shown %d x %d', (width, height, shownWidth, shownHeight) => {
  expect(pictureSize({ width, height }, 303)).toEqual({
    width: shownWidth,
    height: expect.closeTo(shownHeight, 1),
  });
});
