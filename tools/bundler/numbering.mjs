// A bundle names the base bundle's modules by number, and the numbers shift whenever a module is added or removed. So the
// base bundle publishes a fingerprint of its numbering, and every other bundle refuses to run on another one.

import { createHash } from 'node:crypto';

const GLOBAL = 'globalThis.__orviaNumbering';

/** `baseModules` are paths relative to the project. The order of `bundleNames` decides each bundle's range of numbers. */
export function fingerprint(baseModules, bundleNames) {
  const numbering = JSON.stringify([[...baseModules].sort(), bundleNames]);
  return createHash('sha256').update(numbering).digest('hex').slice(0, 12);
}

/** The first statement of the base bundle. */
export const publishNumbering = (mark) => `${GLOBAL}="${mark}";`;

/** The first statement of a bundle that runs on the base bundle. */
export function requireNumbering(mark, bundleName) {
  const message = `The bundle "${bundleName}" needs the base bundle of its own build (${mark}) to be loaded first.`;
  return `if(${GLOBAL}!=="${mark}")throw new Error(${JSON.stringify(message)});`;
}
