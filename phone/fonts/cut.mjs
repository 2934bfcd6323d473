// Reduces a Chinese font to a given set of characters.

import { readCmap, writeCmap } from './cmap.mjs';
import { readWoff, writeWoff2 } from './woff.mjs';

/** Tables that are copied unchanged. */
const KEPT = ['GDEF', 'GPOS', 'GSUB', 'OS/2', 'gasp', 'head', 'hhea', 'maxp', 'name', 'post'];
const NOTHING = { outline: Buffer.alloc(0), measure: Buffer.alloc(4) };
const [STOP, DOT] = ['.', '·'].map((character) => character.charCodeAt(0));
/** Height of a Chinese character's middle above the baseline, in thousandths of the font size. */
const MIDDLE = 300;

/**
 * Returns the outline of every glyph, and its metrics (width and left margin). The last width applies to all
 * further glyphs.
 */
function glyphsOf({ glyf, head, hhea, hmtx, loca, maxp }) {
  const place = (number) =>
    head.readInt16BE(50) ? loca.readUInt32BE(number * 4) : loca.readUInt16BE(number * 2) * 2;
  const widths = hhea.readUInt16BE(34);
  return Array.from({ length: maxp.readUInt16BE(4) }, (_, number) => {
    const measure = Buffer.alloc(4);
    hmtx.copy(measure, 0, Math.min(number, widths - 1) * 4);
    if (number >= widths) {
      hmtx.copy(measure, 2, (widths + number) * 2);
    }
    return { outline: glyf.subarray(place(number), place(number + 1)), measure };
  });
}

/** Returns a composite glyph that shows another one, moved up by `rise`. */
function raised({ outline, measure }, number, rise) {
  const [left, bottom, right, top] = [2, 4, 6, 8].map((at) => outline.readInt16BE(at));
  const ARE_OFFSETS_IN_WORDS = 3;
  const moved = Buffer.alloc(18);
  [-1, left, bottom + rise, right, top + rise, ARE_OFFSETS_IN_WORDS, number, 0, rise].forEach(
    (value, index) => {
      moved.writeInt16BE(value, index * 2);
    },
  );
  return { outline: moved, measure };
}

/**
 * Returns the font at `file` as woff2, reduced to `characters`. Glyph numbers stay the same, because the
 * spacing rules of punctuation refer to them. The dot "·", as wide as a whole character in these fonts,
 * becomes narrow.
 */
export async function cutFont(file, characters) {
  const whole = readWoff(file);
  const glyphs = glyphsOf(whole);
  const found = new Map();
  const unused = new Set();
  for (const [code, number] of readCmap(whole.cmap)) {
    if (characters.has(String.fromCharCode(code)) && code !== DOT) {
      found.set(code, number);
    } else {
      unused.add(number);
    }
  }
  for (const number of found.values()) {
    unused.delete(number);
  }
  for (const number of unused) {
    glyphs[number] = NOTHING;
  }
  const [free] = unused;
  glyphs[free] = raised(glyphs[found.get(STOP)], found.get(STOP), MIDDLE);
  found.set(DOT, free);

  const tables = Object.fromEntries(KEPT.map((name) => [name, Buffer.from(whole[name])]));
  const places = Buffer.alloc(glyphs.length * 4 + 4);
  let end = 0;
  glyphs.forEach(({ outline }, number) => {
    end += outline.length;
    places.writeUInt32BE(end, number * 4 + 4);
  });
  tables.head.writeInt16BE(1, 50);
  tables.hhea.writeUInt16BE(glyphs.length, 34);
  // The narrow dot is a composite of one glyph.
  whole.maxp.copy(tables.maxp, 10, 6, 10);
  tables.maxp.writeUInt16BE(1, 28);
  tables.maxp.writeUInt16BE(1, 30);
  return writeWoff2({
    ...tables,
    cmap: writeCmap(found),
    glyf: Buffer.concat(glyphs.map(({ outline }) => outline)),
    hmtx: Buffer.concat(glyphs.map(({ measure }) => measure)),
    loca: places,
  });
}
