// What a bundle may hold. Every mistake gets one clear sentence that ends with the way the module came in.

import path from 'node:path';
import { wayTo } from './cut.mjs';

const LIBRARY = /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)\//;

/** Helpers of the compiler: they keep nothing, so copies do no harm. */
const HARMLESS = new Set(['@babel/runtime']);

const REGISTERS_VIEWS = /\b(codegenNativeComponent|requireNativeComponent)\s*(<[^(]*>)?\s*\(/;

/** The package that a file belongs to; undefined for a file of ours. */
const libraryOf = (file) => LIBRARY.exec(file)?.[1];

/**
 * `parts` are `{ bundle, own }`, the base bundle first; `base` are its modules. `uses` gives the modules a module uses,
 * `textOf` a module's source.
 */
export function findMistakes({ parts, base, platform, uses, textOf, root }) {
  const shown = (file) => path.relative(root, file);
  const cameIn = (bundle, wanted) => wayTo(bundle.entry, wanted, uses).map(shown).join(' -> ');
  const shared = new Set([...base].map(libraryOf));

  function inBase(bundle, own) {
    const isCore = (file) => shown(file).startsWith('src/Core/');
    return [...own].some(isCore)
      ? [
          `The base bundle must not reach src/Core, which every bundle holds for itself: ${cameIn(bundle, isCore)}`,
        ]
      : [];
  }

  /** In the browser everything takes the UI kit from phone/kit. */
  function inBrowser(bundle, own) {
    const isPhoneKit = (file) => libraryOf(file) === 'react-native';
    return [...own].some(isPhoneKit)
      ? [`The browser's "${bundle.name}" must not hold a file of react-native: ${cameIn(bundle, isPhoneKit)}`]
      : [];
  }

  function inBusiness(bundle, own) {
    const found = new Map();
    for (const file of own) {
      const library = libraryOf(file);
      const subject = library ?? shown(file);
      if (found.has(subject) || HARMLESS.has(library)) {
        continue;
      }
      const reason =
        (shared.has(library) && library && 'of which the base bundle has another part') ||
        (REGISTERS_VIEWS.test(textOf(file)) && 'which registers native views');
      if (reason) {
        const way = cameIn(bundle, (other) => other === file);
        found.set(subject, `"${bundle.name}" holds ${subject}, ${reason}; platform.ts must bring it: ${way}`);
      }
    }
    return [...found.values()];
  }

  return parts.flatMap(({ bundle, own }, index) => [
    ...(index === 0 ? inBase(bundle, own) : []),
    ...(platform === 'web' ? inBrowser(bundle, own) : []),
    ...(bundle.base ? inBusiness(bundle, own) : []),
  ]);
}
