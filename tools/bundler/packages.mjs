// Finds the packages that bundles can contain. All others are only for tools. Metro is told to ignore them,
// because it would list their folders, and watch them while the dev server runs.

import { readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from '../root.mjs';

/** Packages that compiled code needs, in addition to the project's dependencies. */
const COMPILED = ['@babel/runtime', 'metro-runtime'];
const PHONES_ONLY = /^(react-native|@sentry\/.*)$/;
const TOOLS =
  /^(@react-native\/(community-cli-plugin|codegen|gradle-plugin)|babel-.*|hermes-compiler|yargs)$/;

/** Returns the project's dependencies, and the dependencies of those. */
function partsOfBundles({ phones }) {
  const { packages } = JSON.parse(readFileSync(path.join(root, 'package-lock.json'), 'utf8'));
  const found = new Set([...Object.keys(packages[''].dependencies), ...COMPILED]);
  for (const name of found) {
    if (TOOLS.test(name) || (!phones && PHONES_ONLY.test(name))) {
      found.delete(name);
    } else {
      for (const next of Object.keys(packages[`node_modules/${name}`]?.dependencies ?? {})) {
        found.add(next);
      }
    }
  }
  return [...found];
}

const literally = (text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Returns patterns for the files that no bundle can contain. */
export function ignoredFiles({ phones }) {
  const own = ['.git', '.cache', 'dist', 'docs'].map((folder) => literally(path.join(root, folder)));
  const parts = partsOfBundles({ phones });
  const scopes = new Set(
    parts.filter((name) => name.startsWith('@')).map((name) => `${path.dirname(name)}$`),
  );
  const allowed = [
    ...parts.map((name) => `${literally(name)}/`),
    ...parts.map((name) => `${literally(name)}$`),
    ...scopes,
  ];
  return [
    new RegExp(`^(${own.join('|')})(/|$)`),
    new RegExp(`^${literally(path.join(root, 'node_modules'))}/(?!${allowed.join('|')})`),
    /node_modules\/react-native\/(ReactAndroid|ReactCommon|React|sdks|scripts|gradle|third-party-podspecs)(\/|$)/,
  ];
}
