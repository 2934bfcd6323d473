/*
 * Compares the polyfill with Node's own `TextDecoder` on valid and broken bytes, under three sets
 * of options. The polyfill runs in a separate context so that both decoders exist side by side.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

/**
 * A new context has no `TextDecoder`, so the polyfill installs itself there.
 */
const phone = vm.createContext({});
vm.runInContext(readFileSync(path.resolve('tools/bundler/textDecoder.js'), 'utf8'), phone);

it.each([
  ['text', [...Buffer.from('《山中夜话》 é 😀 \u0000')]],
  ['a byte order mark', [0xef, 0xbb, 0xbf, 0x61]],
  ['a genuine replacement character', [0xef, 0xbf, 0xbd]],
  ['characters cut short', [0xe5, 0xb1, 0x61, 0xf0, 0x9f, 0x98, 0xe5]],
  ['half of a pair', [0xed, 0xa0, 0x80, 0x61]],
  ['too long forms, and bytes of no form', [0xc0, 0xaf, 0xe0, 0x80, 0xaf, 0xf5, 0xff, 0x80]],
])('reads %s as every other engine does', (_, bytes) => {
  for (const options of [{}, { ignoreBOM: true }, { fatal: true }]) {
    const read = (Decoder) => {
      try {
        return new Decoder('utf-8', options).decode(Uint8Array.from(bytes));
      } catch {
        // A thrown error becomes null, so both decoders must reject the same input, whatever their
        // messages.
        return null;
      }
    };
    expect(read(phone.TextDecoder)).toBe(read(TextDecoder));
  }
});
