// Reads the table of bundles (`bundles.json`), and lists the scripts of the phone in the browser.

import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './root.mjs';

export const BASE = 'platform';

/**
 * Scripts of the phone in the browser. `base` is the bundle whose modules a script uses, or null if it uses
 * only its own. Those with `tests` are only built for tests.
 */
const SCRIPTS = [
  { name: 'host', entry: 'phone/entries/host.ts', base: null },
  { name: 'views', entry: 'phone/entries/views.tsx', base: BASE },
  { name: 'frame', entry: 'phone/entries/frame.ts', base: null },
  { name: 'bareHost', entry: 'phone/entries/bareHost.ts', base: null, tests: true },
];

function file(entry) {
  const found = path.join(root, entry);
  return existsSync(found) ? found : null;
}

/**
 * Returns one row per bundle: `{ name, entry, screens, tests, phones, folder, base, range }`. The base bundle
 * comes first. `entry` is an absolute path. `phones` is false for bundles that phones do not get: those of
 * the tests, and those marked `browserOnly`. `range` is the range of module numbers, for bundles that share
 * the base bundle's module table.
 */
export function readBundles() {
  const rows = JSON.parse(readFileSync(path.join(root, 'bundles.json'), 'utf8'));
  const bundles = rows.map((row, index) => {
    const entry = file(row.entry);
    if (!entry) {
      throw new Error(`bundles.json: the entry of "${row.name}" is missing: ${row.entry}`);
    }
    return {
      name: row.name,
      entry,
      screens: row.screens ?? [],
      tests: row.tests === true,
      phones: !row.tests && !row.browserOnly,
      folder: 'bundles',
      base: row.name === BASE ? null : BASE,
      range: index,
    };
  });
  if (bundles[0]?.name !== BASE) {
    throw new Error(`bundles.json: the first row must be the base bundle "${BASE}".`);
  }
  return bundles;
}

/** Returns the scripts of the phone in the browser, in the same form, if their files exist. */
export function readScripts() {
  return SCRIPTS.flatMap((script, index) => {
    const entry = file(script.entry);
    return entry
      ? [{ tests: false, ...script, entry, screens: [], phones: false, folder: 'phone', range: 900 + index }]
      : [];
  });
}
