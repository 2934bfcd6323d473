// How long a screen takes from `phone.open` until the first title of its stored answer is laid out. The floor is the
// same tree, drawn by the kit alone.

const GOAL = 1.5;
const RUNS = 15;
const SLOWED = 4;

/** A new screen gets a row: what it is opened with, and a text that only the stored answer can give it. */
const screens = [
  { name: 'RNTrackPlayer', props: { albumId: 'a1', trackId: 't1008' }, title: '末班地铁的广播员' },
];

const median = (times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];

/** Runs in the page. */
async function openUntil({ name, props, title, stays }) {
  const shown = new Promise((resolve) => {
    const look = () => {
      const screen = [...document.querySelectorAll(`[data-screen="${name}"]`)].at(-1);
      if (screen?.textContent.includes(title)) {
        observer.disconnect();
        screen.getBoundingClientRect();
        resolve(performance.now());
      }
    };
    const observer = new MutationObserver(look);
    observer.observe(document, { subtree: true, childList: true, characterData: true });
  });
  const started = performance.now();
  const opened = phone.open(name, props);
  const time = (await shown) - started;
  const id = await opened;
  await phone.idle();
  if (!stays) {
    phone.close(id);
    await phone.idle();
    phone.clearCalls();
  }
  return time;
}

async function measureScreen(page, { name, props, title }, slowed) {
  const session = await page.context().newCDPSession(page);
  const bare = { name: 'TestBareTree', title };
  await page.evaluate(openUntil, { name, props, title, stays: true });
  await page.evaluate(openUntil, { ...bare, props: { of: name } });
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  const times = { own: [], least: [] };
  for (let run = 0; run <= RUNS; run++) {
    const own = await page.evaluate(openUntil, { name, props, title });
    const least = await page.evaluate(openUntil, { ...bare, props: {} });
    if (run > 0) {
      times.own.push(own);
      times.least.push(least);
    }
  }
  const [own, least] = [median(times.own), median(times.least)];
  return `${own.toFixed(0)} ms, floor ${least.toFixed(0)} ms: ${(own / least).toFixed(2)} times`;
}

export async function measure({ browser, address }) {
  const lines = [];
  for (const screen of screens) {
    for (const slowed of [1, SLOWED]) {
      const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
      await page.goto(`${address}/glass/?empty=1`);
      const figures = await measureScreen(page, screen, slowed);
      lines.push(
        `  ${screen.name}${slowed > 1 ? `, slowed ${slowed} times` : ''} ${figures} (goal: at most ${GOAL})`,
      );
      await page.close();
    }
  }
  return ['First content of a screen, from a stored answer', ...lines];
}
