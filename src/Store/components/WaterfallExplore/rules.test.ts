/*
 * Checks the rules that turn the pages of the feed into two columns of cards, from filtering and
 * merging to distribution, and the small rules for names, colours and moving rows. The rules are
 * called directly with small literal pages, and just one test fetches pages through `api`. Items
 * mostly have one-letter ids, so that a list and its order can be compared as a short string.
 */
import api from './api';
import { marqueeRows, rankColours, shortenedName } from './components/cardRules';
import { distributeItems, spacerHeights } from './distributeItems';
import { insertExploreRelatedItem, mergeExploreListData, parseExploreListData } from './feedData';
import { type ExploreFeedPage, type ExploreItem, WaterfallExploreUIType } from './interface';

/**
 * Makes one item per character. The items are frozen, so a rule that wrote to its input would
 * throw here.
 */
const items = (ids: string) => [...ids].map((itemId): ExploreItem => Object.freeze({ itemId, UIType: 1 }));
const page = (ids: string, more?: ExploreFeedPage) => ({ itemList: items(ids), ...more });
const idsOf = (list: readonly ExploreItem[] = []) => list.map(({ itemId }) => itemId).join('');

// A `timeUntil` of 0 does not count as expired, but a time one millisecond ago does. Type 8 also
// depends on `freeMember`: 6 is kept, while 7 or a missing record is not.
test.each([
  [{ UIType: 1, timeUntil: 0 }, true],
  [{ UIType: 14, timeUntil: Date.now() + 600_000 }, true],
  [{ UIType: 1, timeUntil: Date.now() - 1 }, false],
  [{ UIType: 8, freeMember: { freeMemberType: 6 } }, true],
  [{ UIType: 8, freeMember: { freeMemberType: 7 } }, false],
  [{ UIType: 8 }, false],
  [{ UIType: 5 }, false],
  [{ UIType: 6 }, false],
  [{ UIType: 99 }, false],
])('an item with %j is shown: %s', (item, isKept) => {
  expect(parseExploreListData({ itemList: [item] })[1].includes(item)).toBe(isKept);
});

test('the first two pages of the phone in the browser have every kind of card that the feed shows', async () => {
  const shown = (itemList: ExploreItem[] = []) =>
    new Set(parseExploreListData({ itemList })[1].map(({ UIType = 0 }) => WaterfallExploreUIType[UIType]));
  // The values of a numeric enum also contain its names, which the filter removes.
  const kinds = Object.values(WaterfallExploreUIType).filter((kind) => typeof kind === 'number');
  const first = await api.fetchExploreList();
  const second = await api.loadMoreExploreList(first?.sessionId, []);
  // The expected kinds pass through the same filter, so the pages need not contain kinds that the
  // feed drops. `freeMember` is there because type 8 is dropped without it.
  expect(shown([...(first?.itemList ?? []), ...(second?.itemList ?? [])])).toEqual(
    shown(kinds.map((UIType) => ({ UIType, freeMember: { freeMemberType: 5 } }))),
  );
});

test('a merge keeps the session and the first item with each id, and returns the same page if nothing is new', () => {
  const current = page('ab', { sessionId: 'one', users: [{ vid: 1, name: 'held' }] });
  const merged = mergeExploreListData(
    current,
    page('bc', { sessionId: 'two', users: [{ vid: 1 }, { vid: 2 }] }),
  );
  expect(merged).toMatchObject({ sessionId: 'one', users: [{ name: 'held' }, { vid: 2 }] });
  expect(idsOf(merged?.itemList)).toBe('abc');
  // Both pages have "b". The object from the current page must survive, not an equal one from the
  // new page.
  expect(merged?.itemList?.[1]).toBe(current.itemList[1]);
  expect(mergeExploreListData(current, page('a'))).toBe(current);
});

// Just the first related item goes in, one place after the tapped item's successor: "b" is
// followed by "c", then "x". After the last item it is appended. An unknown tapped id, a related
// id that is already listed or an empty answer changes nothing.
test.each([
  ['b', 'xy', 'abcxde'],
  ['e', 'x', 'abcdex'],
  ['b', 'd', 'abcde'],
  ['z', 'x', 'abcde'],
  ['b', '', 'abcde'],
])('after a tap on %s, inserting the related items "%s" gives %s', (tapped, related, expected) => {
  const current = page('abcde');
  const result = insertExploreRelatedItem(tapped, current, page(related));
  expect(idsOf(result?.itemList)).toBe(expected);
  expect(result === current).toBe(expected === 'abcde');
  expect(idsOf(result?.itemList?.filter(({ isRelated }) => isRelated))).toBe(result === current ? '' : 'x');
});

test('the related card is directly below the tapped one, even if the next item is not shown', () => {
  const current = { itemList: [...items('ab'), { itemId: 'dropped', UIType: 5 }, ...items('cd')] };
  const [, shown] = parseExploreListData(insertExploreRelatedItem('b', current, page('x')));
  // The place is counted in shown items. "x" comes after "c", not directly after the dropped item.
  expect(idsOf(shown)).toBe('abcxd');
});

// Items alternate between left and right. The last one is left out if its column is already 220
// points taller than the other: with 219 "e" still goes left, with 220 it does not.
test.each([
  ['abcde', 219, 0, 'ace', 'bd'],
  ['abcde', 220, 0, 'ac', 'bd'],
  ['abcd', 900, 0, 'ac', 'bd'],
  ['abcd', 0, 220, 'ac', 'b'],
])('%s is distributed to columns of %d and %d points', (ids, left, right, ...expected) => {
  expect(Object.values(distributeItems(items(ids), { 1: left, 2: right })).map(idsOf)).toEqual(expected);
});

test('an item without an id or with a repeated one is skipped but counts for the order, and the lower column gets the spacer', () => {
  // The positions are: 0 no id, 1 "a", 2 "b", 3 "a" again, 4 "c". Even positions go left, so "b"
  // and "c" share a column.
  expect(Object.values(distributeItems([{}, ...items('abac')], { 1: 0, 2: 0 })).map(idsOf)).toEqual([
    'bc',
    'a',
  ]);
  expect(spacerHeights({ 1: 900, 2: 700 })).toEqual({ 1: 0, 2: 200 });
  expect(spacerHeights({ 1: 900, 2: 1000 })).toEqual({ 1: 100, 2: 0 });
});

// One cut is made at most. "|" goes before "丨" and before brackets, a name with brackets at both
// ends stays whole, and a cut that would leave nothing is not made. An empty name gives way to the
// second argument, which is cut by the same rules.
test.each([
  ['A（B）', 'A'],
  ['【B】A', 'A'],
  ['A 丨 B', 'A'],
  ['A丨B|C', 'A丨B'],
  ['A）（', 'A）（'],
  ['【B】A（C）', '【B】A（C）'],
  ['【B】A|D（C）', '【B】A'],
  ['|A', '|A'],
  ['', 'T（U）'],
])('the name "%s" is shortened to "%s"', (name, expected) => {
  expect(shortenedName(name, 'T（U）|V')).toBe(expected);
});

test('a chart takes the colours of the first row that fits its type or its title', () => {
  expect(rankColours('update', '热听榜')).toEqual(rankColours(undefined, undefined));
  expect(rankColours('new', '飙升榜')[0]).toBe('#FB493D');
});

test('the weekly rows take turns with the albums, and repeat them three times', () => {
  expect(marqueeRows([1, 2, 3, 4, 5])).toEqual({
    upper: { albums: [2, 4, 2, 4, 2, 4], duration: 216_000 },
    lower: { albums: [1, 3, 5, 1, 3, 5, 1, 3, 5], duration: 306_000 },
  });
  // A single album goes to the lower row. The upper row is then empty but still gets a duration.
  expect(marqueeRows([1])).toMatchObject({ upper: { duration: 1_000_000 }, lower: { duration: 90_000 } });
});
