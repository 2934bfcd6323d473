// `npm run overview`: creates the picture in the README, with several screens side by side. Uses the running
// dev server, or starts one temporarily.

import path from 'node:path';
import { chromium } from 'playwright-core';
import { runningServer, startDevServer } from './dev/server.mjs';
import { root } from './root.mjs';
import { browserOptions } from './web/browser.mjs';

const FILE = 'docs/overview.jpg';

/** Each view starts at the first tab. Then `tab` is tapped, or `screen` is opened with its sample props. */
const VIEWS = [
  { theme: 'white' },
  { theme: 'white', screen: 'RNPlayerAlbumDetail' },
  { theme: 'white', screen: 'RNTrackPlayer' },
  { theme: 'dark', tab: '在听' },
  { theme: 'white', screen: 'RNProfileList' },
];

const SHEET = `<style>
  body { display: flex; gap: 24px; width: max-content; margin: 0; padding: 32px; background: #e9e4df }
  img { width: 300px; border-radius: 28px; box-shadow: 0 6px 20px rgba(52, 38, 24, 0.22) }
</style>`;

const settle = (page) =>
  page.evaluate(async () => {
    await phone.ready;
    await phone.idle();
    await document.fonts.ready;
  });

async function capture(browser, port, { theme, tab, screen }) {
  const page = await browser.newPage({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    reducedMotion: 'reduce',
  });
  // The dev server builds each bundle at its first request, which can take minutes.
  page.setDefaultTimeout(300_000);
  await page.route('**/changes', (route) => route.fulfill({ status: 204 }));
  await page.goto(`http://localhost:${port}/glass/?theme=${theme}`);
  await page.waitForFunction(() => globalThis.phone);
  await settle(page);
  if (tab) {
    await page.getByRole('button', { name: tab }).last().click();
  } else if (screen) {
    await page.evaluate(
      (name) => phone.open(name, phone.screens().find(({ moduleName }) => moduleName === name).sample),
      screen,
    );
  }
  await settle(page);
  // Some screens still fade in when the phone is already idle.
  await page.waitForTimeout(1500);
  await settle(page);
  const picture = await page.screenshot();
  await page.close();
  return `<img src="data:image/png;base64,${picture.toString('base64')}">`;
}

const running = await runningServer();
const own = running ? null : await startDevServer({ port: 0 });
const browser = await chromium.launch(browserOptions());
try {
  const pictures = [];
  for (const view of VIEWS) {
    pictures.push(await capture(browser, running ?? own.port, view));
  }
  const sheet = await browser.newPage();
  await sheet.setContent(`<!doctype html>${SHEET}${pictures.join('')}`);
  await sheet.locator('body').screenshot({ path: path.join(root, FILE), quality: 88 });
  console.log(FILE);
} finally {
  await browser.close();
  await own?.end();
}
