// The fonts of the phone in the browser. On a real phone the host provides the fonts that the screens name.
// Here similar open fonts stand in for them.
//
// - Each name has a regular and a bold face. Otherwise the browser would make a blurred bold of its own.
// - Chinese faces contain only the characters in the phone's own texts. A whole face would be three times as
//   large, and a face in a hundred slices, as usual on the web, would slow down every page. Other characters
//   that a user types are drawn in the computer's fonts.
// - "PingFang SC" is the system font. It is used for texts without a font, and for characters that another
//   font lacks.

import { readdirSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { cutFont } from './cut.mjs';

const require = createRequire(import.meta.url);

const BARLOW = 'barlow';
const SANS = 'noto-sans-sc';
const SERIF = 'noto-serif-sc';

/** For each font name, the open font, and its faces: the requested weights and the drawn weight. */
const NAMES = [
  ['DIN-Regular', BARLOW, { '100 400': 400, 500: 500, '600 900': 600 }],
  ['DIN-Medium', BARLOW, { '100 500': 500, '600 900': 600 }],
  ['DIN', BARLOW, { '100 500': 500, '600 900': 600 }],
  ['DIN-Bold', BARLOW, { '100 900': 700 }],
  ['SharpGroteskMedium18', BARLOW, { '100 900': 600 }],
  ['SourceHanSerifCN-Medium', SERIF, { '100 500': 500, '600 900': 700 }],
  ['SourceHanSerifCN-Bold', SERIF, { '100 900': 700 }],
  ['SourceHanSerifCN-Heavy', SERIF, { '100 900': 900 }],
  ['ReeJi-BigRuixain-BlackGB', SANS, { '100 900': 900 }],
  ['PingFang SC', SANS, { '100 400': 400, 500: 500, '600 900': 700 }],
];

// Digits have equal widths, so that running times do not move, and are as tall as the Chinese characters
// beside them. The browser does not load the face for characters outside its range.
const FIGURES = 'font-feature-settings:"tnum";size-adjust:104%;unicode-range:U+0-2FF,U+2000-22FF;';

const faces = NAMES.flatMap(([name, font, weights]) =>
  Object.entries(weights).map(([requested, drawn]) => ({
    name,
    font,
    requested,
    drawn,
    file: `${font}-${drawn}.woff2`,
  })),
);

/** Names of the files for the folder `fonts`. */
export const fontFiles = [...new Set(faces.map(({ file }) => file))];

/** Returns the style sheet with the fonts. `folder` is the path of the font files for the web page. */
export const fontSheet = (folder) =>
  faces
    .map(
      ({ name, font, requested, file }) =>
        `@font-face{font-family:"${name}";font-weight:${requested};font-display:block;` +
        `${font === BARLOW ? FIGURES : ''}src:url(${folder}/${file}) format("woff2")}`,
    )
    .join('\n');

const TEXTS = /^(?!.*\.(test|generated)\.).*\.(tsx?|mjs|css|html)$/;

/** Returns all characters in the sources of the screens, of the phone and of the packaged pictures. */
function charactersInUse() {
  const found = new Set(Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)));
  for (const folder of ['src', 'phone', 'tools/icons']) {
    const place = fileURLToPath(new URL(`../../${folder}/`, import.meta.url));
    for (const file of readdirSync(place, { recursive: true }).filter((name) => TEXTS.test(name))) {
      for (const [character] of readFileSync(place + file, 'utf8').matchAll(/[^\0-\x7f]/gu)) {
        found.add(character);
      }
    }
  }
  return found;
}

const fileOf = (font, part, weight, type) =>
  require.resolve(`@fontsource/${font}/files/${font}-${part}-${weight}-normal.${type}`);

let characters = new Set();
let knowsTexts = false;
const made = new Map();

async function make(name) {
  const { font, drawn } = faces.find(({ file }) => file === name);
  return font === BARLOW
    ? readFile(fileOf(font, 'latin', drawn, 'woff2'))
    : cutFont(fileOf(font, 'chinese-simplified', drawn, 'woff'), characters);
}

/** Returns the content of a font file. */
export function fontFile(name) {
  if (!knowsTexts) {
    const now = charactersInUse();
    if ([...now].some((character) => !characters.has(character))) {
      characters = now;
      made.clear();
    }
    knowsTexts = true;
  }
  if (!made.has(name)) {
    made.set(name, make(name));
  }
  return made.get(name);
}

/** Call this after a source file has changed: its texts may contain new characters. */
export function invalidateFonts() {
  knowsTexts = false;
}
