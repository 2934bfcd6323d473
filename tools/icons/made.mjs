// What `npm run icons` has made, and from what. The pictures cannot be drawn again for a comparison, because
// another browser draws them slightly differently. So a file keeps the hash of each picture's drawing.

import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from '../root.mjs';
import { svgOf } from './drawings.mjs';
import { pictureList } from './list.mjs';
import { shellIcons } from './shell.mjs';
import { pictures } from './table.mjs';

const scripts = {
  'phone/shell/icons.generated.ts': shellIcons,
  'src/Others/Samples/kit/pictures.generated.ts': pictureList,
};

const hashesFile = path.join(root, 'tools/icons/drawn.generated.json');
const readHashes = () => JSON.parse(readFileSync(hashesFile, 'utf8'));
const hashOf = (picture) =>
  createHash('sha256').update(svgOf(picture, picture.color)).digest('hex').slice(0, 12);

export function writeScripts() {
  for (const [file, makeText] of Object.entries(scripts)) {
    writeFileSync(path.join(root, file), makeText());
  }
}

/** Keeps the hashes of the pictures that have just been drawn. */
export function rememberDrawn(drawn) {
  const before = readHashes();
  const hashes = pictures.map((picture) => [
    picture.name,
    drawn.includes(picture) ? hashOf(picture) : before[picture.name],
  ]);
  writeFileSync(hashesFile, `${JSON.stringify(Object.fromEntries(hashes), null, 2)}\n`);
}

/** The names of the files and pictures that `npm run icons` would change. */
export function findOutdated() {
  const hashes = readHashes();
  return [
    ...Object.keys(scripts).filter((file) => readFileSync(path.join(root, file), 'utf8') !== scripts[file]()),
    ...pictures.filter((picture) => hashes[picture.name] !== hashOf(picture)).map(({ name }) => name),
  ];
}
