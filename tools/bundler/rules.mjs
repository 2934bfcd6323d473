// Checks what bundles contain. Each mistake is one sentence that ends with the chain of imports.

import path from 'node:path';
import { shortestPath } from './cut.mjs';

const LIBRARY = /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)\//;

/** Helpers of the compiler. They have no state, so several copies do no harm. */
const HARMLESS = new Set(['@babel/runtime']);

const REGISTERS_VIEWS = /\b(codegenNativeComponent|requireNativeComponent)\s*(<[^(]*>)?\s*\(/;

/** Returns the package that a file belongs to. Undefined for our own files. */
const libraryOf = (file) => LIBRARY.exec(file)?.[1];

/**
 * `parts` are `{ bundle, own }`, the base bundle first. `base` contains the base bundle's modules. `uses`
 * returns the dependencies of a module, `textOf` its source code.
 */
export function findMistakes({ parts, base, platform, uses, textOf, root }) {
  const shown = (file) => path.relative(root, file);
  const importChain = (bundle, wanted) => shortestPath(bundle.entry, wanted, uses).map(shown).join(' -> ');
  const shared = new Set([...base].map(libraryOf));

  function inBase(bundle, own) {
    const isCore = (file) => shown(file).startsWith('src/Core/');
    return [...own].some(isCore)
      ? [
          `The base bundle must not reach src/Core, which every bundle holds for itself: ${importChain(bundle, isCore)}`,
        ]
      : [];
  }

  /** In the browser, all modules must import the UI kit from phone/kit. */
  function inBrowser(bundle, own) {
    const isPhoneKit = (file) => libraryOf(file) === 'react-native';
    return [...own].some(isPhoneKit)
      ? [
          `The browser's "${bundle.name}" must not hold a file of react-native: ${importChain(bundle, isPhoneKit)}`,
        ]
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
        const chain = importChain(bundle, (other) => other === file);
        found.set(
          subject,
          `"${bundle.name}" holds ${subject}, ${reason}; platform.ts must bring it: ${chain}`,
        );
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
