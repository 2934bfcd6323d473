// Writes the list of all packaged pictures for the samples screen. Those with
// `isTinted` get their colour from the code.

import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from '../root.mjs';
import { INK, pictures } from './table.mjs';

export function writePictureList() {
  const rows = pictures.map(
    ({ name, group, color }) =>
      `  { name: '${name}', group: '${group}', isTinted: ${color === INK}, picture: require('assets/${name}.png') },\n`,
  );
  writeFileSync(
    path.join(root, 'src/Others/Samples/kit/pictures.generated.ts'),
    `// Made by "npm run icons" from tools/icons/table.mjs.\nexport const pictures = [\n${rows.join('')}];\n`,
  );
}
