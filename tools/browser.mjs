/*
 * Looks for an installed Chromium in the folders of PATH and starts it through Playwright, failing
 * with an install hint if there is none.
 */
import { existsSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/** Starts the Chromium found on PATH. */
export function launchBrowser(options) {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  // The name counts before the folder: `chromium` in the last folder wins over `google-chrome` in
  // the first.
  const executablePath = NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(
    existsSync,
  );
  if (!executablePath) {
    throw new Error('No Chromium on PATH. On Debian: apt-get install chromium fonts-noto-cjk');
  }
  return chromium.launch({ ...options, executablePath });
}
