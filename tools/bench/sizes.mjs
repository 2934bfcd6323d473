// How large the bundles are. The base bundle's floor holds the very packages it is made of, and nothing of ours.

import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { numberModules } from '../bundler/cut.mjs';
import { startMetro } from '../bundler/metro.mjs';
import { serialize } from '../bundler/serialize.mjs';
import { readBundles } from '../bundles.mjs';

const GOAL = 1.25;

const kilobytes = (bytes) => `${(bytes / 1000).toFixed(0)} kB`;
const sizeOf = (content) => [content.length, gzipSync(content, { level: 9 }).length];

/** The base bundle without our own modules. */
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

export async function* measure({ folders }) {
  const read = (folder, file) => readFileSync(path.join(folder, file));
  const own = sizeOf(read(folders.web, 'bundles/platform.bundle.js'));
  const least = sizeOf(Buffer.from(await floor()));
  const lines = ['minified', 'gzip'].map((name, index) => {
    const ratio = (own[index] / least[index]).toFixed(2);
    return `  ${name.padEnd(9)} ${kilobytes(own[index])}, floor ${kilobytes(least[index])}: ${ratio} times (goal: at most ${GOAL})`;
  });

  const rows = readBundles()
    .filter(({ phones }) => phones)
    .map(({ name }) => {
      const script = sizeOf(read(folders.web, `bundles/${name}.bundle.js`));
      const bytecode = ['ios', 'android'].map((phone) => read(folders[phone], `${name}.bundle`).length);
      return [name, ...[...script, ...bytecode].map(kilobytes)];
    });
  const table = [['bundle', 'minified', 'gzip', 'iOS', 'Android'], ...rows].map(([name, ...sizes]) =>
    ['  ', name.padEnd(24), ...sizes.map((size) => size.padStart(10))].join(''),
  );
  yield* ['Base bundle in the browser', ...lines, '', 'All bundles', ...table];
}
