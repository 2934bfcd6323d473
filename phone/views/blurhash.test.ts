/*
 * Checks the decoder with a hash of a single colour, with a real pattern at three strengths, and
 * with input that it must reject.
 */
import { decodeBlurhash } from './blurhash';

/**
 * The first digit, L, is 21 and stands for 4 by 3 components, which need 4 + 2 * 12 = 28
 * characters.
 */
const PICTURE = 'LEHV6nWB2yk8pyo0adR*.7kCMdnj';

const mean = (points: Uint8ClampedArray, channel: number) => {
  const part = points.filter((_, index) => index % 4 === channel);
  return part.reduce((sum, value) => sum + value, 0) / part.length;
};

test('one colour fills the whole picture', () => {
  // 0x293f67 in base 83.
  const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';
  let value = 0x293f67;
  let text = '';
  // Takes the lowest digit first and puts each one in front of the text, always four in all.
  for (let place = 0; place < 4; place++) {
    text = digits[value % 83] + text;
    value = Math.floor(value / 83);
  }
  expect([...(decodeBlurhash(`00${text}`, 2, 1) ?? [])]).toEqual([
    0x29, 0x3f, 0x67, 255, 0x29, 0x3f, 0x67, 255,
  ]);
});

test('colours vary around the average, more so with a higher punch', () => {
  const calm = decodeBlurhash(PICTURE, 16, 16, 0);
  const usual = decodeBlurhash(PICTURE, 16, 16);
  const strong = decodeBlurhash(PICTURE, 16, 16, 2);
  if (!calm || !usual || !strong) {
    throw new Error('not decoded');
  }
  const span = (points: Uint8ClampedArray) =>
    Math.max(...points.filter((_, i) => i % 4 === 0)) - Math.min(...points);
  // Punch 0 removes all waves, so a single red value remains.
  expect(new Set(calm.filter((_, index) => index % 4 === 0)).size).toBe(1);
  expect(Math.abs(mean(usual, 0) - mean(calm, 0))).toBeLessThan(6);
  expect(span(strong)).toBeGreaterThan(span(usual));
});

// An object is treated like an empty text, and the third text is one character short.
test.each([{}, '', 'LEHV6nWB2yk8pyo0adR*.7kCMdn', 'not a hash', '00"""""'])(
  '%j is not a valid BlurHash',
  (text) => {
    expect(decodeBlurhash(text, 4, 4)).toBeNull();
  },
);
