// The settings that are compiled in: `src/settings.ts`, or the file that ORVIA_SETTINGS names.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';
import { BuildError } from './errors.mjs';

const require = createRequire(import.meta.url);

const DEFAULTS = 'src/settings.ts';
export const settingsFile = process.env.ORVIA_SETTINGS || DEFAULTS;

/** Returns what a module exports by default. Node cannot load TypeScript by itself. */
function load(file) {
  const { transformFileSync } = require('@babel/core');
  require.extensions['.ts'] = (module, name) =>
    module._compile(transformFileSync(name, { cwd: root }).code, name);
  const exported = require(path.resolve(root, file));
  return exported.__esModule ? exported.default : exported;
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
  let settings;
  try {
    settings = load(settingsFile);
  } catch (error) {
    // The file may need what only bundles have. If it has a mistake, the bundler stops and explains it.
    console.warn(`Cannot check ${settingsFile} for missing fields: ${error.message.split('\n')[0]}`);
    return;
  }
  const missing = settings ? missingIn(settings, load(DEFAULTS)) : ['a default export'];
  if (missing.length > 0) {
    throw new BuildError(`${settingsFile} lacks ${missing.join(', ')}.`);
  }
}
