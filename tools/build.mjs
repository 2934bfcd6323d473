// `npm run build`: writes dist/web, dist/ios and dist/android. With names of platforms, only those.

import path from 'node:path';
import { parseArgs } from 'node:util';
import { buildAll } from './bundler/build.mjs';
import { endPlainly } from './bundler/errors.mjs';
import { root } from './root.mjs';

const PLATFORMS = ['web', 'ios', 'android'];

const { values, positionals } = parseArgs({
  allowPositionals: true,
  // Where to put the tests' own bundles; without it there are none.
  options: { tests: { type: 'string' } },
});

const unknown = positionals.find((name) => !PLATFORMS.includes(name));
if (unknown) {
  console.error(`There is no platform "${unknown}", only ${PLATFORMS.join(', ')}.`);
  process.exit(1);
}

endPlainly();
const wanted = positionals.length > 0 ? positionals : PLATFORMS;
await buildAll({
  folders: Object.fromEntries(wanted.map((platform) => [platform, path.join(root, 'dist', platform)])),
  testsFolder: values.tests && path.resolve(values.tests),
  log: console.log,
});
