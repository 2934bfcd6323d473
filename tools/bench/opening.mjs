// How soon the glass shows something after its address was entered: the phone's bars, then the screen's own words in
// their own font. Each time in a browser that has never been there.

const RUNS = 11;
const SLOWED = 4;

const screen = { query: '?screen=RNTrackPlayer', title: '末班地铁的广播员' };

/** Runs in the page, before anything else. */
function watch(title) {
  const nextFrame = () => new Promise(requestAnimationFrame);
  const observer = new MutationObserver(async () => {
    const shown = document.querySelector('[data-screen]')?.textContent.includes(title);
    if (shown) {
      observer.disconnect();
      await nextFrame();
      await document.fonts.ready;
      await nextFrame();
      globalThis.opened = performance.now();
    }
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true });
}

async function open(browser, address, slowed) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  await page.addInitScript(watch, screen.title);
  await page.goto(`${address}/glass/${screen.query}`);
  await page.waitForFunction(() => globalThis.opened);
  const times = await page.evaluate(() => [
    performance.getEntriesByName('first-contentful-paint')[0].startTime,
    globalThis.opened,
  ]);
  await page.close();
  return times;
}

const median = (times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];

export async function* measure({ browser, address }) {
  const lines = [];
  for (const slowed of [1, SLOWED]) {
    const runs = [];
    for (let run = 0; run <= RUNS; run++) {
      runs[run] = await open(browser, address, slowed);
    }
    const [bars, words] = [0, 1].map((which) => median(runs.slice(1).map((times) => times[which])));
    lines.push(
      `  ${slowed > 1 ? `slowed ${slowed} times` : 'at full speed'}  bars ${bars.toFixed(0)} ms, the screen's words ${words.toFixed(0)} ms`,
    );
  }
  yield* ['From the address to the first screen, the browser new to the phone', ...lines];
}
