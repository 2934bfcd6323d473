import type { RequestContext } from '../requestContext';

// Positions in lists whose requests contain no cursor: the server remembers how much each viewer has got.

const key = ({ viewer }: RequestContext, name: string) => `${viewer}/${name}`;

/** Sets the position after a first page of `count` entries. */
export const resetCursor = (context: RequestContext, name: string, count: number) =>
  context.state.listPositions.set(key(context, name), count);

/**
 * Returns the start of the next `count` entries and moves the position. `first` is the position if the server
 * does not remember a first page.
 */
export function advanceCursor(context: RequestContext, name: string, first: number, count: number): number {
  const start = context.state.listPositions.get(key(context, name)) ?? first;
  resetCursor(context, name, start + count);
  return start;
}

/** Returns the next page of a list, and whether there is more. */
export function nextEntries<T>(
  context: RequestContext,
  name: string,
  list: T[],
  first: number,
  count: number,
) {
  const start = advanceCursor(context, name, first, count);
  return { entries: list.slice(start, start + count), hasMore: start + count < list.length };
}
