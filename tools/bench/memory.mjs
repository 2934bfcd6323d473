// Does a screen leave anything behind? Opens and closes every screen twenty times. The floor is what the page holds after
// a few openings, when the bundle is loaded and the stored answers are written.
//
// In a browser that only interprets scripts: what others compile of them, bit by bit as it is used, grows for hundreds of
// rounds and hides whatever a screen may leave.

import { availableParallelism } from 'node:os';
import { chromium } from 'playwright-core';
import { browserOptions } from '../web/browser.mjs';
import { kilobytes, row, verdict } from './shared/figures.mjs';
import { openGlass } from './shared/glass.mjs';

const OPENED = 20;
const SETTLED = 6;
/** The longest that a closed screen's timers may run on, in milliseconds. */
const LAST_TIMERS = 3000;
/** Bytes per opening that count as no growth: the engine's own tables move by that much, and a kept screen is far more. */
const NOISE = 2000;
/** Nothing here is a time, so several screens are measured at once. */
const AT_ONCE = Math.ceil(availableParallelism() / 2);

/** Runs in the page, before anything else: keeps the ids of all timers and frame requests that are still to come. */
function watchTimers() {
  globalThis.timers = new Set();
  const kinds = [
    ['setTimeout', 'clearTimeout', 'timer'],
    ['setInterval', 'clearInterval', 'timer'],
    ['requestAnimationFrame', 'cancelAnimationFrame', 'frame'],
  ];
  globalThis.pause = (
    (set) => (time) =>
      new Promise((resolve) => set(resolve, time))
  )(setTimeout);
  for (const [setName, clearName, kind] of kinds) {
    const { [setName]: set, [clearName]: clear } = globalThis;
    globalThis[setName] = (callback, ...rest) => {
      const id = set(
        (...given) => {
          if (setName !== 'setInterval') {
            timers.delete(kind + id);
          }
          callback(...given);
        },
        ...rest,
      );
      timers.add(kind + id);
      return id;
    };
    globalThis[clearName] = (id) => {
      timers.delete(kind + id);
      clear(id);
    };
  }
}

/** Runs in the page: keeps all who listen to the host's events, or to those that screens send one another. */
function watchListeners() {
  globalThis.subscriptions = new Set();
  const { events } = orviaKit;
  const add = events.addListener.bind(events);
  events.addListener = (...given) => {
    const subscription = add(...given);
    subscriptions.add(subscription);
    return {
      remove() {
        subscriptions.delete(subscription);
        subscription.remove();
      },
    };
  };
}

/**
 * Runs in the page, in one go: what comes from outside leaves traces of its own each time. Every other time the screen is
 * closed while it still waits for the server.
 */
async function openAndClose({ moduleName, sample, count, lastTimers }) {
  globalThis.feeds ??= {};
  for (let opened = 0; opened < count; opened++) {
    const isHasty = opened % 2 === 1;
    let answer;
    const closed = new Promise((resolve) => (answer = resolve));
    const reached = isHasty ? closed : Promise.resolve();
    phone.serve('*', (_params, own) => reached.then(own));
    // Feeds keep their first answer. With other albums each time the host's own store would grow, as it should.
    for (const path of ['/waterfall/explore', '/explore', '/recommend/explorelist']) {
      phone.serve(path, (_params, own) => reached.then(() => (feeds[path] ??= own())));
    }
    const id = await phone.open(moduleName, sample);
    if (!isHasty) {
      await phone.idle();
    }
    phone.close(id);
    answer();
    await phone.idle();
    phone.clearCalls();
  }
  for (let waited = 0; timers.size > 0 && waited < lastTimers; waited += 100) {
    await pause(100);
  }
  return { timers: timers.size, listeners: subscriptions.size };
}

async function leftAfter({ page, session }, screen, count) {
  const { timers, listeners } = await page.evaluate(openAndClose, {
    ...screen,
    count,
    lastTimers: LAST_TIMERS,
  });
  // Elements go with the collection after the one that frees their wrappers.
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  return { listeners: listeners + jsEventListeners, timers, views: nodes, memory: usedSize };
}

const KINDS = ['listeners', 'views', 'memory'];
const LIMITS = { listeners: 0, views: 0, memory: NOISE * OPENED };

/**
 * React can hold on to the tree of one closed screen until the next one takes its place. So when something is left, the
 * screen is opened as often again: a leak has grown by then, and only what grows both times counts.
 */
async function measureScreen(browser, address, screen) {
  const glass = await openGlass(browser, address, watchTimers);
  await glass.page.evaluate(watchListeners);
  const floor = await leftAfter(glass, screen, SETTLED);
  let left = await leftAfter(glass, screen, OPENED);
  let grown = KINDS.map((kind) => left[kind] - floor[kind]);
  if (KINDS.some((kind, index) => grown[index] > LIMITS[kind])) {
    const before = left;
    left = await leftAfter(glass, screen, OPENED);
    grown = KINDS.map((kind, index) => Math.min(grown[index], left[kind] - before[kind]));
  }
  await glass.page.close();
  const [listeners, views, memory] = grown;
  const isClean = left.timers === 0 && KINDS.every((kind, index) => grown[index] <= LIMITS[kind]);
  const cells = [listeners, left.timers, views, kilobytes(memory), kilobytes(floor.memory)];
  return row(screen.moduleName, cells) + verdict(isClean);
}

export async function* measure({ address, isWanted }) {
  const options = browserOptions();
  const flags = '--js-flags=--jitless --no-lazy-feedback-allocation --no-flush-bytecode';
  const browser = await chromium.launch({ ...options, args: [...options.args, flags] });
  try {
    const { page } = await openGlass(browser, address);
    const screens = (await page.evaluate(() => phone.screens())).filter(({ moduleName }) =>
      isWanted(moduleName),
    );
    await page.close();
    yield `Left behind by ${OPENED} openings (goal: nothing; up to ${kilobytes(NOISE * OPENED)} of memory are noise)`;
    yield row('', ['listeners', 'timers', 'views', 'memory', 'floor']);
    const lines = [];
    for (const [index, screen] of screens.entries()) {
      lines[index] = Promise.resolve(lines[index - AT_ONCE])
        .then(() => measureScreen(browser, address, screen))
        .catch((error) => `  ${screen.moduleName}: ${error.message}${verdict(false)}`);
    }
    yield* lines;
  } finally {
    await browser.close();
  }
}
