import type { BaseDataProvider } from 'recyclerlistview';

interface ListState {
  rows: number;
  /** Changes when the list gets another number of rows or is replaced. */
  version: number;
  /** Total length of all rows in points. */
  length: number;
  /** Length of the viewport in points. */
  visible: number;
  offset: number;
}

/**
 * Says when a list has come to its end: once for each version of its rows, and again only after the viewer has gone back from
 * the end or has dragged the list there. So a page that failed can be asked for again, and a short list does not ask for
 * ever. Rows that turn out longer than estimated push the end away; that is not going back.
 *
 * A threshold up to 1 is a share of the visible length, a larger one is points.
 */
export function createEndDetector(): (list: ListState, threshold: number, wasDragged?: boolean) => boolean {
  let reported: { version: number; offset: number } | null = null;
  return ({ rows, version, length, visible, offset }, threshold, wasDragged = false) => {
    if (rows === 0 || visible === 0) {
      return false;
    }
    const near = threshold <= 1 ? threshold * visible : threshold;
    if (length - visible - offset > near) {
      if (reported && offset < reported.offset) {
        reported = null;
      }
      return false;
    }
    if (reported?.version === version && !wasDragged) {
      return false;
    }
    reported = { version, offset };
    return true;
  };
}

/**
 * Whether `next` has a new end: another number of rows, or mostly other rows. A few changed rows do not count, or a last
 * row that shows "loading" and then "failed" would ask for the next page for ever.
 */
export function hasNewEnd(previous: BaseDataProvider, next: BaseDataProvider): boolean {
  if (previous === next) {
    return false;
  }
  if (previous.getSize() !== next.getSize()) {
    return true;
  }
  const changed = next
    .getAllData()
    .filter((row, index) => next.rowHasChanged(previous.getDataForIndex(index), row));
  return changed.length > next.getSize() / 2;
}
