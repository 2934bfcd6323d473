// Metro's settings, one set for all platforms.

import { mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { getDefaultConfig, mergeConfig } from '@react-native/metro-config';
import { cacheFolder, root } from '../root.mjs';
import { moduleStores } from './cache.mjs';
import { resolveRequest } from './resolver.mjs';

const require = createRequire(import.meta.url);

/** Packages that only tools use. Metro lists and watches every folder it is not told to leave alone. */
function toolPackages() {
  const { packages } = JSON.parse(readFileSync(path.join(root, 'package-lock.json'), 'utf8'));
  const needed = /^node_modules\/(@babel\/runtime|metro-runtime|react-refresh)$/;
  return Object.keys(packages).filter((name) => packages[name].dev && !needed.test(name));
}

function leftAlone() {
  const folders = ['.git', '.cache', 'dist', 'docs', ...toolPackages()].map((name) => path.join(root, name));
  const escaped = folders.map((folder) => folder.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return [
    new RegExp(`^(${escaped.join('|')})(/|$)`),
    /node_modules\/react-native\/(ReactAndroid|ReactCommon|React|sdks|scripts|gradle|third-party-podspecs)(\/|$)/,
    /node_modules\/(@babel\/(?!runtime)|@jest\/|jest-|@sentry\/cli|react-devtools-core|lodash\/|caniuse-lite|@types\/)/,
  ];
}

/** What shapes the code besides Metro's own settings; a change of it makes the kept modules worthless. */
function compilerSettings() {
  const files = ['babel.config.cjs', 'tools/bundler/exportNamespace.cjs'];
  return files.map((file) => readFileSync(path.join(root, file), 'utf8')).join('');
}

export function metroConfig({ inMemory = false } = {}) {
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
      blockList: leftAlone(),
      useWatchman: false,
      resolveRequest,
    },
    serializer: {
      getPolyfills: ({ platform }) =>
        platform === 'web' ? [] : defaults.serializer.getPolyfills({ platform }),
    },
  });
}
