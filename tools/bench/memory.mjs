// Finds memory leaks: opens and closes every screen twenty times. The floor is the memory after the first
// openings, when the bundle is loaded and the responses are stored.
//
// The browser only interprets scripts here. Compiled code would grow for hundreds of rounds and hide a leak.

import { availableParallelism } from 'node:os';
import { chromium } from 'playwright-core';
import { browserOptions } from '../web/browser.mjs';
import { kilobytes, row, verdict } from './shared/figures.mjs';
import { openGlass } from './shared/glass.mjs';

const OPENED = 20;
const SETTLED = 6;
/** Milliseconds for which the timers of a closed screen may still run. */
const LAST_TIMERS = 3000;
/**
 * Growth in bytes per opening that is ignored. The engine's own tables vary by that much, and a leaked screen
 * is far larger.
 */
const NOISE = 2000;
/** Number of screens that are measured at once. This is possible because no times are measured. */
const AT_ONCE = Math.ceil(availableParallelism() / 2);

/** Runs in the page before anything else. Records the ids of all pending timers and animation frames. */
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

/** Runs in the page. Records all listeners of the host's events and of events between screens. */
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
 * Runs in the page, all rounds in one call, because each call from outside leaves traces in memory. In every
 * second round the screen is closed while it still waits for the server.
 */
async function openAndClose({ moduleName, sample, count, lastTimers }) {
  globalThis.feeds ??= {};
  for (let opened = 0; opened < count; opened++) {
    const isHasty = opened % 2 === 1;
    let answer;
    const closed = new Promise((resolve) => (answer = resolve));
    const reached = isHasty ? closed : Promise.resolve();
    phone.serve('*', (_params, own) => reached.then(own));
    // Feeds keep their first response. New albums each time would rightly make the host's store grow.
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
  // Elements are collected only after their JavaScript wrappers, so this takes two collections.
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  return { listeners: listeners + jsEventListeners, timers, views: nodes, memory: usedSize };
}

const KINDS = ['listeners', 'views', 'memory'];
const LIMITS = { listeners: 0, views: 0, memory: NOISE * OPENED };

/**
 * React can keep the tree of a closed screen until the next one replaces it. So if memory has grown, the
 * screen is opened as many times again, and only what grows both times counts as a leak.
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
