// Builds all bundles of the given platforms and writes them as files.

import { cp, mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fontFile, fontFiles } from '../../phone/fonts/fonts.mjs';
import { readBundles, readScripts } from '../bundles.mjs';
import { PAGES, pageText } from '../web/pages.mjs';
import { compile } from './bytecode.mjs';
import { startMetro } from './metro.mjs';
import { picturesOf } from './pictures.mjs';
import { buildPlatform } from './platform.mjs';
import { settingsFile } from './settings.mjs';

/**
 * Names may contain subfolders, such as `fonts/...`, so the parent folder is created for each
 * file.
 */
async function put(folder, name, content) {
  const file = path.join(folder, name);
  await mkdir(path.dirname(file), { recursive: true });
  await writeFile(file, content);
}

async function copyAll(folder, files) {
  await Promise.all(files.map(({ from, to }) => cp(from, path.join(folder, to))));
}

/**
 * The browser gets the code and its map as they are. Phones get files that `compile` keeps in its
 * cache folder, so these are copied and not moved: the next build may use them again.
 */
async function writeScript(folder, platform, { bundle, fileName, write }) {
  const { code, map } = write();
  if (platform === 'web') {
    await put(folder, `${bundle.folder}/${fileName}`, code);
    await put(folder, `${bundle.folder}/${fileName}.map`, await map());
    return;
  }
  const made = await compile(`${platform}/${bundle.name}`, { code, map });
  await copyAll(folder, [
    { from: made.binary, to: fileName },
    { from: made.map, to: `${fileName}.map` },
  ]);
}

/** Writes the pages and fonts of the phone in the browser. */
async function writeSite(folder) {
  for (const [address, file] of Object.entries(PAGES)) {
    // The address is joined without a separator, so it must be empty or end with a slash: `glass/`
    // becomes `glass/index.html`.
    await put(folder, `${address}index.html`, pageText(file));
  }
  await Promise.all(fontFiles.map(async (name) => put(folder, `fonts/${name}`, await fontFile(name))));
}

/** Returns the bundles of a platform. */
function rowsFor(platform, forTests) {
  return platform === 'web'
    ? [...readBundles(), ...readScripts()].filter(({ tests }) => forTests || !tests)
    : readBundles().filter(({ phones }) => phones);
}

/**
 * `folders` maps each platform to its folder. `testsFolder` is for bundles that only tests need; without it
 * they are not built.
 */
export async function buildAll({ folders, testsFolder = null, log = () => {} }) {
  log(`Settings: ${settingsFile}`);
  const metro = startMetro();
  const compiling = [];
  try {
    if (testsFolder) {
      await rm(testsFolder, { recursive: true, force: true });
    }
    for (const [platform, folder] of Object.entries(folders)) {
      const started = Date.now();
      const web = platform === 'web';
      // `testsFolder` also serves as the flag here: when it is null, no bundle marked `tests` gets
      // through, so the target below is never null.
      const { graph, scripts } = await buildPlatform(metro, platform, rowsFor(platform, testsFolder));
      // The old output is removed only after the platform has been built, so an error in the code
      // leaves the previous files in place.
      await rm(folder, { recursive: true, force: true });
      for (const script of scripts) {
        const target = script.bundle.tests ? testsFolder : folder;
        await copyAll(
          target,
          await picturesOf(new Map(script.modules.map((module) => [module.path, module])), platform),
        );
        const writing = writeScript(target, platform, script);
        // Browser files are written one script at a time. The phones' scripts are only collected,
        // so their bytecode compiles while the loop goes on to the next platform.
        await (web ? writing : compiling.push(writing));
      }
      if (web) {
        await writeSite(folder);
      }
      // Even for phones, `write()` and `map()` have been called by now, because `writeScript` and
      // `compile` reach them before their first await.
      metro.drop(graph);
      log(`${platform}: ${scripts.length} bundles, ${((Date.now() - started) / 1000).toFixed(1)} s`);
    }
    // Has to come before the end of the `try`: it waits for the phones' files and turns a failed
    // compilation into a failed build.
    await Promise.all(compiling);
  } finally {
    await metro.end();
  }
}
