import type { RequestContext } from '../requestContext';

// Some lists are handed out in turns: the app asks for more and does not say what it has.

const key = ({ viewer }: RequestContext, name: string) => `${viewer}/${name}`;

/** Remembers how much the first answer gave. */
export const resetCursor = (context: RequestContext, name: string, count: number) =>
  context.state.given.set(key(context, name), count);

/** Where the next `count` entries start; `first` counts as given when the first answer is older than this page. */
export function advanceCursor(context: RequestContext, name: string, first: number, count: number): number {
  const start = context.state.given.get(key(context, name)) ?? first;
  resetCursor(context, name, start + count);
  return start;
}

/** The next entries of a list that ends. */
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
