// Compiles the phones' bundles to Hermes bytecode.

import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import { promisify } from 'node:util';
import { cacheFolder } from '../root.mjs';

const require = createRequire(import.meta.url);
const { composeSourceMaps } = require('metro-source-map');
const run = promisify(execFile);

const COMPILERS = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

function compiler() {
  const file = COMPILERS[process.platform];
  if (!file) {
    throw new Error(`There is no bytecode compiler for ${process.platform}.`);
  }
  return path.join(path.dirname(require.resolve('hermes-compiler/package.json')), 'hermesc', file);
}

/** Compiles `code`, unless the last compilation of `name` had the same code and map. Returns the created files. */
export async function compile(name, { code, map }) {
  const folder = path.join(cacheFolder, 'bytecode', name);
  const source = path.join(folder, 'source.js');
  const [binary, joined, mark] = ['binary', 'joined.map', 'hash'].map((file) => path.join(folder, file));
  const { version } = require('hermes-compiler/package.json');
  const sourceMap = await map();
  const hash = createHash('sha256').update(version).update(code).update(sourceMap).digest('hex');
  if ((await readFile(mark, 'utf8').catch(() => '')) !== hash) {
    await mkdir(folder, { recursive: true });
    // If this build stops halfway, the old hash would belong to new files.
    await rm(mark, { force: true });
    await writeFile(source, code);
    await run(compiler(), ['-O', '-w', '-emit-binary', '-output-source-map', `-out=${binary}`, source], {
      maxBuffer: 1e8,
    });
    const maps = [sourceMap, await readFile(`${binary}.map`, 'utf8')].map((text) => JSON.parse(text));
    await writeFile(joined, JSON.stringify(composeSourceMaps(maps)));
    await writeFile(mark, hash);
  }
  return { binary, map: joined };
}
