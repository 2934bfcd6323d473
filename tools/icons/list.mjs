// The list of all packaged pictures for the samples screen. Those with `isTinted` get their colour from the
// code.

import { INK, pictures } from './table.mjs';

export function pictureList() {
  const rows = pictures.map(
    ({ name, group, color }) =>
      `  { name: '${name}', group: '${group}', isTinted: ${color === INK}, picture: require('assets/${name}.png') },\n`,
  );
  return `// Made by "npm run icons" from tools/icons/table.mjs.\nexport const pictures = [\n${rows.join('')}];\n`;
}
