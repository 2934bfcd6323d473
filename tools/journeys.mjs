// `npm run journeys -- entities`: builds the phone in the browser to a temporary folder, and runs the
// journeys whose file name matches.

import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { buildAll } from './bundler/build.mjs';
import { printBuildErrors } from './bundler/errors.mjs';
import { root } from './root.mjs';

printBuildErrors();
const site = mkdtempSync(path.join(tmpdir(), 'phone-'));
try {
  const folders = [path.join(site, 'web'), path.join(site, 'tests')];
  await buildAll({ folders: { web: folders[0] }, testsFolder: folders[1], log: console.log });
  const { status } = spawnSync(
    'npx',
    ['jest', '--config', 'tests/jest.config.cjs', ...process.argv.slice(2)],
    {
      cwd: root,
      stdio: 'inherit',
      env: { ...process.env, ORVIA_SITE: folders.join(path.delimiter) },
    },
  );
  process.exitCode = status ?? 1;
} finally {
  rmSync(site, { recursive: true, force: true });
}
