// Shows a long list one page at a time. At the end of the list, a page is filled up with items from its
// start. Items appended later still follow the last item, because each borrowed item moves the next pages
// back by one.

export interface BatchPages<Item> {
  list: Item[];
  page: number;
  countOfPage: number;
  /** Number of items that short pages have borrowed from the start of the list so far. */
  borrowed: number;
  shown: Item[];
}

/**
 * Calculates the items of the current page. Not called after appending, so that the visible page does not
 * change.
 */
function show<Item>(pages: BatchPages<Item>): BatchPages<Item> {
  const { list, page, countOfPage, borrowed } = pages;
  if (list.length === 0) {
    return { ...pages, shown: [] };
  }
  const first = Math.max(0, page * countOfPage - borrowed);
  const ownItems = list.slice(first, Math.max(0, (page + 1) * countOfPage - borrowed));
  const missing = countOfPage - ownItems.length;
  const notOnPage = list.length - ownItems.length;
  const start = borrowed % list.length;
  const further = list.slice(start, Math.min(start + missing, notOnPage));
  const again = list.slice(0, Math.min(missing, notOnPage) - further.length);
  return {
    ...pages,
    borrowed: borrowed + further.length + again.length,
    shown: [...ownItems, ...further, ...again],
  };
}

export function firstPage<Item>(list: Item[], countOfPage: number): BatchPages<Item> {
  return show({ list, page: 0, countOfPage, borrowed: 0, shown: [] });
}

export function nextPage<Item>(pages: BatchPages<Item>): BatchPages<Item> {
  return show({ ...pages, page: pages.page + 1 });
}

export function resizePages<Item>(pages: BatchPages<Item>, countOfPage: number): BatchPages<Item> {
  return countOfPage === pages.countOfPage ? pages : show({ ...pages, countOfPage });
}

export function appendItems<Item>(pages: BatchPages<Item>, items: Item[]): BatchPages<Item> {
  return items.length ? { ...pages, list: [...pages.list, ...items] } : pages;
}
