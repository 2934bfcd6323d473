// `npm run phones`: opens screens from the iOS and Android bundles in Node, with the phones' layout engine.
// Finds errors that never occur in a browser, because phones have their own files, libraries, views and
// JavaScript engine.
//
//     npm run phones                                    every screen
//     npm run phones -- RNSearch RNMine                 these screens; only their bundles are built
//     npm run phones -- RNMine --os ios --width 320 --height 568
//
// Each screen is opened with its `sample` from `phone/host/pages.ts` and scrolled, and its tabs are pressed.
// `phones/screenSteps.mjs` lists what else is done on a screen. The modules `phones/*Faults.mjs` say what is
// checked.

import { parseArgs } from 'node:util';
import { Worker } from 'node:worker_threads';
import { startMetro } from './bundler/metro.mjs';
import { buildPlatform } from './bundler/platform.mjs';
import { readBundles, readScripts } from './bundles.mjs';
import { FAULTY_SCREENS } from './phones/faultyScreens.mjs';
import { SCREEN_STEPS } from './phones/screenSteps.mjs';

/** Milliseconds that one screen may take. Only an endless loop uses them up. */
const SCREEN_TIMEOUT = 10 * 60_000;
/** Workers mostly wait for their screens, so a long list is divided among several. */
const SCREENS_PER_WORKER = 16;

const { values, positionals: names } = parseArgs({
  allowPositionals: true,
  options: {
    os: { type: 'string' },
    width: { type: 'string', default: '375' },
    height: { type: 'string', default: '812' },
  },
});
const platforms = values.os ? [values.os] : ['ios', 'android'];
const size = { width: Number(values.width), height: Number(values.height) };

const [base, ...bundles] = readBundles();
const bundleOf = (screen) => bundles.find(({ screens }) => screens.includes(screen));
const unknown = [...names, ...Object.keys(SCREEN_STEPS)].filter((name) => !bundleOf(name));
if (unknown.length > 0) {
  console.error(`bundles.json has no screen ${unknown.join(', ')}.`);
  process.exit(1);
}
const wanted =
  names.length > 0 ? names : bundles.filter(({ tests }) => !tests).flatMap(({ screens }) => screens);
// A full run also opens screens with deliberate faults, to prove that the check finds them.
const faulty = names.length > 0 ? { ios: {}, android: {} } : FAULTY_SCREENS;

/** Returns the code of each bundle by name. */
async function build(metro, platform, rows) {
  const { scripts } = await buildPlatform(metro, platform, rows);
  return Object.fromEntries(scripts.map(({ bundle, write }) => [bundle.name, write().code]));
}

/** Returns `{ platform, screen, problems, views, presses }` for each of the worker's screens. */
function runWorker(workerData) {
  return new Promise((resolve, reject) => {
    const { platform, screens: own } = workerData;
    const results = [];
    const worker = new Worker(new URL('phones/tryScreens.mjs', import.meta.url), { workerData });
    const watchdog = setTimeout(() => {
      const { screen } = own[results.length];
      resolve([...results, { platform, screen, problems: ['hangs; the screens after it were not tried'] }]);
    }, SCREEN_TIMEOUT);
    worker.on('error', reject).on('message', (result) => {
      watchdog.refresh();
      results.push({ platform, ...result });
      if (results.length === own.length) {
        clearTimeout(watchdog);
        worker.terminate();
        resolve(results);
      }
    });
  });
}

const metro = startMetro();
const running = [];
try {
  const { bareHost } = await build(metro, 'web', [
    base,
    readScripts().find(({ name }) => name === 'bareHost'),
  ]);
  for (const platform of platforms) {
    const screens = [...wanted, ...Object.keys(faulty[platform])];
    const workers = Math.ceil(screens.length / SCREENS_PER_WORKER);
    const code = await build(metro, platform, [base, ...new Set(screens.map(bundleOf))]);
    for (let worker = 0; worker < workers; worker++) {
      const own = screens
        .filter((_, index) => index % workers === worker)
        .map((screen) => ({ screen, bundle: bundleOf(screen).name }));
      running.push(runWorker({ platform, size, bareHost, code, screens: own }));
    }
  }
} finally {
  await metro.end();
}

const results = (await Promise.all(running)).flat();
const problems = results.flatMap(({ platform, screen, problems: found }) => {
  const missed = faulty[platform][screen]
    ?.filter((fault) => !found.some((problem) => fault.test(problem)))
    .map((fault) => `the check missed a fault that this screen has on purpose: ${fault}`);
  return (missed ?? found).map((problem) => `${platform}, ${screen}: ${problem}`);
});
const total = (field) =>
  results
    .filter(({ platform, screen }) => !faulty[platform][screen])
    .reduce((sum, result) => sum + (result[field] ?? 0), 0);
console.log(
  [
    ...problems,
    `Opened ${wanted.length} ${wanted.length === 1 ? 'screen' : 'screens'} on ${platforms.join(' and ')} at ${size.width} x ${size.height}, ` +
      `pressed ${total('presses')} tabs and labels, laid out ${total('views')} views: ${problems.length} problems.`,
  ].join('\n'),
);
process.exit(problems.length > 0 ? 1 : 0);
