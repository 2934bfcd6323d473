// The Chromium that journeys, pictures and figures use.

import { accessSync, constants } from 'node:fs';
import path from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The program that the setting CHROMIUM names, or else the first one on the PATH; null when there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) {
    return process.env.CHROMIUM;
  }
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name))).find(isProgram) ?? null;
}

/** Options for `chromium.launch`. Chromium refuses its sandbox to root. */
export function browserOptions() {
  const executablePath = findChromium();
  if (!executablePath) {
    throw new Error(
      'There is no Chromium: install it (Debian: "apt-get install chromium fonts-noto-cjk"), or name one in CHROMIUM.',
    );
  }
  return { executablePath, args: process.getuid?.() === 0 ? ['--no-sandbox'] : [] };
}
