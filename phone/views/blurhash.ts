// Decodes a BlurHash: a short text in base 83 that describes a blurred placeholder of a picture.

const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

type Rgb = [number, number, number];

/**
 * Reads the first digit as the highest, so "10" is 83. An empty text gives 0. An unknown character
 * gives NaN, which the decoder checks for.
 */
function number(text: string): number {
  let value = 0;
  for (const digit of text) {
    const place = DIGITS.indexOf(digit);
    if (place < 0) {
      return Number.NaN;
    }
    value = value * 83 + place;
  }
  return value;
}

/**
 * Converts an sRGB byte to linear light, in which the waves can be added up.
 */
const toLight = (part: number): number => {
  const share = part / 255;
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
};

/**
 * The way back to a byte. The sum of several waves can leave the range from 0 to 1, so it is
 * limited first.
 */
const toPart = (light: number): number => {
  const share = Math.min(1, Math.max(0, light));
  return Math.round((share <= 0.0031308 ? share * 12.92 : 1.055 * share ** (1 / 2.4) - 0.055) * 255);
};

/**
 * Keeps the sign, which a plain square would lose.
 */
const signedSquare = (value: number): number => Math.sign(value) * value * value;

function average(value: number): Rgb {
  return [toLight(value >> 16), toLight((value >> 8) & 255), toLight(value & 255)];
}

/**
 * Three digits in base 19, from 0 to 18, with 9 as zero. The digit 18 gives the full positive
 * amount, 0 the full negative one.
 */
function wave(value: number, most: number): Rgb {
  const part = (digit: number) => signedSquare((digit - 9) / 9) * most;
  return [part(Math.floor(value / 361)), part(Math.floor(value / 19) % 19), part(value % 19)];
}

/** Returns the pixels as RGBA bytes, or null for anything that is not a valid BlurHash. */
export function decodeBlurhash(
  given: unknown,
  width: number,
  height: number,
  punch = 1,
): Uint8ClampedArray<ArrayBuffer> | null {
  const text = typeof given === 'string' ? given : '';
  const size = number(text.slice(0, 1));
  const across = (size % 9) + 1;
  const down = Math.floor(size / 9) + 1;
  // The first digit determines the length: 21 means 4 across and 3 down, so 28 characters. An
  // unknown first digit makes the expected length NaN, which no length equals.
  if (!(width > 0 && height > 0) || text.length !== 4 + 2 * across * down || Number.isNaN(number(text))) {
    return null;
  }
  // The highest digit, 82, gives 83 / 166 = 0.5 before the punch.
  const most = ((number(text.slice(1, 2)) + 1) / 166) * punch;
  // The average takes four digits from position 2, each wave two digits from position 6 on.
  const waves = Array.from({ length: across * down }, (_, index) =>
    index === 0
      ? average(number(text.slice(2, 6)))
      : wave(number(text.slice(4 + index * 2, 6 + index * 2)), most),
  );
  const points = new Uint8ClampedArray(width * height * 4);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const sum: Rgb = [0, 0, 0];
      // For index 0 both cosines are 1, so the average colour reaches every pixel evenly.
      waves.forEach((colour, index) => {
        const swing =
          Math.cos((Math.PI * x * (index % across)) / width) *
          Math.cos((Math.PI * y * Math.floor(index / across)) / height);
        colour.forEach((light, channel) => {
          sum[channel] += light * swing;
        });
      });
      points.set([...sum.map(toPart), 255], (y * width + x) * 4);
    }
  }
  return points;
}
