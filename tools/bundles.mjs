// The table of bundles (`bundles.json`) and the browser phone's own scripts.

import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './root.mjs';

export const BASE = 'platform';

/**
 * The browser phone's own scripts. `base` says whose modules a script uses: the base bundle's, or none but its own. With
 * `tests` only the tests need it.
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
 * One row per bundle: `{ name, entry, screens, tests, phones, folder, base, range }`, `entry` as an absolute path. The
 * base bundle comes first. `phones` says whether phones get it: not the tests' own, nor what is marked `browserOnly`.
 * `range` numbers the bundles that share the base bundle's module table.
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

/** The browser phone's own scripts, in the same form; those not written yet are left out. */
export function readScripts() {
  return SCRIPTS.flatMap((script, index) => {
    const entry = file(script.entry);
    return entry
      ? [{ tests: false, ...script, entry, screens: [], phones: false, folder: 'phone', range: 900 + index }]
      : [];
  });
}
