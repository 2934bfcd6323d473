// `npm run build`: writes dist/ios, dist/android and dist/web. Arguments limit it to some of these platforms.

import path from 'node:path';
import { parseArgs } from 'node:util';
import { buildAll } from './bundler/build.mjs';
import { root } from './root.mjs';

/** The phones come first, so that their bytecode is compiled while the browser's bundles are being built. */
const PLATFORMS = ['ios', 'android', 'web'];

const { values, positionals } = parseArgs({
  allowPositionals: true,
  // Folder for the bundles that only tests need. By default they are not built.
  options: { tests: { type: 'string' } },
});

const unknown = positionals.find((name) => !PLATFORMS.includes(name));
if (unknown) {
  console.error(`There is no platform "${unknown}", only ${PLATFORMS.join(', ')}.`);
  process.exit(1);
}

const wanted = positionals.length > 0 ? positionals : PLATFORMS;
await buildAll({
  folders: Object.fromEntries(wanted.map((platform) => [platform, path.join(root, 'dist', platform)])),
  testsFolder: values.tests && path.resolve(values.tests),
  log: console.log,
});
