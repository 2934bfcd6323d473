// Metro's configuration for all platforms.

import { mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { getDefaultConfig, mergeConfig } from '@react-native/metro-config';
import { cacheFolder, root } from '../root.mjs';
import { moduleStores } from './cache.mjs';
import { ignoredFiles } from './packages.mjs';
import { resolveRequest } from './resolver.mjs';

const require = createRequire(import.meta.url);

/** Returns the settings outside of Metro that affect the compiled code. They are part of the cache key. */
function compilerSettings() {
  const files = [
    'babel.config.js',
    'tools/bundler/exportNamespace.cjs',
    // npm's list of the installed packages, with the compilers' versions.
    'node_modules/.package-lock.json',
  ];
  return files.map((file) => readFileSync(path.join(root, file), 'utf8')).join('');
}

export function metroConfig({ phones = true, inMemory = false } = {}) {
  const fileMapCacheDirectory = path.join(cacheFolder, 'files');
  mkdirSync(fileMapCacheDirectory, { recursive: true });
  const defaults = getDefaultConfig(root);
  return mergeConfig(defaults, {
    projectRoot: root,
    watchFolders: [root],
    reporter: { update() {} },
    fileMapCacheDirectory,
    cacheStores: moduleStores({ inMemory }),
    cacheVersion: compilerSettings(),
    transformerPath: require.resolve('./transformer.cjs'),
    resolver: {
      platforms: ['ios', 'android', 'web'],
      blockList: ignoredFiles({ phones }),
      useWatchman: false,
      resolveRequest,
    },
    // Each worker has to warm up its compiler, so more of them take longer in all.
    maxWorkers: Math.ceil(availableParallelism() / 2),
    watcher: { additionalExts: ['cjs', 'mjs', 'css'] },
    serializer: {
      getPolyfills: ({ platform }) =>
        platform === 'web'
          ? []
          : [...defaults.serializer.getPolyfills({ platform }), require.resolve('./textDecoder.js')],
    },
  });
}
