/** Keeps transformed modules in memory, so that the graphs of a dev server share them. */
export function memoryStore() {
  const kept = new Map();
  return {
    name: 'memory',
    get: (key) => kept.get(key.toString('hex')) ?? null,
    set: (key, value) => void kept.set(key.toString('hex'), value),
    clear: () => kept.clear(),
  };
}
