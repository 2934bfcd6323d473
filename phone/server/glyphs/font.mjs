// Reads glyph outlines from a woff file with TrueType curves. Supports only what a Chinese text font needs.

import { readCmap } from '../../fonts/cmap.mjs';
import { readWoff } from '../../fonts/woff.mjs';

/**
 * Returns a function from a character to its contours: lists of points {x, y, on} in font units. It returns
 * undefined for a missing character.
 */
export function openFont(file) {
  const { cmap, glyf, head, loca } = readWoff(file);
  const glyphs = readCmap(cmap);
  const place = (glyph) =>
    head.readInt16BE(50) ? loca.readUInt32BE(glyph * 4) : loca.readUInt16BE(glyph * 2) * 2;

  function contours(glyph) {
    let at = place(glyph);
    if (at === place(glyph + 1)) {
      return [];
    }
    const count = glyf.readInt16BE(at);
    at += 10;
    if (count < 0) {
      throw new Error(`Glyph ${glyph} is made of others, which this reader does not join.`);
    }
    const ends = Array.from({ length: count }, (_, i) => glyf.readUInt16BE(at + i * 2));
    at += count * 2;
    at += 2 + glyf.readUInt16BE(at);
    const total = ends[count - 1] + 1;
    const flags = [];
    while (flags.length < total) {
      const flag = glyf[at++];
      for (let repeat = flag & 8 ? glyf[at++] : 0; repeat >= 0; repeat--) {
        flags.push(flag);
      }
    }
    const axis = (short, same) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & short) {
          value += flag & same ? glyf[at++] : -glyf[at++];
        } else if (!(flag & same)) {
          value += glyf.readInt16BE(at);
          at += 2;
        }
        return value;
      });
    };
    const xs = axis(2, 16);
    const ys = axis(4, 32);
    const points = flags.map((flag, i) => ({ x: xs[i], y: ys[i], on: !!(flag & 1) }));
    return ends.map((end, i) => points.slice(i ? ends[i - 1] + 1 : 0, end + 1));
  }

  return (character) => {
    const glyph = glyphs.get(character.codePointAt(0));
    return glyph ? contours(glyph) : undefined;
  };
}
