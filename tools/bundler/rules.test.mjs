/*
 * Runs the bundle rules on a small import graph held in memory, with no bundler and no files. Each
 * case changes the imports, the platform or a source text. The real `reachableModules` then splits
 * the graph into a base and a business bundle, and the sentences from `findMistakes` are matched
 * against patterns.
 */
import { reachableModules } from './cut.mjs';
import { findMistakes } from './rules.mjs';

const LIB = '/app/node_modules';

/** Returns the mistakes in a small, correct project after `changes` to the imports of some files. */
function mistakesOf(changes = {}, { platform = 'ios', texts = {} } = {}) {
  // An entry in `changes` replaces the whole import list of that file. With `player.ts` importing
  // only `svg/css.js`, the bundle no longer reaches `rows.ts` or `chart`, which leaves a single
  // mistake to find.
  const graph = {
    '/app/platform.ts': [`${LIB}/svg/index.js`, '/app/src/Common/index.ts'],
    '/app/src/Common/index.ts': [],
    [`${LIB}/svg/index.js`]: [],
    '/app/player.ts': ['/app/src/Core/rows.ts', `${LIB}/svg/index.js`, `${LIB}/@babel/runtime/spread.js`],
    '/app/src/Core/rows.ts': ['/app/src/Common/index.ts', `${LIB}/chart/index.js`],
    [`${LIB}/chart/index.js`]: [],
    [`${LIB}/@babel/runtime/spread.js`]: [],
    ...changes,
  };
  // Files that appear only as imports, such as `svg/css.js`, need no entry of their own.
  const uses = (file) => graph[file] ?? [];
  const base = reachableModules('/app/platform.ts', uses);
  return findMistakes({
    parts: [
      { bundle: { name: 'platform', entry: '/app/platform.ts', base: null }, own: base },
      {
        bundle: { name: 'player', entry: '/app/player.ts', base: 'platform' },
        own: reachableModules('/app/player.ts', uses, base),
      },
    ],
    base,
    platform,
    uses,
    textOf: (file) => texts[file] ?? '',
    root: '/app',
  });
}

// Each row holds a title, the changed imports, the settings and one pattern per expected mistake.
// Patterns that end with `$` also pin the import chain.
it.each([
  ['a sound phone', {}, {}, []],
  [
    'business code in the base bundle',
    { '/app/src/Common/index.ts': ['/app/src/Core/rows.ts'] },
    {},
    [/must not reach src\/Core.*: platform\.ts -> src\/Common\/index\.ts -> src\/Core\/rows\.ts$/],
  ],
  [
    'a second part of a library of the base bundle',
    { '/app/player.ts': [`${LIB}/svg/css.js`] },
    {},
    [
      /"player" holds svg, of which the base bundle has another part.*: player\.ts -> node_modules\/svg\/css\.js$/,
    ],
  ],
  [
    'native views outside the base bundle',
    {},
    { texts: { [`${LIB}/chart/index.js`]: 'export default codegenNativeComponent<Props>("Chart")' } },
    [/"player" holds chart, which registers native views/],
  ],
  [
    "the phones' kit in the browser",
    { '/app/player.ts': [`${LIB}/react-native/Libraries/Image.js`] },
    { platform: 'web' },
    [/"player" must not hold a file of react-native: player\.ts -> /],
  ],
])('%s', (_, changes, settings, sentences) => {
  // Comparing whole arrays makes an additional, missing or reordered mistake fail the case.
  expect(mistakesOf(changes, settings)).toEqual(sentences.map((sentence) => expect.stringMatching(sentence)));
});
