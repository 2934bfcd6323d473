// Where transformed modules are kept.

import path from 'node:path';
import { FileStore } from 'metro-cache';
import { cacheFolder } from '../root.mjs';

/** Shares transformed modules between the graphs of a dev server. */
function memoryStore() {
  const kept = new Map();
  return {
    name: 'memory',
    get: (key) => kept.get(key.toString('hex')) ?? null,
    set: (key, value) => void kept.set(key.toString('hex'), value),
    clear: () => kept.clear(),
  };
}

/**
 * A picture's module lists its sharper twins (`@2x`, `@3x`), which come and go without a change of the picture itself.
 * So it is made anew each time.
 */
function withoutPictures(store) {
  return {
    name: store.name ?? store.constructor.name,
    get: (key) => store.get(key),
    set: (key, value) => (value.output?.[0]?.type === 'js/module/asset' ? undefined : store.set(key, value)),
    clear: () => store.clear(),
  };
}

export function moduleStores({ inMemory }) {
  const onDisk = new FileStore({ root: path.join(cacheFolder, 'modules') });
  return (inMemory ? [memoryStore(), onDisk] : [onDisk]).map(withoutPictures);
}
