// Starts one browser and one server for all journeys.

import path from 'node:path';
import { chromium } from 'playwright-core';
import { browserOptions } from '../tools/web/browser.mjs';
import { serveFolders } from '../tools/web/site.mjs';

export default async function openBrowser() {
  const site = await serveFolders(process.env.ORVIA_SITE.split(path.delimiter));
  const browser = await chromium.launchServer(browserOptions());
  process.env.ORVIA_ADDRESS = site.address;
  process.env.ORVIA_BROWSER = browser.wsEndpoint();
  globalThis.closeJourneys = async () => {
    await browser.close();
    await site.end();
  };
}
