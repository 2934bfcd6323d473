import type { Ask } from '../ask';

// Some lists are handed out in turns: the app asks for more and does not say what it has.

const key = ({ viewer }: Ask, name: string) => `${viewer}/${name}`;

/** Remembers how much the first answer gave. */
export const startTurns = (ask: Ask, name: string, count: number) =>
  ask.state.given.set(key(ask, name), count);

/** What comes next; `first` counts as given when the first answer is older than this page. */
export function nextTurn<T>(ask: Ask, name: string, list: T[], first: number, count: number) {
  const start = ask.state.given.get(key(ask, name)) ?? first;
  startTurns(ask, name, start + count);
  return { entries: list.slice(start, start + count), hasMore: start + count < list.length };
}
