// A worker with its own JavaScript engine and stand-in host. Opens its screens one after another and posts a
// result for each.

import { setImmediate as nextTask, setTimeout as pause } from 'node:timers/promises';
import vm from 'node:vm';
import { parentPort, workerData } from 'node:worker_threads';
import { BASE } from '../bundles.mjs';
import { startEngine } from './engine.mjs';
import { watchInterop } from './interopFaults.mjs';
import { layoutFaults } from './layoutFaults.mjs';
import { SCREEN_STEPS } from './screenSteps.mjs';
import { touchFaults } from './touchFaults.mjs';
import { allBoxes, isField, mainList, pressableNamed, textOf, topLayer, topTabs } from './tree.mjs';

const { platform, size, bareHost, code, screens } = workerData;

/** Maximum number of lines of an error's stack in the report. */
const STACK_LINES = 8;
const MAX_COMMITS = 200;
/**
 * Times in milliseconds. A screen has come to rest after `QUIET` without a commit. This is longer than a list
 * waits between two batches of rows.
 */
const POLL = 10;
const QUIET = 70;
const MAX_WAIT = 5 * 60_000;
/** Some animations never end, so they are awaited only this long. */
const MAX_ANIMATION_WAIT = 700;
/** How often a screen's list is scrolled, by two of its heights, unless `SCREEN_STEPS` says otherwise. */
const SCROLLS = 5;

let result = { problems: new Set() };

function reportError(problem) {
  const lines = String(problem?.stack ?? problem).split('\n');
  result.problems.add(lines.filter(Boolean).slice(0, STACK_LINES).join('\n'));
}

vm.runInThisContext(bareHost);
const { host, phone } = globalThis.startHost(
  { os: platform, ...size },
  {
    screens: () => [result.screen],
    // Links to other screens are refused.
    has: (screen) => screen === result.screen,
    async show({ moduleName, rnAppId, props }) {
      if (moduleName) {
        engine.open(moduleName, rnAppId, props);
        await untilMounted(rnAppId);
      }
    },
    remove: (rnAppId) => engine.close(rnAppId),
  },
);
const interopFaults = watchInterop();
const engine = startEngine({
  reportError,
  onLayout(page) {
    page.interopFaults = platform === 'ios' ? interopFaults(page) : [];
  },
  size,
  hostModules: host.modules,
});
const { views } = engine;
host.channel.listen(engine.emit);
process.on('unhandledRejection', reportError).on('uncaughtException', reportError);

/**
 * Resolves when the screen's effects have run. Only then does it receive its size, which the host sends next.
 */
async function untilMounted(root) {
  const started = Date.now();
  while (!views.layoutOf(root) && Date.now() - started < MAX_WAIT) {
    await nextTask();
  }
  await pause(POLL);
}

/** Waits until the host has responded and React has stopped committing. Throws if that never happens. */
async function untilIdle() {
  const first = views.commits();
  const started = Date.now();
  for (let quiet = 0; quiet < QUIET; quiet += POLL) {
    const before = views.commits();
    await pause(POLL);
    const waited = Date.now() - started;
    if (views.commits() - first > MAX_COMMITS || waited > MAX_WAIT) {
      throw `does not come to rest: ${views.commits() - first} commits in ${waited} ms`;
    }
    if (
      views.commits() !== before ||
      host.dispatcher.busy ||
      (engine.isAnimating() && waited < MAX_ANIMATION_WAIT)
    ) {
      quiet = -POLL;
    }
  }
}

/** Checks the screen, then scrolls its main list and checks it again. */
async function inspect(root) {
  const { scrolls: maxScrolls = SCROLLS, isGallery } = SCREEN_STEPS[result.screen] ?? {};
  for (let scrolls = 0; ; scrolls++) {
    await untilIdle();
    const page = views.layoutOf(root);
    const layer = topLayer(page, views.pageOf);
    [
      ...layoutFaults(page),
      ...page.interopFaults,
      ...(isGallery ? [] : touchFaults(layer, platform)),
    ].forEach(reportError);
    for (const { node } of allBoxes(page)) {
      result.tags.add(node.tag);
    }
    const list = mainList(layer);
    if (scrolls === maxScrolls || !list || !views.scrollBy(list, 2 * list.height)) {
      return;
    }
  }
}

async function press(root, box) {
  views.press(box);
  result.presses += 1;
  await inspect(root);
}

async function tryScreen(screen) {
  const [{ sample }] = phone.screens();
  const { press: labels = [], variants = [] } = SCREEN_STEPS[screen] ?? {};
  const root = await phone.open(screen, sample);
  await untilIdle();
  const opened = views.layoutOf(root);
  const tabs = topTabs(opened);
  await inspect(root);
  // A search page can start with nothing but its field.
  if (!allBoxes(opened).some(({ node }) => textOf(node) || isField(node))) {
    reportError('shows no text and no field');
  }
  // Labels are pressed first, while the screen still shows its first tab.
  for (const label of labels) {
    const box = pressableNamed(views.layoutOf(root), label);
    await (box ? press(root, box) : reportError(`has nothing to press that is labelled "${label}"`));
  }
  for (const tab of tabs.slice(1)) {
    await press(root, tab);
  }
  for (const variant of variants) {
    await inspect(await phone.open(screen, { ...sample, ...variant }));
  }
}

const loaded = new Set();

function load(bundle) {
  if (!loaded.has(bundle)) {
    engine.load(code[bundle], `${bundle}.bundle`);
    loaded.add(bundle);
  }
}

for (const { screen, bundle } of screens) {
  result = { screen, problems: new Set(), tags: new Set(), presses: 0 };
  try {
    load(BASE);
    load(bundle);
    await (engine.screens().includes(screen) ? tryScreen(screen) : reportError('is not registered'));
  } catch (error) {
    reportError(error);
  }
  host.startOver();
  await pause(QUIET);
  const { problems, tags, presses } = result;
  parentPort.postMessage({ screen, problems: [...problems], views: tags.size, presses });
}
