// Bundles refer to the base bundle's modules by number, and the numbers change whenever a module is added or
// removed. So the base bundle publishes a fingerprint of its numbers, and other bundles refuse to run if it
// differs from theirs.

import { createHash } from 'node:crypto';

const GLOBAL = 'globalThis.__orviaNumbering';

/** `baseModules` are relative paths. The order of `bundleNames` determines the ranges of numbers. */
export function fingerprint(baseModules, bundleNames) {
  const numbering = JSON.stringify([[...baseModules].sort(), bundleNames]);
  return createHash('sha256').update(numbering).digest('hex').slice(0, 12);
}

/** Returns the first statement of the base bundle. */
export const publishNumbering = (mark) => `${GLOBAL}="${mark}";`;

/** Returns the first statement of a bundle that needs the base bundle. */
export function requireNumbering(mark, bundleName) {
  const message = `The bundle "${bundleName}" needs the base bundle of its own build (${mark}) to be loaded first.`;
  return `if(${GLOBAL}!=="${mark}")throw new Error(${JSON.stringify(message)});`;
}
