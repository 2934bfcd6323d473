// Builds each bundle when a page requests it. Every bundle has a module graph of its own, so a mistake in one
// screen does not affect the others. They share the cache of transformed modules.

import { numberModules, reachableModules } from '../bundler/cut.mjs';
import { usesIn } from '../bundler/metro.mjs';
import { serialize } from '../bundler/serialize.mjs';
import { readBundles, readScripts } from '../bundles.mjs';

const PLATFORM = 'web';

export function devBundles(metro, onProgress) {
  const live = new Map();
  const failed = new Set();
  /** Progress of the bundles that are being built for the first time. */
  const building = new Set();

  /**
   * Returns the range of the bundle's row: a page that stays open while the server restarts knows those numbers.
   * If another bundle has that range, because rows have been added since, returns the next one that is free.
   */
  function freeRange({ range }) {
    const isTaken = [...live.values()].some((state) => state.range === range);
    return isTaken ? freeRange({ range: range + 1 }) : range;
  }

  function start(bundle) {
    const progress = { name: bundle.name, built: 0, found: 1 };
    building.add(progress);
    // Metro also calls this later, when it updates the graph after file changes.
    const graph = metro.graph(PLATFORM, [bundle.entry], (built, found) => {
      Object.assign(progress, { built, found });
      onProgress();
    });
    const end = () => {
      building.delete(progress);
      onProgress();
    };
    graph.then(end, end);
    const range = freeRange(bundle);
    const state = { graph, version: 0, announced: 0, range, numbers: new Map(), script: null };
    live.set(bundle.name, state);
    graph.catch(() => live.delete(bundle.name));
    return state;
  }

  async function refresh(state) {
    const graph = await state.graph;
    if (await metro.refresh(graph)) {
      state.version += 1;
    }
    return graph;
  }

  async function current(bundle) {
    const state = live.get(bundle.name) ?? start(bundle);
    const graph = await refresh(state);
    numberModules(state.range, graph.dependencies.keys(), state.numbers);
    return { state, graph };
  }

  async function build(bundle, fileName) {
    const { state, graph } = await current(bundle);
    const base = bundle.base ? await current(readBundles()[0]) : null;
    const version = `${state.version}.${base?.state.version}`;
    if (state.script?.version !== version) {
      const shared = new Set(base?.graph.dependencies.keys());
      const script = serialize({
        entry: bundle.entry,
        modules: [...reachableModules(bundle.entry, usesIn(graph), shared)].map((module) =>
          graph.dependencies.get(module),
        ),
        numberOf: (module) => (shared.has(module) ? base.state.numbers : state.numbers).get(module),
        runtime: bundle.base ? [] : await metro.runtime(PLATFORM),
        compileAll: bundle.folder === 'bundles',
        dev: metro.dev,
        mapName: `${fileName}.map`,
      });
      state.script = { version, ...script };
    }
    return state.script;
  }

  return {
    /** Returns the script at `folder/fileName`. Null if there is no such bundle. */
    async script(folder, fileName) {
      const name = fileName.replace(/(\.bundle)?\.js$/, '');
      const bundle = [...readBundles(), ...readScripts()].find(
        (row) => row.name === name && row.folder === folder,
      );
      try {
        return bundle ? await build(bundle, fileName) : null;
      } catch (error) {
        failed.add(name);
        throw error;
      }
    },
    /** Returns the bundles that are being built for the first time: `{ name, built, found }`, in files. */
    progress: () => [...building],
    /** Returns the names of the bundles that have changed, after files were edited. */
    async outdated() {
      const names = new Set(failed);
      failed.clear();
      for (const [name, state] of live) {
        const broken = await refresh(state).then(
          () => false,
          () => true,
        );
        if (broken || state.version !== state.announced) {
          names.add(name);
        }
        state.announced = state.version;
      }
      return [...names];
    },
  };
}
