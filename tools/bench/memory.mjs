// Does a screen leave anything behind? Opens and closes each fifty times.
//
// In a browser that only interprets scripts: what others compile of them, bit by bit as it is used, grows for hundreds of
// rounds and hides whatever a screen may leave.

import { chromium } from 'playwright-core';
import { browserOptions } from '../web/browser.mjs';

const OPENED = 50;
const SETTLED = 5;
/** The longest that a closed screen's timers run on, in milliseconds. */
const LAST_TIMERS = 2500;

/** A new screen gets a row. */
const screens = [
  { name: 'TestAlbumNames', props: { albumIds: ['a1', 'a2'] } },
  { name: 'RNTrackPlayer', props: { albumId: 'a1', trackId: 't1008' } },
  { name: 'RNSampleStorePage' },
];

/** In one go inside the page: what runs there from outside leaves traces of its own each time. */
const openAndClose = (page, screen, times) =>
  page.evaluate(
    async ({ name, props, count }) => {
      for (let opened = 0; opened < count; opened++) {
        phone.close(await phone.open(name, props));
        phone.clearCalls();
        await phone.idle();
      }
    },
    { ...screen, count: times },
  );

async function heap(page, session) {
  await page.waitForTimeout(LAST_TIMERS);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}

async function measureScreen(browser, address, screen) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  const session = await page.context().newCDPSession(page);
  await page.goto(`${address}/glass/?empty=1`);
  // The browser keeps every line for this program.
  await page.evaluate(() => {
    console.log = console.info = () => {};
  });
  await openAndClose(page, screen, SETTLED);
  const before = await heap(page, session);
  await openAndClose(page, screen, OPENED - SETTLED);
  const after = await heap(page, session);
  await page.close();
  return `  ${screen.name.padEnd(18)} ${OPENED} times ${after.toFixed(2)} MB, floor ${before.toFixed(2)} MB after ${SETTLED}`;
}

export async function* measure({ address, isWanted }) {
  const options = browserOptions();
  const flags = '--js-flags=--jitless --no-lazy-feedback-allocation';
  const browser = await chromium.launch({ ...options, args: [...options.args, flags] });
  try {
    yield 'Memory after opening and closing a screen (goal: no growth)';
    for (const screen of screens.filter(({ name }) => isWanted(name))) {
      yield await measureScreen(browser, address, screen);
    }
  } finally {
    await browser.close();
  }
}
