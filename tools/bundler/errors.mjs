// Errors in the code that is being built.

import { stripVTControlCharacters } from 'node:util';
import { root } from '../root.mjs';

/** Returns the text of an error, with file paths relative to the project. */
export const explain = (error) =>
  stripVTControlCharacters(String(error?.message ?? error)).replaceAll(`${root}/`, '');

/** An error in the code to be built. The tools print only its message, without a stack. */
export class BuildError extends Error {
  constructor(error) {
    super(explain(error));
    this.name = 'BuildError';
  }
}

export function printBuildErrors() {
  process.on('uncaughtException', (error) => {
    console.error(error instanceof BuildError ? error.message : error);
    process.exit(1);
  });
}
