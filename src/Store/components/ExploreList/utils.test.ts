/*
 * Checks the functions that filter, merge and extend a page of the feed, and the sizes derived
 * from the screen width. Pages are written as strings with one letter per item, so the order and
 * origin of the items can be read from a single string.
 */
import { albumSizeOf, pageSizeOf } from './albumCards';
import { novicePictureLayout } from './components/NoviceBenefitsCard';
import type { ExploreItem, ExploreListPage } from './interface';
import {
  getAlbumCountForWidth,
  insertExploreRelatedItem,
  itemsOf,
  mergeExploreListData,
  parseExploreListData,
} from './utils';

const page = (ids: string, more: ExploreItem = {}): ExploreListPage => ({
  itemList: [...ids].map((itemId) => ({ itemId, UIType: 1, ...more })),
});
/**
 * An upper-case letter marks an item inserted as related: 'aXYbc' has x and y after a.
 */
const idsOf = (list: ExploreListPage | null | undefined) =>
  itemsOf(list)
    .map(({ itemId, isRelated }) => (isRelated ? itemId?.toUpperCase() : itemId))
    .join('');

// `UIType` 7 and 0 fail because the enum has no such member. A `timeUntil` of 0 means no expiry,
// and an item is still shown in the very millisecond it expires.
test.each([
  [{ UIType: 6 }, 1],
  [{ UIType: 7 }, 0],
  [{ UIType: 0 }, 0],
  [{ hideInAlbumRec: 1 }, 0],
  [{ timeUntil: 0 }, 1],
  [{ timeUntil: 5000 }, 1],
  [{ timeUntil: 4999 }, 0],
])('an item with %j is shown %i times', (more, count) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(5000);
  expect(parseExploreListData(page('a', more as ExploreItem))[1]).toHaveLength(count);
  now.mockRestore();
});

test('a further page adds only new items and users, and keeps the current objects', () => {
  const previous = { ...page('ab'), users: [{ vid: 1, name: 'held' }] };
  const merged = mergeExploreListData(previous, { ...page('bc'), users: [{ vid: 1, name: 'new' }] });
  expect([idsOf(merged), merged?.users]).toEqual(['abc', previous.users]);
  expect(itemsOf(merged)[1]).toBe(itemsOf(previous)[1]);
  expect(mergeExploreListData(previous, null)).toBe(previous);
});

// In the second case c is already in the list and is skipped. The answer's second item still goes
// to its own position, 0 + 1 + 1 = 2, hence 'abYc'.
test.each([
  ['a', page('xyz'), 'aXYbc'],
  ['a', page('cy'), 'abYc'],
  ['a', page('x', { UIType: 6 }), 'abc'],
  ['gone', page('x'), 'abc'],
])('inserting after %s the related items %j gives %s', (cardId, answer, expected) => {
  expect(idsOf(insertExploreRelatedItem(cardId, page('abc'), answer))).toBe(expected);
});

// The widths lie on both sides of each limit, since a limit itself belongs to the smaller class.
test('numbers and sizes of albums depend on the width', () => {
  expect([414, 415, 760, 761].map(getAlbumCountForWidth)).toEqual([9, 18, 18, 24]);
  expect([520, 521, 760, 761, 980, 981].map((width) => pageSizeOf(width, true))).toEqual([3, 4, 4, 6, 6, 8]);
  expect([albumSizeOf(375, 4), albumSizeOf(1024, 8)]).toEqual([64.75, 98.5]);
  expect([375, 414, 1024].map((width) => novicePictureLayout(width).itemSize)).toEqual([91, 104, 103]);
});
