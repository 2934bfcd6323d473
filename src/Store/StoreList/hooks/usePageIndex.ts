import { useState } from 'react';

/** The index of the page on show, and the function that turns on, round to the first. An index past the end goes to 0. */
export function usePageIndex(pageCount: number): [pageIndex: number, turn: () => void] {
  const [pageIndex, setPageIndex] = useState(0);
  const isPastEnd = pageIndex > 0 && pageIndex >= pageCount;
  if (isPastEnd) {
    setPageIndex(0);
  }
  return [isPastEnd ? 0 : pageIndex, () => setPageIndex((index) => (index + 1 < pageCount ? index + 1 : 0))];
}
