// Writes the modules of one bundle as a script.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';

const require = createRequire(import.meta.url);
const { default: baseJSBundle } = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const { sourceMapStringNonBlocking } = require('metro/private/DeltaBundler/Serializers/sourceMapString');
const { default: bundleToString } = require('metro/private/lib/bundleToString');

const fromRoot = (module) => `/${path.relative(root, module.path).replaceAll(path.sep, '/')}`;
const isLibrary = (module) => module.path.includes('/node_modules/');

/** A script of one line that has no file. */
export const oneLine = (name, code) => ({
  path: path.join(root, name),
  dependencies: new Map(),
  getSource: () => Buffer.alloc(0),
  output: [{ type: 'js/script/virtual', data: { code, lineCount: 1, map: [] } }],
});

/**
 * A first line that has browsers compile all functions while the script arrives, beside the page's own work. In a bundle
 * nearly all of them run before the first screen shows, and one by one they take much longer.
 */
const COMPILE_ALL = oneLine('__compileAll__', '//# allFunctionsCalledOnLoad');

/**
 * `modules` are the bundle's own; `numberOf` knows those of the base bundle as well. `runtime` are the scripts that run
 * before them, `runFirst` the modules to run before the entry. The map is made when asked for.
 */
export function serialize({
  entry,
  modules,
  numberOf,
  runtime = [],
  runFirst = [],
  compileAll,
  dev,
  mapName,
}) {
  const first = compileAll ? [COMPILE_ALL, ...runtime] : runtime;
  const bundle = baseJSBundle(
    entry,
    first,
    { dependencies: new Map(modules.map((module) => [module.path, module])) },
    {
      asyncRequireModulePath: '',
      createModuleId: numberOf,
      dev,
      getRunModuleStatement: (number) => `__r(${number});`,
      globalPrefix: '',
      includeAsyncPaths: false,
      inlineSourceMap: false,
      modulesOnly: false,
      processModuleFilter: () => true,
      projectRoot: root,
      runBeforeMainModule: runFirst,
      runModule: true,
      serverRoot: root,
      shouldAddToIgnoreList: isLibrary,
      sourceMapUrl: mapName,
      sourceUrl: null,
      getSourceUrl: fromRoot,
    },
  );
  const inOrder = [...modules].sort((one, other) => numberOf(one.path) - numberOf(other.path));
  return {
    code: bundleToString(bundle).code,
    map: () =>
      sourceMapStringNonBlocking([...first, ...inOrder], {
        excludeSource: false,
        processModuleFilter: () => true,
        shouldAddToIgnoreList: isLibrary,
        getSourceUrl: fromRoot,
      }),
  };
}
