// How large the bundles are. The base bundle's floor holds the very packages it is made of, and nothing of ours.

import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { numberModules } from '../bundler/cut.mjs';
import { startMetro, usesIn } from '../bundler/metro.mjs';
import { serialize } from '../bundler/serialize.mjs';
import { readBundles } from '../bundles.mjs';

const GOAL = 1.6;

const kilobytes = (bytes) => `${(bytes / 1000).toFixed(0)} kB`;
const sizeOf = (content) => [content.length, gzipSync(content, { level: 9 }).length];

/** A script of the packages that our modules of the base bundle ask for, with the browser kit as it comes. */
async function floor() {
  const metro = startMetro({ phones: false });
  try {
    const base = await metro.graph('web', [readBundles()[0].entry]);
    const isLibrary = (file) => file.includes(`${path.sep}node_modules${path.sep}`);
    const ours = [...base.dependencies.keys()].filter((file) => !isLibrary(file));
    const entries = [...new Set(ours.flatMap(usesIn(base)).filter(isLibrary))];
    const { dependencies } = await metro.graph('web', entries, { plainKit: true });
    const numbers = numberModules(0, dependencies.keys());
    return serialize({
      entry: entries[0],
      modules: [...dependencies.values()],
      numberOf: (module) => numbers.get(module),
      runtime: await metro.runtime('web'),
      dev: false,
    }).code;
  } finally {
    await metro.end();
  }
}

export async function measure({ folders }) {
  const read = (folder, file) => readFileSync(path.join(folder, file));
  const own = sizeOf(read(folders.web, 'bundles/platform.bundle.js'));
  const least = sizeOf(Buffer.from(await floor()));
  const lines = ['minified', 'gzip'].map((name, index) => {
    const ratio = (own[index] / least[index]).toFixed(2);
    return `  ${name.padEnd(9)} ${kilobytes(own[index])}, floor ${kilobytes(least[index])}: ${ratio} times (goal: at most ${GOAL})`;
  });

  const names = readdirSync(path.join(folders.web, 'bundles')).filter((file) => file.endsWith('.js'));
  const rows = names.map((file) => {
    const script = sizeOf(read(folders.web, `bundles/${file}`));
    const bytecode = ['ios', 'android'].map((phone) => read(folders[phone], file.replace('.js', '')).length);
    return [file.replace('.bundle.js', ''), ...[...script, ...bytecode].map(kilobytes)];
  });
  const table = [['bundle', 'minified', 'gzip', 'iOS', 'Android'], ...rows].map(([name, ...sizes]) =>
    ['  ', name.padEnd(24), ...sizes.map((size) => size.padStart(10))].join(''),
  );
  return ['Base bundle in the browser', ...lines, '', 'All bundles', ...table];
}
