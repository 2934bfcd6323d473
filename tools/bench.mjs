// `npm run bench`: performance figures, each beside a floor: the cost of the same work without our code.
// Names of figures and screens limit the run: `npm run bench -- firstContent memory RNMine`.
//
// Each module of `tools/bench/` measures one figure: its `measure` yields the lines to print.

import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { buildAll } from './bundler/build.mjs';
import { root } from './root.mjs';
import { browserOptions } from './web/browser.mjs';
import { serveFolders } from './web/site.mjs';

const names = process.argv.slice(2);
const screens = names.filter((name) => /^[A-Z]/.test(name));
const wanted = names.filter((name) => !screens.includes(name));
const isWanted = (screen) => screens.length === 0 || screens.includes(screen);
const known = readdirSync(path.join(root, 'tools/bench'))
  .filter((file) => file.endsWith('.mjs'))
  .map((file) => path.basename(file, '.mjs'));
const figures = wanted.length > 0 ? wanted : known;

const unknown = figures.find((name) => !known.includes(name));
if (unknown) {
  console.error(`There is no figure "${unknown}", only ${known.join(', ')}.`);
  process.exit(1);
}

/** Milliseconds that one line may take, so that a page that hangs does not block the other figures. */
const LIMIT = 180_000;

function inTime(work) {
  const late = new Promise((_, reject) => {
    setTimeout(() => reject(new Error(`not done after ${LIMIT / 1000} s`)), LIMIT).unref();
  });
  return Promise.race([work, late]);
}

const folder = mkdtempSync(path.join(tmpdir(), 'bench-'));
// Only the figure `sizes` reads the phones' bundles.
const built = [...(figures.includes('sizes') ? ['ios', 'android'] : []), 'web', 'tests'];
const folders = Object.fromEntries(built.map((name) => [name, path.join(folder, name)]));
const { tests, ...platforms } = folders;
const closing = [];
try {
  await buildAll({ folders: platforms, testsFolder: tests });
  const site = await serveFolders([folders.web, tests]);
  closing.push(() => site.end());
  const browser = await chromium.launch(browserOptions());
  closing.unshift(() => browser.close());

  for (const name of figures) {
    const { measure } = await import(`./bench/${name}.mjs`);
    try {
      console.log();
      const lines = measure({ folders, browser, address: site.address, isWanted });
      for (let line = await inTime(lines.next()); !line.done; line = await inTime(lines.next())) {
        console.log(line.value);
      }
    } catch (error) {
      console.log(`${name}: ${error.message}`);
      process.exitCode = 1;
    }
  }
} finally {
  for (const close of closing) {
    await close();
  }
  rmSync(folder, { recursive: true, force: true });
}
