// Splits the module graph of a platform into bundles. Independent of Metro: a graph is a function that
// returns the dependencies of a module.

/**
 * Returns all modules reachable from `entry`, in the order of discovery. `stop` modules, and those reachable
 * only through them, are left out.
 */
export function reachableModules(entry, uses, stop = new Set()) {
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

/** Returns the shortest path from `entry` to a module for which `wanted` is true, or null. */
export function shortestPath(entry, wanted, uses) {
  const before = new Map([[entry, null]]);
  for (const module of before.keys()) {
    if (wanted(module)) {
      const chain = [];
      for (let step = module; step !== null; step = before.get(step)) {
        chain.unshift(step);
      }
      return chain;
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
 * Assigns numbers from `range` to a bundle's own modules, so that several bundles can share one module table.
 * Modules in `known` keep their number, and new ones are added to it.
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
