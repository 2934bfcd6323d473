// All packaged pictures in a list, for the sheet of samples. A picture of the ink is one that the code tints.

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
