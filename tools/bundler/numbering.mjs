// Bundles refer to the base bundle's modules by number, and the numbers change whenever a module is added or
// removed. What a module exports can change, too. So the base bundle publishes a fingerprint of its modules, and
// other bundles refuse to run if it differs from theirs.

import { createHash } from 'node:crypto';
import path from 'node:path';

const GLOBAL = 'globalThis.__orviaNumbering';

/** `base` are the paths of the base bundle's modules. The order of `bundleNames` determines the ranges of numbers. */
export function fingerprint({ base, textOf, root, bundleNames }) {
  const modules = [...base].sort().map((module) => [path.relative(root, module), textOf(module)]);
  const content = JSON.stringify([modules, bundleNames]);
  return createHash('sha256').update(content).digest('hex').slice(0, 12);
}

/** Returns the first statement of the base bundle. */
export const publishNumbering = (mark) => `${GLOBAL}="${mark}";`;

/** Returns the first statement of a bundle that needs the base bundle. */
export function requireNumbering(mark, bundleName) {
  const message = `The bundle "${bundleName}" needs the base bundle of its own build (${mark}) to be loaded first.`;
  return `if(${GLOBAL}!=="${mark}")throw new Error(${JSON.stringify(message)});`;
}
