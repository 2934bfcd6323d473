import { useState } from 'react';

/** The current page index, and a function that moves to the next page or back to the first. */
export function usePageIndex(pageCount: number): [pageIndex: number, showNextPage: () => void] {
  const [pageIndex, setPageIndex] = useState(0);
  const isPastEnd = pageIndex > 0 && pageIndex >= pageCount;
  if (isPastEnd) {
    setPageIndex(0);
  }
  return [isPastEnd ? 0 : pageIndex, () => setPageIndex((index) => (index + 1 < pageCount ? index + 1 : 0))];
}
