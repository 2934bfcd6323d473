export interface ListState {
  rows: number;
  /** The length of all rows. */
  length: number;
  /** How much of the list is in view. */
  visible: number;
  offset: number;
}

/**
 * Says when a list has come to its end: once for each number of rows, and again only after the viewer has gone back from
 * the end. So a page that failed can be asked for again, and a short list does not ask for ever. Rows that turn out
 * longer than estimated push the end away; that is not going back.
 *
 * A threshold up to 1 is a share of the visible length, a larger one is points.
 */
export function endWatch(): (list: ListState, threshold: number) => boolean {
  let reported = { rows: 0, offset: 0 };
  return ({ rows, length, visible, offset }, threshold) => {
    if (rows === 0 || visible === 0) {
      return false;
    }
    const near = threshold <= 1 ? threshold * visible : threshold;
    if (length - visible - offset > near) {
      if (offset < reported.offset) {
        reported = { rows: 0, offset: 0 };
      }
      return false;
    }
    if (reported.rows === rows) {
      return false;
    }
    reported = { rows, offset };
    return true;
  };
}
