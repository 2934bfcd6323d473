// Converts the characters on covers and avatars to outlines, because pictures cannot use the page's fonts.
// Run it after adding a cover title or a name: node phone/server/glyphs/make.mjs

import { readFileSync, writeFileSync } from 'node:fs';
import { openFont } from './font.mjs';

const here = (path) => new URL(path, import.meta.url);
/**
 * Keeps the table rows of a data file, which start with a number or an id such as a143, and splits
 * them at the bars, so column 1 is the cover title or the name.
 */
const rows = (path) =>
  readFileSync(here(path), 'utf8')
    .split('\n')
    .filter((line) => /^a?\d+\|/.test(line))
    .map((line) => line.split('|'));

/**
 * The set drops repeated characters. Names give just their last character, because an avatar shows
 * no other.
 */
const characters = new Set([
  ...rows('../data/albums.ts').flatMap(([, cover]) => [...cover]),
  ...[...readFileSync(here('../data/books.ts'), 'utf8').matchAll(/title: '(.+)'/g)].flatMap(([, title]) => [
    ...title,
  ]),
  ...rows('../data/people.ts').map(([, name]) => [...name].at(-1)),
]);

// Numbers are written with 92 printable characters: one character for -40 to 39, two for -552 to 551.
const DIGITS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i))
  .filter((character) => !'`$\\'.includes(character))
  .join('');
const EM = 500;

function write(number) {
  if (number >= -40 && number < 40) {
    return DIGITS[number + 40];
  }
  // The first digit is 80 to 91 here but below 80 in the short form, so a reader can tell the
  // lengths apart: 100 becomes digits 87 and 8.
  return DIGITS[80 + Math.floor((number + 552) / 92)] + DIGITS[(number + 552) % 92];
}

function outline(contours) {
  let [x, y, text] = [0, 0, ''];
  for (const points of contours) {
    text += write(points.length);
    for (let i = 0; i < points.length; i += 6) {
      // Packs the on-curve flags of up to six points into one digit below 64: on, off, on gives 1
      // + 4 = 5.
      text +=
        DIGITS[points.slice(i, i + 6).reduce((bits, point, bit) => bits | (point.on ? 1 << bit : 0), 0)];
    }
    for (const point of points) {
      // Flips y, since fonts count upwards and SVG downwards. Positions are rounded before they
      // are subtracted, so rounding errors do not add up along a contour.
      const [nextX, nextY] = [point.x, -point.y].map((value) => Math.round((value * EM) / 1000));
      text += write(nextX - x) + write(nextY - y);
      [x, y] = [nextX, nextY];
    }
  }
  return text;
}

const font = openFont(
  here(
    '../../../node_modules/@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff',
  ),
);
const lines = [...characters].sort().map((character) => {
  const contours = font(character);
  if (!contours) {
    throw new Error(`The font has no "${character}".`);
  }
  return character + outline(contours);
});
// The numbers need no escaping in the template literal, because DIGITS leaves out the backtick,
// the dollar sign and the backslash.
writeFileSync(
  here('./outlines.generated.ts'),
  `// Made by make.mjs from Noto Serif SC Bold, under the SIL Open Font License 1.1.\nexport const OUTLINES = \`\n${lines.join('\n')}\n\`;\n`,
);
console.log(`${lines.length} characters`);
