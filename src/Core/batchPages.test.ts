/*
 * Checks which items the pages show when a list runs out, grows, or is shorter than a page.
 * Numbers serve as items, so that each expected page shows its positions in the list.
 */
import { appendItems, type BatchPages, firstPage, nextPage } from './batchPages';

const items = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

function pagesFrom(pages: BatchPages<number>, count: number): number[][] {
  const shown = [pages.shown];
  let now = pages;
  while (shown.length < count) {
    now = nextPage(now);
    shown.push(now.shown);
  }
  return shown;
}

test('continues at the start of the list, after the items that the last short page has used', () => {
  expect(pagesFrom(firstPage(items(0, 9), 4), 8)).toEqual([
    [0, 1, 2, 3],
    [4, 5, 6, 7],
    [8, 9, 0, 1],
    [2, 3, 4, 5],
    [6, 7, 8, 9],
    [0, 1, 2, 3],
    [4, 5, 6, 7],
    [8, 9, 0, 1],
  ]);
});

// The third page is 8, 9, 0, 1 and has borrowed two items, so the fourth starts at 3 * 4 - 2 = 10.
// After 25, borrowing resumes at 2, because 0 and 1 were already used.
test('appended items follow the last one that was shown from the end of the list', () => {
  const third = nextPage(nextPage(firstPage(items(0, 9), 4)));
  const more = appendItems(third, items(10, 25));
  expect(more.shown).toBe(third.shown);
  expect(pagesFrom(nextPage(more), 5)).toEqual([
    [10, 11, 12, 13],
    [14, 15, 16, 17],
    [18, 19, 20, 21],
    [22, 23, 24, 25],
    [2, 3, 4, 5],
  ]);
});

// Lists shorter than five items must appear whole on every page.
test('no page contains an item twice, whatever the length of the list', () => {
  for (let length = 0; length <= 13; length += 1) {
    for (const shown of pagesFrom(firstPage(items(1, length), 5), 12)) {
      expect(new Set(shown).size).toBe(Math.min(5, length));
      expect(shown).toHaveLength(Math.min(5, length));
    }
  }
});
