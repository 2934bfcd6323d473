// Writes the modules of a bundle as one script.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';

const require = createRequire(import.meta.url);
const { default: baseJSBundle } = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const { sourceMapStringNonBlocking } = require('metro/private/DeltaBundler/Serializers/sourceMapString');
const { default: bundleToString } = require('metro/private/lib/bundleToString');

const fromRoot = (module) => `/${path.relative(root, module.path).replaceAll(path.sep, '/')}`;
const isLibrary = (module) => module.path.includes('/node_modules/');

/** Returns a virtual module that consists of one line. */
export const oneLine = (name, code) => ({
  path: path.join(root, name),
  dependencies: new Map(),
  getSource: () => Buffer.alloc(0),
  output: [{ type: 'js/script/virtual', data: { code, lineCount: 1, map: [] } }],
});

/**
 * First line of each script. It makes browsers compile all functions while the script loads, in parallel to
 * the page's work. Nearly all functions of a bundle run before the first screen is visible, and compiling
 * them one by one takes much longer.
 */
const COMPILE_ALL = oneLine('__compileAll__', '//# allFunctionsCalledOnLoad');

/**
 * `modules` are the bundle's own modules; `numberOf` also knows those of the base bundle. `runtime` are
 * scripts that run before all modules, and `runFirst` are modules that run before the entry. The source map
 * is created only if it is used.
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
