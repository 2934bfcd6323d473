// The only module that calls Metro: it manages files, workers and module graphs.

import { createRequire } from 'node:module';
import { metroConfig } from './config.mjs';
import { printBuildErrors } from './errors.mjs';
import { checkSettings } from './settings.mjs';

const require = createRequire(import.meta.url);
const { default: Server } = require('metro/private/Server');
const { default: getPrependedScripts } = require('metro/private/lib/getPrependedScripts');

/** Phones get bytecode, which is compiled from code that is not minified. */
function transformOptions(platform, dev) {
  return {
    customTransformOptions: {},
    dev,
    minify: !dev && platform === 'web',
    platform,
    type: 'module',
    unstable_transformProfile: platform === 'web' ? 'default' : 'hermes-stable',
  };
}

export function startMetro({ watch = false, dev = false, ...settings } = {}) {
  printBuildErrors();
  checkSettings();
  // Workers inherit the options of this process. With `node -e` each worker would run the script again and
  // start further workers.
  process.execArgv = [];
  const config = metroConfig(settings);
  const server = new Server(config, { watch });
  const bundler = server.getBundler();
  const graphs = bundler.getDeltaBundler();
  const resolverOptions = { customResolverOptions: {}, dev };
  const runtimes = new Map();

  return {
    dev,
    end: () => server.end(),
    watcher: async () => {
      await bundler.ready();
      return bundler.getBundler().getWatcher();
    },
    /**
     * Returns one graph with all modules that the entries reach. Meanwhile `onProgress` is called with the
     * numbers of files that are compiled, and that have been found so far.
     */
    graph: (platform, entries, onProgress = null) =>
      bundler.buildGraphForEntries(entries, transformOptions(platform, dev), resolverOptions, {
        onProgress,
        shallow: false,
        lazy: false,
      }),
    /** Updates a graph after file changes. Returns whether anything has changed. */
    async refresh(graph) {
      const { added, modified, deleted } = await graphs.getDelta(graph, { reset: false, shallow: false });
      return added.size + modified.size + deleted.size > 0;
    },
    drop: (graph) => graphs.endGraph(graph),
    /** Scripts that run before the first module: the module table and, on phones, polyfills. */
    runtime(platform) {
      if (!runtimes.has(platform)) {
        const options = transformOptions(platform, dev);
        runtimes.set(
          platform,
          getPrependedScripts(config, options, resolverOptions, bundler.getBundler(), graphs),
        );
      }
      return runtimes.get(platform);
    },
  };
}

/** Returns the function with which `cut.mjs` reads the dependencies of a module. */
export function usesIn(graph) {
  return (module) =>
    [...graph.dependencies.get(module).dependencies.values()]
      .map((dependency) => dependency.absolutePath)
      .filter((file) => file != null);
}
