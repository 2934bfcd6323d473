// `npm run build`: writes dist/ios, dist/android and dist/web.

import path from 'node:path';
import { buildAll } from './bundler/build.mjs';
import { root } from './root.mjs';

const folders = Object.fromEntries(
  ['web', 'ios', 'android'].map((platform) => [platform, path.join(root, 'dist', platform)]),
);

try {
  await buildAll({ folders, log: console.log });
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
