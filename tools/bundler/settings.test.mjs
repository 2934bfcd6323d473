/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import settings from 'src/settings';

/**
 * `settingsFile` is fixed when its module loads, so each case needs a new process with its own
 * environment.
 */
const start = `
  import { startMetro } from './tools/bundler/metro.mjs';
  await startMetro().end();
`;

/**
 * `JSON.stringify` drops fields that are undefined, so `site: undefined` removes the field from
 * the file.
 */
const text = (fields) => `export default ${JSON.stringify({ ...settings, ...fields })}`;

test.each([
  ['every field', text({}), ''],
  [
    'only some fields',
    text({ site: undefined, crashEndpoint: { ios: '' } }),
    'FILE lacks crashEndpoint.other, site.\n',
  ],
  ['no default export', 'export const site = "";', 'FILE lacks a default export.\n'],
  ['every field, but without `export`', `module.exports = ${JSON.stringify(settings)}`, ''],
  [
    'something that only bundles have',
    `${text({})}; __DEV__;`,
    'Cannot check FILE for missing fields: __DEV__ is not defined\n',
  ],
])('settings with %s', (_, content, answer) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'settings-'));
  // The name must end in `.ts`, because the loader compiles files with that extension.
  const file = path.join(folder, 'settings.store.ts');
  writeFileSync(file, content);
  const { stderr } = spawnSync(process.execPath, ['--input-type=module', '-e', start], {
    env: { ...process.env, ORVIA_SETTINGS: file },
    encoding: 'utf8',
  });
  rmSync(folder, { recursive: true });
  // The whole error output is compared, so an unexpected warning fails even the cases that expect
  // silence.
  expect(stderr).toBe(answer.replace('FILE', file));
});
