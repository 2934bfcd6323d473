// The fonts of the browser phone. On a phone the host brings the fonts that the screens name; here open ones of the
// same character stand under those names.
//
// - A name has a regular and a bold face, or the browser smears one into the other.
// - Chinese faces hold the characters that the phone's own texts are made of. A whole face is three times as large, and
//   one in a hundred slices, as web fonts usually come, slows down every page. What else a person types is drawn in the
//   computer's own fonts.
// - "PingFang SC" is the phone's own face, for all texts that name no font and for the characters that a named font lacks.

import { readdirSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { cutFont } from './cut.mjs';

const require = createRequire(import.meta.url);

const BARLOW = 'barlow';
const SANS = 'noto-sans-sc';
const SERIF = 'noto-serif-sc';

/** Given name, open font, and per face: the weights asked for, and the weight that is drawn. */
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

// Ticking times stand still, and figures are as tall as the Chinese characters beside them. Where the face lacks a
// character nobody waits for it.
const FIGURES = 'font-feature-settings:"tnum";size-adjust:104%;unicode-range:U+0-2FF,U+2000-22FF;';

const faces = NAMES.flatMap(([name, font, weights]) =>
  Object.entries(weights).map(([asked, drawn]) => ({
    name,
    font,
    asked,
    drawn,
    file: `${font}-${drawn}.woff2`,
  })),
);

/** The files that belong into the folder `fonts`. */
export const fontFiles = [...new Set(faces.map(({ file }) => file))];

/** The style rules that give the given names their files; `folder` is where a page finds them. */
export const fontSheet = (folder) =>
  faces
    .map(
      ({ name, font, asked, file }) =>
        `@font-face{font-family:"${name}";font-weight:${asked};font-display:block;` +
        `${font === BARLOW ? FIGURES : ''}src:url(${folder}/${file}) format("woff2")}`,
    )
    .join('\n');

const TEXTS = /^(?!.*\.(test|generated)\.).*\.(tsx?|mjs|css|html)$/;

/** All characters in the sources of the screens, of the phone with its sample world and of the packaged pictures. */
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

/** The content of one of the files. */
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

/** There may be characters now that the fonts lack. */
export function textsHaveChanged() {
  knowsTexts = false;
}
