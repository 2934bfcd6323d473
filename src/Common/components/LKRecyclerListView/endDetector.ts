import type { BaseDataProvider } from 'recyclerlistview';

interface ListState {
  rows: number;
  /** Changes when the number of rows changes or the rows are replaced. See `hasNewEnd`. */
  version: number;
  /** Total length of all rows in points. */
  length: number;
  /** Length of the viewport in points. */
  visible: number;
  offset: number;
}

/**
 * Returns a function that detects when a list reaches its end. It returns true once for each version of the
 * rows. It does so again only after the viewer has scrolled back, or has dragged the list at its end, so that
 * a failed page can be requested again.
 *
 * `threshold` is the distance from the end, as a share of the visible length.
 */
export function createEndDetector(): (list: ListState, threshold: number, wasDragged?: boolean) => boolean {
  let reported: { version: number; offset: number } | null = null;
  return ({ rows, version, length, visible, offset }, threshold, wasDragged = false) => {
    if (rows === 0 || visible === 0) {
      return false;
    }
    if (length - visible - offset > threshold * visible) {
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
 * Returns whether `next` has another number of rows, or mostly different rows. A few changed rows do not
 * count: a last row that changes from "loading" to "failed" would request the next page in an endless loop.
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
