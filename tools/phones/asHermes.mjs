// Removes what the phones' engine lacks from Node's globals, so that code which uses it fails here too.

const ITERATOR = 'Object.getPrototypeOf(Object.getPrototypeOf([].values()))';

/** Features that some version of Node has and Hermes lacks. */
const NOT_IN_HERMES = [
  'Array.fromAsync',
  'Array.prototype.toSorted',
  'Atomics',
  'FinalizationRegistry',
  'Intl.DisplayNames',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'Iterator',
  'Map.groupBy',
  'Object.groupBy',
  'SharedArrayBuffer',
  'WebAssembly',
  ...[
    'drop',
    'every',
    'filter',
    'find',
    'flatMap',
    'forEach',
    'map',
    'reduce',
    'some',
    'take',
    'toArray',
  ].map((helper) => `${ITERATOR}.${helper}`),
];

/**
 * Two differences that need more than a deletion: `Symbol.species`, and the flag `v` of regular expressions.
 */
function likeHermes() {
  const NodeSymbol = Symbol;
  const others = Object.getOwnPropertyDescriptors(NodeSymbol);
  delete others.species;
  globalThis.Symbol = Object.defineProperties((description) => NodeSymbol(description), others);
  const NodeRegExp = RegExp;
  const refuse = (flags) => {
    if (String(flags).includes('v')) {
      throw new SyntaxError('Invalid flags');
    }
  };
  globalThis.RegExp = new Proxy(NodeRegExp, {
    apply: (target, self, given) => refuse(given[1]) ?? Reflect.apply(target, self, given),
    construct: (target, given, made) => refuse(given[1]) ?? Reflect.construct(target, given, made),
  });
  NodeRegExp.prototype.constructor = globalThis.RegExp;
}

/** Script that must run first in a new context. */
export const asHermes = `${NOT_IN_HERMES.map((name) => `delete globalThis.${name};`).join('')}(${likeHermes})()`;
