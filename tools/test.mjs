// `npm test`: everything that must hold, from types to journeys in a browser. One failure does not hide the next.

import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { installBrowser, installPackages } from './install.mjs';
import { cacheFolder, root } from './root.mjs';

const failures = [];
let passed = 0;
let failed = 0;

function fail(name, count = 1) {
  failures.push(name);
  failed += count;
}

function run(name, command, args, env = {}) {
  console.log(`\n== ${name}`);
  const started = Date.now();
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  console.log(`${status === 0 ? 'ok' : 'FAILED'}, ${((Date.now() - started) / 1000).toFixed(1)} s`);
  return status === 0;
}

function check(name, command, args) {
  const ok = run(name, command, args);
  if (!ok) {
    fail(name);
  }
  return ok;
}

/** Runs a suite of jest's and adds up its tests; a file that cannot run counts as one failure. */
function suite(name, args, env) {
  const report = path.join(cacheFolder, 'reports', `${name.replaceAll(' ', '-')}.json`);
  mkdirSync(path.dirname(report), { recursive: true });
  rmSync(report, { force: true });
  const ok = run(name, 'npx', ['jest', ...args, '--json', `--outputFile=${report}`], env);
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

check('types', 'npx', ['tsc', '--noEmit']);
check('types on phones', 'npx', ['tsc', '-p', 'tools/phones']);
check('lint', 'npx', ['biome', 'check', '.']);
suite('unit tests', []);
const built = check('bundles', process.execPath, ['tools/build.mjs', '--tests', site[1]]);
if (built) {
  check('phones', process.execPath, ['tools/phones.mjs']);
}
if (built && browser) {
  suite('journeys', ['--config', 'tests/jest.config.cjs'], { ORVIA_SITE: site.join(path.delimiter) });
} else {
  fail(`journeys, for lack of ${browser ? 'bundles' : 'a browser'}`);
}

if (failures.length > 0) {
  console.log(`\nFailed: ${failures.join('; ')}`);
  process.exitCode = 1;
}
console.log(`\n${passed} passed, ${failed} failed`);
