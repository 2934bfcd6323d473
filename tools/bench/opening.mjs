// Time from entering the address until the first tab is visible with its covers, and the bytes loaded by
// then. Each run uses a new browser with an empty cache. The floor is an empty glass with the base bundle.

import { kilobytes, median, row, verdict } from './shared/figures.mjs';
import { SLOWED, VIEWPORT } from './shared/glass.mjs';

/**
 * Counted runs per speed. The loop in `measure` goes from 0 to 5, so it makes six, and the median
 * is the third of the five sorted times.
 */
const RUNS = 5;
const WANTED_BUNDLES = ['platform', 'store'];

/** Runs in the page before anything else. */
function watch(isEmpty) {
  const isOnGlass = (element) => {
    const { top, left, width } = element.getBoundingClientRect();
    return width > 0 && top < innerHeight && left < innerWidth;
  };
  const hasCovers = () => {
    const covers = [...document.querySelectorAll('[data-screen] [data-host-view*="Cover"]')].filter(
      isOnGlass,
    );
    // `every` is true for an empty list, so the length check keeps the wait going until a cover
    // exists. A cover without an `img` yields undefined and also counts as not ready.
    return covers.length > 0 && covers.every((cover) => cover.querySelector('img')?.complete);
  };
  const nextFrame = () => new Promise(requestAnimationFrame);
  // The promise is kept on the global object so that `open` can await it after the navigation.
  globalThis.opened = (async () => {
    do {
      await nextFrame();
    } while (isEmpty ? !globalThis.orviaKit : !hasCovers());
    // Frame callbacks run before painting, so one more frame lets the state just found be painted
    // first.
    await nextFrame();
    // Resource entries leave out the HTML page itself. Their `encodedBodySize` is the size before
    // decompression, without headers.
    const files = performance.getEntriesByType('resource');
    return {
      time: performance.now(),
      files: files.map(({ name, encodedBodySize }) => ({
        name: name.split('/').at(-1),
        size: encodedBodySize,
      })),
    };
  })();
}

async function open(browser, address, slowed, isEmpty) {
  // `browser.newPage` creates a context of its own, so no run finds files cached by an earlier
  // one.
  const page = await browser.newPage({ viewport: VIEWPORT });
  const session = await page.context().newCDPSession(page);
  // Throttling and the script must both be in place before `goto`, or the start of loading would
  // escape them.
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  await page.addInitScript(watch, isEmpty);
  await page.goto(`${address}/glass/${isEmpty ? '?empty=1' : ''}`);
  const opened = await page.evaluate(() => globalThis.opened);
  await page.close();
  return opened;
}

function* describeFiles(files) {
  const kinds = { scripts: /\.js$/, fonts: /\.woff2$/, 'style sheets': /\.css$/, pictures: /\.png$/ };
  for (const [kind, ending] of Object.entries(kinds)) {
    const found = files.filter(({ name }) => ending.test(name));
    const size = found.reduce((sum, file) => sum + file.size, 0);
    const names = kind === 'pictures' ? found.length : found.map(({ name }) => name).join(', ');
    yield `${row(`loaded: ${kind}`, [kilobytes(size)])}  ${names}`;
  }
  // `store.bundle.js` gives `store`; for other files the empty array makes `flatMap` drop them.
  const bundles = files.flatMap(({ name }) => /(.+)\.bundle\.js$/.exec(name)?.[1] ?? []);
  const others = bundles.filter((name) => !WANTED_BUNDLES.includes(name));
  yield `  business bundles besides the store's: ${others.join(', ') || 'none'}${verdict(others.length === 0)}`;
}

export async function* measure({ browser, address }) {
  yield 'From the address to the first tab with its covers, the browser new to the phone';
  yield row('', ['first tab', 'floor']);
  const own = [];
  for (const slowed of [1, SLOWED]) {
    const least = [];
    for (let run = 0; run <= RUNS; run++) {
      // `own` is overwritten at the second speed, so the files described at the end come from the
      // last slowed run.
      own[run] = await open(browser, address, slowed, false);
      least[run] = await open(browser, address, slowed, true);
    }
    const times = [own, least].map(
      (runs) => `${median(runs.slice(1).map(({ time }) => time)).toFixed(0)} ms`,
    );
    yield row(slowed > 1 ? `slowed ${slowed} times` : 'at full speed', times);
  }
  yield* describeFiles(own[RUNS].files);
}
