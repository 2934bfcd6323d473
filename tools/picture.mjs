// `npm run picture -- '<address>' out.png --theme dark --width 375`: takes a picture of a screen. Uses the
// running dev server, or starts one temporarily.
//
// The address is the name of a screen, or a path such as `/glass/?screen=RNMine`. Before the picture is
// taken, `--tap 推荐` taps a text (can be repeated), `--scroll 400` scrolls, and `--run 'phone.crash()'` runs
// a script.

import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { runningServer, startDevServer } from './dev/server.mjs';
import { browserOptions } from './web/browser.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    theme: { type: 'string' },
    os: { type: 'string' },
    props: { type: 'string' },
    width: { type: 'string', default: '375' },
    height: { type: 'string', default: '812' },
    scale: { type: 'string', default: '2' },
    tap: { type: 'string', multiple: true, default: [] },
    scroll: { type: 'string' },
    run: { type: 'string' },
  },
});
const [target = '/glass/', file = 'picture.png'] = positionals;

function address(port) {
  const place = /^\w+$/.test(target) ? `/glass/?screen=${target}` : target;
  const url = new URL(place, `http://localhost:${port}`);
  for (const name of ['theme', 'os', 'props']) {
    if (values[name]) {
      url.searchParams.set(name, values[name]);
    }
  }
  return url.href;
}

/** Waits until the glass is idle. It is the page itself or the frame inside it. */
async function settle(page) {
  for (const frame of page.frames()) {
    await frame.evaluate(async () => {
      await globalThis.phone?.ready;
      await globalThis.phone?.idle?.();
      await document.fonts.ready;
    });
  }
}

/** Finds a text on the glass, or else on the page around it. */
async function findText(page, text) {
  const places = page.frames().map((frame) => frame.getByText(text).first());
  const counts = await Promise.all(places.map((place) => place.count()));
  return places[counts.lastIndexOf(1)] ?? places[0];
}

const running = await runningServer();
const own = running ? null : await startDevServer({ port: 0 });
const browser = await chromium.launch(browserOptions());
try {
  const page = await browser.newPage({
    viewport: { width: Number(values.width), height: Number(values.height) },
    deviceScaleFactor: Number(values.scale),
  });
  page.on('pageerror', (error) => console.error(error.message));
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  // The dev server builds each bundle at its first request, which can take minutes.
  page.setDefaultTimeout(300_000);
  await page.route('**/changes', (route) => route.fulfill({ status: 204 }));
  await page.goto(address(running ?? own.port));
  await settle(page);
  for (const text of values.tap) {
    await (await findText(page, text)).click();
    await settle(page);
  }
  if (values.scroll) {
    await page.mouse.move(Number(values.width) / 2, Number(values.height) / 2);
    await page.mouse.wheel(0, Number(values.scroll));
    await settle(page);
  }
  if (values.run) {
    await page.evaluate(values.run);
    await settle(page);
  }
  await page.screenshot({ path: file });
  console.log(file);
} finally {
  await browser.close();
  await own?.end();
}
