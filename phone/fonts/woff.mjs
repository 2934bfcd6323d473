// Reads woff fonts with TrueType outlines, and writes woff2.

import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress, constants, inflateSync } from 'node:zlib';

const compress = promisify(brotliCompress);

/** Returns the tables of a woff file by name. */
export function readWoff(file) {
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

const TRUE_TYPE = 0x00010000;
/**
 * Flags of a table whose name is written out. Those for `glyf` and `loca` also say that the table is not
 * transformed.
 */
const NAMED = 63;
const NAMED_PLAIN = 255;

/** Encodes a number in groups of 7 bits. All bytes except the last have the high bit set. */
function packed(number) {
  const bytes = [number & 127];
  for (let rest = number >> 7; rest > 0; rest >>= 7) {
    bytes.unshift((rest & 127) | 128);
  }
  return Buffer.from(bytes);
}

/** Returns a woff2 file with the given tables. */
export async function writeWoff2(tables) {
  const names = Object.keys(tables).sort();
  const entries = names.flatMap((name) => [
    Buffer.from([name === 'glyf' || name === 'loca' ? NAMED_PLAIN : NAMED]),
    Buffer.from(name, 'latin1'),
    packed(tables[name].length),
  ]);
  const data = await compress(Buffer.concat(names.map((name) => tables[name])), {
    params: { [constants.BROTLI_PARAM_QUALITY]: 6, [constants.BROTLI_PARAM_LGWIN]: 22 },
  });
  const header = Buffer.alloc(48);
  const plainSize = names.reduce((size, name) => size + 16 + Math.ceil(tables[name].length / 4) * 4, 12);
  const directory = Buffer.concat(entries);
  const size = header.length + directory.length + data.length;
  const padding = Buffer.alloc(-size & 3);
  header.write('wOF2', 'latin1');
  header.writeUInt32BE(TRUE_TYPE, 4);
  header.writeUInt32BE(size + padding.length, 8);
  header.writeUInt16BE(names.length, 12);
  header.writeUInt32BE(plainSize, 16);
  header.writeUInt32BE(data.length, 20);
  return Buffer.concat([header, directory, data, padding]);
}
