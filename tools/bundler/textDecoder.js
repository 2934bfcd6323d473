// Polyfill for `TextDecoder`, which some versions of the phones' engine lack. Libraries create a decoder as
// soon as they load, so this runs before the first module.
//
// The compiler's helpers are modules and cannot be loaded yet. So do not use syntax that needs them, such as
// array destructuring.

if (!globalThis.TextDecoder) {
  const REPLACEMENT = 0xfffd;

  /** For a first byte: the number of bytes that follow, its own bits, and the second byte's limits. */
  const sequenceOf = (first) => {
    if (first >= 0xc2 && first <= 0xdf) {
      return { following: 1, bits: first & 0x1f, lowest: 0x80, highest: 0xbf };
    }
    if (first >= 0xe0 && first <= 0xef) {
      const lowest = first === 0xe0 ? 0xa0 : 0x80;
      return { following: 2, bits: first & 0x0f, lowest, highest: first === 0xed ? 0x9f : 0xbf };
    }
    if (first >= 0xf0 && first <= 0xf4) {
      const lowest = first === 0xf0 ? 0x90 : 0x80;
      return { following: 3, bits: first & 0x07, lowest, highest: first === 0xf4 ? 0x8f : 0xbf };
    }
    return null;
  };

  /**
   * Returns the character at `start` and the position after it. `code` is undefined if the bytes are invalid.
   */
  const readCharacter = (bytes, start) => {
    const first = bytes[start];
    if (first < 0x80) {
      return { code: first, next: start + 1 };
    }
    const sequence = sequenceOf(first);
    if (!sequence) {
      return { next: start + 1 };
    }
    let code = sequence.bits;
    for (let place = 1; place <= sequence.following; place++) {
      const byte = bytes[start + place];
      const lowest = place === 1 ? sequence.lowest : 0x80;
      const highest = place === 1 ? sequence.highest : 0xbf;
      if (!(byte >= lowest && byte <= highest)) {
        return { next: start + place };
      }
      code = (code << 6) | (byte & 0x3f);
    }
    return { code, next: start + sequence.following + 1 };
  };

  globalThis.TextDecoder = class TextDecoder {
    constructor(label = 'utf-8', options = {}) {
      if (!/^utf-?8$/i.test(label)) {
        throw new RangeError(`Unknown encoding: ${label}`);
      }
      this.encoding = 'utf-8';
      this.fatal = Boolean(options.fatal);
      this.ignoreBOM = Boolean(options.ignoreBOM);
    }

    decode(input = new Uint8Array()) {
      const bytes = ArrayBuffer.isView(input)
        ? new Uint8Array(input.buffer, input.byteOffset, input.byteLength)
        : new Uint8Array(input);
      const marked = bytes[0] === 0xef && bytes[1] === 0xbb && bytes[2] === 0xbf;
      let text = '';
      let at = marked && !this.ignoreBOM ? 3 : 0;
      while (at < bytes.length) {
        const character = readCharacter(bytes, at);
        if (character.code === undefined && this.fatal) {
          throw new TypeError('The bytes are not UTF-8 text.');
        }
        text += String.fromCodePoint(character.code ?? REPLACEMENT);
        at = character.next;
      }
      return text;
    }
  };
}
