// Cuts the one module graph of a platform into bundles. Knows nothing of the bundler: a graph is a function that
// gives the modules a module uses.

/** All modules reached from `entry`, in the order they are met; `stop` modules and what lies behind them are left out. */
export function reach(entry, uses, stop = new Set()) {
  const found = new Set();
  const waiting = [entry];
  while (waiting.length > 0) {
    const module = waiting.pop();
    if (found.has(module) || stop.has(module)) {
      continue;
    }
    found.add(module);
    waiting.push(...[...uses(module)].reverse());
  }
  return found;
}

/** The shortest way from `entry` to a module that `wanted` says yes to, both ends included; null when there is none. */
export function wayTo(entry, wanted, uses) {
  const before = new Map([[entry, null]]);
  for (const module of before.keys()) {
    if (wanted(module)) {
      const way = [];
      for (let step = module; step !== null; step = before.get(step)) {
        way.unshift(step);
      }
      return way;
    }
    for (const next of uses(module)) {
      if (!before.has(next)) {
        before.set(next, module);
      }
    }
  }
  return null;
}

const RANGE = 10_000;

/**
 * Numbers a bundle's own modules from a range of its own, so that several bundles can be loaded into one table of
 * modules. A module that has a number in `known` keeps it; `known` learns the new ones.
 */
export function numberModules(range, own, known = new Map()) {
  for (const module of [...own].sort()) {
    if (!known.has(module)) {
      known.set(module, range * RANGE + known.size);
    }
  }
  if (known.size > RANGE) {
    throw new Error(`A bundle holds ${known.size} modules; ${RANGE} is the most.`);
  }
  return known;
}
