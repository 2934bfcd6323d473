// Reads glyph outlines from a woff file with TrueType curves: as much of the format as a Chinese text face needs.

import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

function tablesOf(file) {
  const woff = readFileSync(file);
  const tables = {};
  for (let i = 0; i < woff.readUInt16BE(12); i++) {
    const entry = 44 + i * 20;
    const [offset, packed, length] = [4, 8, 12].map((field) => woff.readUInt32BE(entry + field));
    const data = woff.subarray(offset, offset + packed);
    tables[woff.toString('latin1', entry, entry + 4)] = packed < length ? inflateSync(data) : data;
  }
  return tables;
}

/** Character code to glyph number, from the table's format 12 or 4 part. */
function readCmap(cmap) {
  const parts = Array.from({ length: cmap.readUInt16BE(2) }, (_, i) => cmap.readUInt32BE(8 + i * 8));
  const find = (format) => parts.find((part) => cmap.readUInt16BE(part) === format);
  const long = find(12);
  if (long !== undefined) {
    return (code) => {
      for (let i = 0; i < cmap.readUInt32BE(long + 12); i++) {
        const group = long + 16 + i * 12;
        const first = cmap.readUInt32BE(group);
        if (code >= first && code <= cmap.readUInt32BE(group + 4))
          return cmap.readUInt32BE(group + 8) + code - first;
      }
      return 0;
    };
  }
  const part = find(4);
  const size = cmap.readUInt16BE(part + 6);
  const [ends, starts, deltas, ranges] = [14, 16 + size, 16 + size * 2, 16 + size * 3].map((at) => part + at);
  return (code) => {
    for (let i = 0; i < size; i += 2) {
      if (code > cmap.readUInt16BE(ends + i)) continue;
      const start = cmap.readUInt16BE(starts + i);
      if (code < start) return 0;
      const range = cmap.readUInt16BE(ranges + i);
      const glyph = range ? cmap.readUInt16BE(ranges + i + range + (code - start) * 2) : code;
      return glyph && (glyph + cmap.readUInt16BE(deltas + i)) & 0xffff;
    }
    return 0;
  };
}

/** A function from a character to its contours: lists of points {x, y, on} in font units, or nothing. */
export function openFont(file) {
  const { cmap, glyf, head, loca } = tablesOf(file);
  const glyphOf = readCmap(cmap);
  const place = (glyph) =>
    head.readInt16BE(50) ? loca.readUInt32BE(glyph * 4) : loca.readUInt16BE(glyph * 2) * 2;

  function contours(glyph) {
    let at = place(glyph);
    if (at === place(glyph + 1)) return [];
    const count = glyf.readInt16BE(at);
    at += 10;
    if (count < 0) throw new Error(`Glyph ${glyph} is made of others, which this reader does not join.`);
    const ends = Array.from({ length: count }, (_, i) => glyf.readUInt16BE(at + i * 2));
    at += count * 2;
    at += 2 + glyf.readUInt16BE(at);
    const total = ends[count - 1] + 1;
    const flags = [];
    while (flags.length < total) {
      const flag = glyf[at++];
      for (let repeat = flag & 8 ? glyf[at++] : 0; repeat >= 0; repeat--) flags.push(flag);
    }
    const axis = (short, same) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & short) value += flag & same ? glyf[at++] : -glyf[at++];
        else if (!(flag & same)) {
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
    const glyph = glyphOf(character.codePointAt(0));
    return glyph ? contours(glyph) : undefined;
  };
}
