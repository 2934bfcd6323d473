/*
 * Turns raw RGBA bytes into a complete PNG in memory. `encodePng` first tries to list the colours,
 * then `rowsOf` puts a filter byte before each row, and `chunk` frames every part for the final
 * concatenation. The order of the chunks matters: a decoder needs the palette before the
 * compressed rows.
 */
import { crc32, deflateSync } from 'node:zlib';

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const framed = Buffer.alloc(body.length + 8);
  // The length counts the data alone, while the checksum covers type and data. An empty chunk thus
  // takes 12 bytes and has length 0.
  framed.writeUInt32BE(data.length, 0);
  body.copy(framed, 4);
  framed.writeUInt32BE(crc32(body), body.length + 4);
  return framed;
}

/** Returns the rows of pixels as PNG expects them. Each starts with the number of its filter; 0 is none. */
function rowsOf(pixels, rowLength) {
  const height = pixels.length / rowLength;
  const rows = Buffer.alloc(pixels.length + height);
  for (let row = 0; row < height; row++) {
    pixels.copy(rows, row * (rowLength + 1) + 1, row * rowLength, (row + 1) * rowLength);
  }
  return rows;
}

/** Encodes RGBA pixels as a PNG. With at most 256 different colours it uses a palette. */
export function encodePng(pixels, width, height) {
  const places = new Map();
  const indices = Buffer.alloc(width * height);
  // The search ends at the 257th colour, since one byte per pixel can no longer number them.
  for (let i = 0; i < indices.length && places.size <= 256; i++) {
    const pixel = pixels.readUInt32BE(i * 4);
    if (!places.has(pixel)) {
      places.set(pixel, places.size);
    }
    indices[i] = places.get(pixel);
  }
  const listed = places.size <= 256;
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header[8] = 8;
  header[9] = listed ? 3 : 6;

  const colors = [...places.keys()];
  // A pixel was read as 0xRRGGBBAA: PLTE takes the upper three bytes, tRNS the lowest.
  const palette = listed
    ? [
        chunk(
          'PLTE',
          Buffer.from(colors.flatMap((pixel) => [pixel >>> 24, (pixel >>> 16) & 255, (pixel >>> 8) & 255])),
        ),
        chunk('tRNS', Buffer.from(colors.map((pixel) => pixel & 255))),
      ]
    : [];
  const rows = listed ? rowsOf(indices, width) : rowsOf(pixels, width * 4);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    ...palette,
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
