// State that survives a reload and is cleared by a reset. Declare it once, at the top of its module:
//
// const blocked = savedState('blocked', (): Record<number, number[]> => ({}));
// blocked(state)[viewer] = vids;
//
// The value is a JSON object or array. Change it in place; it is saved automatically. Read it again in each
// call, because a load or a reset replaces it.

import type { State } from './state';

const names = new Set<string>();

export function savedState<T extends object>(
  name: string,
  initial: (state: State) => T,
): (state: State) => T {
  if (names.has(name)) {
    throw new Error(`Two pieces of saved state are named "${name}".`);
  }
  names.add(name);
  return (state) => {
    const { declared } = state.changes;
    declared[name] ??= initial(state);
    return declared[name] as T;
  };
}
