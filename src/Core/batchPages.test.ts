import { appendItems, type BatchPages, firstPage, nextPage } from './batchPages';

const items = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

function turns(pages: BatchPages<number>, count: number): number[][] {
  const shown = [pages.shown];
  let now = pages;
  while (shown.length < count) {
    now = nextPage(now);
    shown.push(now.shown);
  }
  return shown;
}

test('runs round and round, each page filled up from where the last one stopped', () => {
  expect(turns(firstPage(items(0, 9), 4), 8)).toEqual([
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

test('items appended later follow the last one of the list', () => {
  const third = nextPage(nextPage(firstPage(items(0, 9), 4)));
  const more = appendItems(third, items(10, 25));
  expect(more.shown).toBe(third.shown);
  expect(turns(nextPage(more), 5)).toEqual([
    [10, 11, 12, 13],
    [14, 15, 16, 17],
    [18, 19, 20, 21],
    [22, 23, 24, 25],
    [2, 3, 4, 5],
  ]);
});

test('no page holds an item twice, however long the list', () => {
  for (let length = 0; length <= 13; length += 1) {
    for (const shown of turns(firstPage(items(1, length), 5), 12)) {
      expect(new Set(shown).size).toBe(Math.min(5, length));
      expect(shown).toHaveLength(Math.min(5, length));
    }
  }
});
