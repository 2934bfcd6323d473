// Which file an import means.

import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';

const require = createRequire(import.meta.url);
const FROM_ROOT = /^(src|phone|assets|tests)\//;
const KIT = path.join(root, 'phone/kit/index.ts');
const SWAPS = path.join(root, 'phone/kit/swaps.cjs');

/** Where the kit has no word of its own. */
const IN_BROWSER = {
  'react-native': 'react-native-web',
  'react-native/Libraries/Image/AssetRegistry': 'react-native-web/asset-registry',
};

function attempt(resolve) {
  try {
    return { found: resolve() };
  } catch (error) {
    return { error };
  }
}

/** On phones: names of ours from the root, everything else as usual. In the browser the kit may swap any module. */
export function resolveRequest(context, name, platform) {
  const fromRoot = FROM_ROOT.test(name) ? path.join(root, name) : name;
  if (platform !== 'web') {
    return context.resolveRequest(context, fromRoot, platform);
  }
  if (name === 'react-native' && existsSync(KIT)) {
    return { type: 'sourceFile', filePath: KIT };
  }
  const web = { ...context, preferNativePlatform: false };
  const wanted = IN_BROWSER[name] ?? fromRoot;
  const { found, error } = attempt(() => context.resolveRequest(web, wanted, platform));
  if (existsSync(SWAPS)) {
    const other = require(SWAPS).swap(web, name, found?.filePath ?? null, context.originModulePath);
    if (other && existsSync(other)) {
      return { type: 'sourceFile', filePath: other };
    }
  }
  if (error) {
    throw error;
  }
  return found;
}
