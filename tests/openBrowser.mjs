// Starts one browser and one server for all journeys.

import path from 'node:path';
import { chromium } from 'playwright-core';
import { browserOptions } from '../tools/web/browser.mjs';
import { serveFolders } from '../tools/web/site.mjs';

/** A page lives for seconds, so optimising its scripts would take longer than it saves. */
const SCRIPTS = '--js-flags=--no-maglev --no-turbofan --single-threaded-gc';

export default async function openBrowser() {
  const site = await serveFolders(process.env.ORVIA_SITE.split(path.delimiter));
  const options = browserOptions();
  const browser = await chromium.launchServer({ ...options, args: [...options.args, SCRIPTS] });
  process.env.ORVIA_ADDRESS = site.address;
  process.env.ORVIA_BROWSER = browser.wsEndpoint();
  globalThis.closeJourneys = async () => {
    await browser.close();
    await site.end();
  };
}
