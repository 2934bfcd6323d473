// Builds all bundles of a platform from one module graph, so that every module is transformed only once.

import { BASE, readBundles } from '../bundles.mjs';
import { root } from '../root.mjs';
import { numberModules, reachableModules } from './cut.mjs';
import { BuildError } from './errors.mjs';
import { usesIn } from './metro.mjs';
import { fingerprint, publishNumbering, requireNumbering } from './numbering.mjs';
import { findMistakes } from './rules.mjs';
import { oneLine, serialize } from './serialize.mjs';

/**
 * The pattern is tested against the paths of a bundle's own modules. A bundle whose base already
 * holds this file therefore gets an empty `runFirst`.
 */
const INITIALIZE = /\/react-native\/Libraries\/Core\/InitializeCore\.js$/;

/**
 * Returns the graph and, for each bundle, `{ bundle, fileName, modules, write }`. `bundles` must start with
 * the base bundle. Throws an error with all mistakes if a bundle contains something that it must not.
 */
export async function buildPlatform(metro, platform, bundles) {
  const entries = bundles.map((bundle) => bundle.entry);
  const graph = await metro.graph(platform, entries).catch((error) => {
    throw new BuildError(error);
  });
  const uses = usesIn(graph);
  const runtime = await metro.runtime(platform);
  // The first entry defines what counts as shared. Modules reachable from it are left out of `own`
  // for each bundle that has a base, so another order would subtract the wrong set.
  const base = reachableModules(bundles[0].entry, uses);
  const baseNumbers = numberModules(bundles[0].range, base);

  const parts = bundles.map((bundle) => ({
    bundle,
    own: reachableModules(bundle.entry, uses, bundle.base ? base : undefined),
  }));
  const textOf = (file) => graph.dependencies.get(file).getSource().toString();
  // The check comes before any `write` exists, so a mistake stops the build before a script is
  // serialized or a numbering is published.
  const mistakes = findMistakes({ parts, base, platform, uses, textOf, root });
  if (mistakes.length > 0) {
    throw new BuildError(mistakes.join('\n'));
  }

  // The names come from the whole table, not from `bundles`, so the mark does not depend on which
  // bundles this call builds.
  const bundleNames = readBundles().map(({ name }) => name);
  const mark = fingerprint({ base, textOf, root, bundleNames });
  // There are three cases. A bundle with a base only requires the numbering, because the base
  // bundle brings the runtime. The base bundle publishes the numbering and then adds the runtime.
  // A script without a base, such as `host`, gets the runtime alone.
  const scriptsBefore = (bundle) => {
    if (bundle.base) {
      return [oneLine('__numbering__', requireNumbering(mark, bundle.name))];
    }
    return bundle.name === BASE ? [oneLine('__numbering__', publishNumbering(mark)), ...runtime] : runtime;
  };

  const scripts = parts.map(({ bundle, own }) => {
    // For the web, `host` becomes `host.js` and `platform` becomes `platform.bundle.js`. For iOS,
    // the latter is `platform.bundle`.
    const fileName =
      bundle.folder === 'phone'
        ? `${bundle.name}.js`
        : `${bundle.name}.bundle${platform === 'web' ? '.js' : ''}`;
    const numbers = numberModules(bundle.range, own);
    const modules = [...own].map((module) => graph.dependencies.get(module));
    return {
      bundle,
      fileName,
      modules,
      // Serializing waits until the caller asks for it, and each call does it again.
      write: () =>
        serialize({
          entry: bundle.entry,
          modules,
          // A module may import one that only the base bundle holds. That one is missing from
          // `numbers`, so its number comes from `baseNumbers`.
          numberOf: (module) => numbers.get(module) ?? baseNumbers.get(module),
          runtime: scriptsBefore(bundle),
          runFirst: [...own].filter((module) => INITIALIZE.test(module)),
          compileAll: platform === 'web' && bundle.folder === 'bundles',
          dev: metro.dev,
          mapName: `${fileName}.map`,
        }),
    };
  });
  return { graph, scripts };
}
