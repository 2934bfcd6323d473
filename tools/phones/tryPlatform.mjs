// Opens every screen on one platform, and the pages that its tabs lead to. Posts where it is, and in the end a list of all
// that went wrong.

import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import { parentPort, workerData } from 'node:worker_threads';
import { sourceFile } from '../bundler/bytecode.mjs';
import { readBundles } from '../bundles.mjs';
import { startEngine } from './engine.mjs';

const { platform, testsFolder } = workerData;
const read = (file) => readFileSync(file, 'utf8');

/** Of an error: what it is, and where it came from. */
const LINES = 8;

const problems = new Set();
let place;

/**
 * Sets the place that `tell` puts before each problem, so it must run before the work it names. An
 * error that surfaces late is filed under whatever place is current by then.
 */
function goTo(next) {
  place = next;
  parentPort.postMessage(place);
}

/**
 * Takes an error or a plain string, which has no `stack`. The set drops a message that repeats at
 * the same place.
 */
function tell(problem) {
  const lines = String(problem?.stack ?? problem).split('\n');
  problems.add(`${platform}, ${place}: ${lines.filter(Boolean).slice(0, LINES).join('\n')}`);
}

vm.runInThisContext(read(path.join(testsFolder, 'phone/bareHost.js')));
/**
 * These callbacks use `engine`, which is declared only below because it needs `host.modules`. They
 * must not run before that.
 */
const { host, phone } = globalThis.startHost(platform, {
  screens: () => engine.screens(),
  has: (screen) => engine.screens().includes(screen),
  show: async ({ moduleName, rnAppId, props }) => engine.open(moduleName, rnAppId, props),
  remove: (rnAppId) => engine.close(rnAppId),
});
const engine = startEngine({ tell, hostModules: host.modules });
host.channel.listen(engine.emit);
process.on('unhandledRejection', tell).on('uncaughtException', tell);

async function tryScreen(screen) {
  const { sample } = phone.screens().find(({ moduleName }) => moduleName === screen) ?? {};
  if (!sample) {
    tell('is not registered');
    return;
  }
  const root = await phone.open(screen, sample);
  await phone.idle();
  if (engine.views.texts(root).length === 0) {
    tell('shows nothing');
  }
  // The tabs are collected once, before the first press.
  for (const press of engine.views.tabs(root)) {
    press();
    await phone.idle();
  }
  phone.close(root);
}

// The `try` spans a whole bundle: an error skips its remaining screens, and the next bundle still
// runs.
for (const { name, screens, phones } of readBundles().filter(({ tests }) => !tests)) {
  goTo(name);
  try {
    const file = phones
      ? sourceFile(`${platform}/${name}`)
      : path.join(testsFolder, platform, `${name}.bundle`);
    engine.load(read(file), `${name}.bundle`);
    for (const screen of screens) {
      goTo(screen);
      await tryScreen(screen);
    }
  } catch (error) {
    tell(error);
  }
}
// An array marks the end; the messages before it are strings.
parentPort.postMessage([...problems]);
