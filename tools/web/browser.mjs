// Finds the Chromium for journeys, pictures and figures.

import { accessSync, constants } from 'node:fs';
import path from 'node:path';

// The headless shell comes first. It creates no windows, which saves a third of a journey's time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
];

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Returns the program in the variable CHROMIUM, or else the first one on the PATH. Null if there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) {
    return process.env.CHROMIUM;
  }
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(isProgram) ?? null;
}

/** Options for `chromium.launch`. Chromium does not run as root with its sandbox. */
export function browserOptions() {
  const executablePath = findChromium();
  if (!executablePath) {
    throw new Error(
      'There is no Chromium: install it (Debian: "apt-get install chromium-headless-shell fonts-noto-cjk"), or name one in CHROMIUM.',
    );
  }
  return { executablePath, args: process.getuid?.() === 0 ? ['--no-sandbox'] : [] };
}
