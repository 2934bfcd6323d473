// Finds the browser for journeys, pictures and figures: Chromium, or one that is built on it.

import { accessSync, constants } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

const require = createRequire(import.meta.url);

// The headless shell comes first. It creates no windows, which saves a third of a journey's time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
];

// Playwright's names for the browsers that it has installed, and for Chrome and Edge in their usual places.
const CHANNELS = ['chromium-headless-shell', 'chromium', 'chrome', 'msedge'];

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * Returns the program in the variable CHROMIUM, or else the first one on the PATH, or else the first of `CHANNELS`.
 * Null if there is none.
 */
export function findChromium() {
  if (process.env.CHROMIUM) {
    return process.env.CHROMIUM;
  }
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const found = NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(isProgram);
  if (found) {
    return found;
  }
  // Playwright's documented functions give only the path of its own Chromium. The others would have to be launched.
  const { registry } = require('playwright-core/lib/coreBundle').registry;
  return CHANNELS.map((name) => registry.findExecutable(name).executablePath()).find(isProgram) ?? null;
}

/** Options for `chromium.launch`. Chromium does not run as root with its sandbox. */
export function browserOptions() {
  const executablePath = findChromium();
  if (!executablePath) {
    throw new Error(
      'There is no Chromium, Chrome or Edge. "npm test" installs one, or name one in CHROMIUM.',
    );
  }
  return { executablePath, args: process.getuid?.() === 0 ? ['--no-sandbox'] : [] };
}
