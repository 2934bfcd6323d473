// What a bundle's builder tells whoever made the mistake.

import { stripVTControlCharacters } from 'node:util';
import { root } from '../root.mjs';

/** The text of an error, with files named from the project's folder on. */
export const explain = (error) =>
  stripVTControlCharacters(String(error?.message ?? error)).replaceAll(`${root}/`, '');

/** Code that cannot be built: for its author to mend, so the tools show the text alone and no stack of their own. */
export class BuildError extends Error {
  constructor(error) {
    super(explain(error));
    this.name = 'BuildError';
  }
}

export function endPlainly() {
  process.on('uncaughtException', (error) => {
    console.error(error instanceof BuildError ? error.message : error);
    process.exit(1);
  });
}
