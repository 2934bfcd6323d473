// The fonts of the browser phone. On a phone the host brings the fonts that the screens name; here open ones of the
// same character stand under those names.
//
//   const { css, files } = fontFaces();
//
// `css` belongs at `/fonts/fonts.css`; each file, `from` its place on the disk, belongs `to` that name beside it.
//
// - A name has a regular and a bold face, or the browser smears one into the other.
// - Chinese faces are cut into slices by the characters they hold; a page loads the slices it shows.
// - "PingFang SC" is the phone's own face, for all texts that name no font and for the characters that a named font lacks.

import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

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

// Ticking times stand still, and figures are as tall as the Chinese characters beside them.
const FIGURES = 'font-feature-settings:"tnum";size-adjust:104%;';

/** The slices of an open font at one weight: file name and the characters it holds. */
function slices(font, weight) {
  const sheet = readFileSync(require.resolve(`@fontsource/${font}/${weight}.css`), 'utf8');
  return [...sheet.matchAll(/url\(\.\/files\/([\w-]+\.woff2)\)[^}]*?unicode-range:\s*([^;]+);/g)].map(
    ([, file, range]) => ({ font, file, range }),
  );
}

/** The Chinese faces set the dot "·" a whole character wide; this one is as narrow as it is written. */
function narrowDot(weight) {
  return { font: 'noto-sans', file: `noto-sans-latin-${weight}-normal.woff2`, range: 'U+B7' };
}

export function fontFaces() {
  const rules = [];
  const files = new Map();
  for (const [name, font, faces] of NAMES) {
    for (const [weights, drawn] of Object.entries(faces)) {
      const parts = font === BARLOW ? slices(font, drawn) : [...slices(font, drawn), narrowDot(drawn)];
      for (const part of parts) {
        files.set(
          part.file,
          path.join(path.dirname(require.resolve(`@fontsource/${part.font}/400.css`)), 'files', part.file),
        );
        rules.push(
          `@font-face{font-family:"${name}";font-weight:${weights};font-display:block;` +
            `${font === BARLOW ? FIGURES : ''}src:url(${part.file}) format("woff2");unicode-range:${part.range}}`,
        );
      }
    }
  }
  return { css: `${rules.join('\n')}\n`, files: [...files].map(([to, from]) => ({ from, to })) };
}
