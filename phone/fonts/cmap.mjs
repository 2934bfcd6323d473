// Reads and writes a font's "cmap" table, which maps characters to glyphs, in format 4.

/** Returns the glyph number of each character code. */
export function readCmap(cmap) {
  const parts = Array.from({ length: cmap.readUInt16BE(2) }, (_, i) => cmap.readUInt32BE(8 + i * 8));
  const part = parts.find((at) => cmap.readUInt16BE(at) === 4);
  const size = cmap.readUInt16BE(part + 6);
  const [ends, starts, deltas, ranges] = [14, 16 + size, 16 + size * 2, 16 + size * 3].map((at) => part + at);
  const glyphs = new Map();
  for (let i = 0; i < size; i += 2) {
    const [end, start, delta, range] = [ends, starts, deltas, ranges].map((at) => cmap.readUInt16BE(at + i));
    for (let code = start; code <= end && code < 0xffff; code++) {
      const glyph = range ? cmap.readUInt16BE(ranges + i + range + (code - start) * 2) : code;
      if (glyph) {
        glyphs.set(code, (glyph + delta) & 0xffff);
      }
    }
  }
  return glyphs;
}

/** Returns the table for `glyphs`, with one segment for each character. */
export function writeCmap(glyphs) {
  const segments = [...glyphs].sort(([one], [other]) => one - other);
  segments.push([0xffff, 0]);
  const codes = segments.map(([code]) => code);
  const count = codes.length;
  const power = Math.floor(Math.log2(count));
  const numbers = [
    [0, 1, 3, 1, 0, 12],
    [4, 16 + count * 8, 0, count * 2, 2 ** power * 2, power, (count - 2 ** power) * 2],
    codes,
    [0],
    codes,
    segments.map(([code, glyph]) => (glyph - code) & 0xffff),
    codes.map(() => 0),
  ].flat();
  const cmap = Buffer.alloc(numbers.length * 2);
  numbers.forEach((number, index) => {
    cmap.writeUInt16BE(number, index * 2);
  });
  return cmap;
}
