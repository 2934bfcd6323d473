// Sizes of the bundles. The floor of the base bundle is a bundle with the same packages and none of our code.

import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { numberModules } from '../bundler/cut.mjs';
import { startMetro } from '../bundler/metro.mjs';
import { serialize } from '../bundler/serialize.mjs';
import { readBundles } from '../bundles.mjs';
import { kilobytes, row, verdict } from './shared/figures.mjs';
import { openGlass } from './shared/glass.mjs';

const GOAL = 1.25;

const sizeOf = (content) => [content.length, gzipSync(content, { level: 9 }).length];

/** Returns the size of a base bundle without our own modules. */
async function floor() {
  const metro = startMetro({ phones: false });
  try {
    const entry = readBundles()[0].entry;
    const { dependencies } = await metro.graph('web', [entry]);
    const numbers = numberModules(0, dependencies.keys());
    return serialize({
      entry,
      modules: [...dependencies.values()].filter(({ path }) => path.includes('/node_modules/')),
      numberOf: (module) => numbers.get(module),
      runtime: await metro.runtime('web'),
      dev: false,
    }).code;
  } finally {
    await metro.end();
  }
}

/** Returns the packages in a bundle, by its source map. The compiler's helpers are in all bundles. */
function librariesOf(map) {
  const names = JSON.parse(map).sources.map((file) => /.*node_modules\/((@[^/]+\/)?[^/]+)/.exec(file)?.[1]);
  return [...new Set(names)].filter((name) => name && name !== '@babel/runtime');
}

/** Returns screens that a bundle registers by mistake: an import has included them. */
async function strayScreens(browser, address, { name, screens }) {
  const { page } = await openGlass(browser, address);
  await page.addScriptTag({ url: `${address}/bundles/${name}.bundle.js` });
  const registered = await page.evaluate(() => orviaKit.registered());
  await page.close();
  return registered.filter((screen) => !screens.includes(screen));
}

export async function* measure({ folders, browser, address }) {
  const read = (folder, file) => readFileSync(path.join(folder, file));
  const own = sizeOf(read(folders.web, 'bundles/platform.bundle.js'));
  const least = sizeOf(Buffer.from(await floor()));
  yield `Base bundle in the browser (goal: at most ${GOAL} times the floor)`;
  yield row('', ['size', 'floor', 'times']);
  for (const [index, name] of ['minified', 'gzip'].entries()) {
    const ratio = own[index] / least[index];
    yield row(name, [kilobytes(own[index]), kilobytes(least[index]), ratio.toFixed(2)]) +
      verdict(ratio <= GOAL);
  }

  yield '\nAll bundles (goal: no screen of another bundle in any)';
  yield `${row('', ['minified', 'gzip', 'iOS', 'Android'])}  libraries and screens of others`;
  for (const bundle of readBundles().filter(({ phones }) => phones)) {
    const file = `bundles/${bundle.name}.bundle.js`;
    const bytecode = ['ios', 'android'].map((phone) => read(folders[phone], `${bundle.name}.bundle`).length);
    const sizes = [...sizeOf(read(folders.web, file)), ...bytecode].map(kilobytes);
    const libraries = bundle.base ? librariesOf(read(folders.web, `${file}.map`)) : [];
    const strays = bundle.base ? await strayScreens(browser, address, bundle) : [];
    const line = `${row(bundle.name, sizes)}  ${[...libraries, ...strays].join(', ')}`;
    yield line.trimEnd() + verdict(strays.length === 0);
  }
}
