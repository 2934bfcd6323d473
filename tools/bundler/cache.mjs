// Metro's cache of transformed modules.

import path from 'node:path';
import { FileStore } from 'metro-cache';
import { cacheFolder } from '../root.mjs';

/** Shares transformed modules between the module graphs of a dev server. */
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
 * The module of a picture lists its larger versions (`@2x`, `@3x`). They can change without a change of the
 * picture itself, so these modules are never cached.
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
