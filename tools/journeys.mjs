// `npm run journeys -- entities`: builds the phone in the browser to a temporary folder, and runs the
// journeys whose file name contains one of the texts. Jest's own options can follow them.

import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { buildAll } from './bundler/build.mjs';
import { root } from './root.mjs';

const words = process.argv.slice(2);
const firstOption = words.findIndex((word) => word.startsWith('-'));
const options = firstOption < 0 ? [] : words.splice(firstOption);
// Jest compares the whole path, and some folders are named like journeys.
const files = words.map((word) => `/[^/]*${word}[^/]*$`);

const site = mkdtempSync(path.join(tmpdir(), 'phone-'));
try {
  const folders = [path.join(site, 'web'), path.join(site, 'tests')];
  await buildAll({ folders: { web: folders[0] }, testsFolder: folders[1], log: console.log });
  const jest = ['node_modules/jest/bin/jest.js', '--config', 'tests/jest.config.cjs'];
  const { status } = spawnSync(process.execPath, [...jest, ...files, ...options], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ORVIA_SITE: folders.join(path.delimiter) },
  });
  process.exitCode = status ?? 1;
} finally {
  rmSync(site, { recursive: true, force: true });
}
