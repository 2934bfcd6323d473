import type { State } from './state';

/** In seconds. */
export const DAY = 86400;

/** Number of the day on which the world started. It is the synckey of lists that change daily. */
export const today = ({ start }: State): number => Math.floor(start / DAY);

/** Returns local midnight `daysAgo` days ago, in seconds. */
export function dayStart(state: State, daysAgo = 0): number {
  const now = new Date(state.now() * 1000);
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo).getTime() / 1000;
}

export const daysSinceMonday = (state: State) => (new Date(state.now() * 1000).getDay() + 6) % 7;

export const weekStart = (state: State) => dayStart(state, daysSinceMonday(state));
