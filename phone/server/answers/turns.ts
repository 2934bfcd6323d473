import type { Ask } from '../ask';

// Some lists are handed out in turns: the app asks for more and does not say what it has.

const key = ({ viewer }: Ask, name: string) => `${viewer}/${name}`;

/** Remembers how much the first answer gave. */
export const startTurns = (ask: Ask, name: string, count: number) =>
  ask.state.given.set(key(ask, name), count);

/** Where the next `count` entries start; `first` counts as given when the first answer is older than this page. */
export function takeTurn(ask: Ask, name: string, first: number, count: number): number {
  const start = ask.state.given.get(key(ask, name)) ?? first;
  startTurns(ask, name, start + count);
  return start;
}

/** The next entries of a list that ends. */
export function nextTurn<T>(ask: Ask, name: string, list: T[], first: number, count: number) {
  const start = takeTurn(ask, name, first, count);
  return { entries: list.slice(start, start + count), hasMore: start + count < list.length };
}
