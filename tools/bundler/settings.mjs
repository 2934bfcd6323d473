// The settings that are compiled in: `src/settings.ts`, or the file that ORVIA_SETTINGS names.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';
import { BuildError } from './errors.mjs';

const require = createRequire(import.meta.url);

const DEFAULTS = 'src/settings.ts';
export const settingsFile = process.env.ORVIA_SETTINGS || DEFAULTS;

/** Node cannot load TypeScript by itself. */
function read(file) {
  const { transformFileSync } = require('@babel/core');
  require.extensions['.ts'] = (module, name) =>
    module._compile(transformFileSync(name, { cwd: root }).code, name);
  try {
    return require(path.resolve(root, file)).default;
  } catch (error) {
    throw new BuildError(`The settings cannot be read: ${error.message.split('\n')[0]}`);
  }
}

const missingIn = (settings, defaults, prefix = '') =>
  Object.entries(defaults).flatMap(([name, value]) => {
    if (settings[name] == null) {
      return [prefix + name];
    }
    return typeof value === 'object' ? missingIn(settings[name], value, `${prefix}${name}.`) : [];
  });

/** Throws an error if the settings lack a field that `src/settings.ts` has. */
export function checkSettings() {
  if (settingsFile === DEFAULTS) {
    return;
  }
  const settings = read(settingsFile);
  const missing = settings ? missingIn(settings, read(DEFAULTS)) : ['a default export'];
  if (missing.length > 0) {
    throw new BuildError(`${settingsFile} lacks ${missing.join(', ')}.`);
  }
}
