// `npm test`: runs all checks, from types to journeys in a browser. All of them run, even if one fails.
//
// The journeys need the browser's bundles and take longest, so the other checks run beside them.
// The output of each check is printed when it has finished.

import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { text } from 'node:stream/consumers';
import { installBrowser, installPackages } from './install.mjs';
import { cacheFolder, root } from './root.mjs';

const failures = [];
let passed = 0;
let failed = 0;

function fail(name, count = 1) {
  failures.push(name);
  failed += count;
}

async function run(name, command, args, env = {}) {
  const started = Date.now();
  // Merges both outputs in their order.
  const program = spawn(`${[command, ...args].map((part) => JSON.stringify(part)).join(' ')} 2>&1`, {
    cwd: root,
    shell: true,
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, ...env },
  });
  const ended = new Promise((resolve) => program.on('close', resolve));
  const output = await text(program.stdout);
  const ok = (await ended) === 0;
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`\n== ${name}\n${output}${ok ? 'ok' : 'FAILED'}, ${seconds} s`);
  return ok;
}

async function check(name, command, args) {
  const ok = await run(name, command, args);
  if (!ok) {
    fail(name);
  }
  return ok;
}

/** Runs a Jest suite and counts its tests. A file that cannot run counts as one failure. */
async function suite(name, args, env) {
  const report = path.join(cacheFolder, 'reports', `${name.replaceAll(' ', '-')}.json`);
  mkdirSync(path.dirname(report), { recursive: true });
  rmSync(report, { force: true });
  // On a busy machine, a single step can take minutes.
  const patient = { ORVIA_WAIT_MINUTES: '10', ...env };
  const ok = await run(name, 'npx', ['jest', ...args, '--json', `--outputFile=${report}`], patient);
  try {
    const result = JSON.parse(readFileSync(report, 'utf8'));
    passed += result.numPassedTests;
    if (!ok) {
      fail(name, Math.max(1, result.numFailedTests + result.numRuntimeErrorTestSuites));
    }
  } catch {
    fail(name);
  }
}

installPackages();
const browser = installBrowser();
const site = [path.join(root, 'dist/web'), path.join(cacheFolder, 'tests')];
const build = (name, ...args) => check(name, process.execPath, ['tools/build.mjs', ...args]);

const built = build('bundles for browsers', 'web', '--tests', site[1]);

async function journeys() {
  if ((await built) && browser) {
    await suite('journeys', ['--config', 'tests/jest.config.cjs'], { ORVIA_SITE: site.join(path.delimiter) });
  } else {
    fail(`journeys, for lack of ${browser ? 'bundles' : 'a browser'}`);
  }
}

async function everythingElse() {
  await check('types', 'npx', ['tsc', '--noEmit']);
  await check('types on phones', 'npx', ['tsc', '-p', 'tools/phones']);
  await check('lint', 'npx', ['biome', 'check', '.']);
  await check('icons', process.execPath, ['tools/icons.mjs', '--check']);
  // The journeys take longest, so nothing large delays their bundles.
  await built;
  await suite('unit tests', []);
  if (await build('bundles for phones', 'ios', 'android')) {
    await check('phones', process.execPath, ['tools/phones.mjs']);
  }
}

await Promise.all([journeys(), everythingElse()]);

if (failures.length > 0) {
  console.log(`\nFailed: ${failures.join('; ')}`);
  process.exitCode = 1;
}
console.log(`\n${passed} passed, ${failed} failed`);
