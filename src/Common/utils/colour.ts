// Reads colours written as "#rgb", "#rrggbb", "rgb(r, g, b)" or "rgba(r, g, b, a)", converts and writes them.

interface RgbColour {
  /** 0 to 255. */
  r: number;
  g: number;
  b: number;
  /** 0 to 1. */
  alpha: number;
}

interface HueColour {
  /** Degrees, 0 to 360. */
  hue: number;
  /** 0 to 1. */
  saturation: number;
  lightness: number;
  alpha: number;
}

const functional = /^rgba?\(\s*([\d.]+)\s*,\s*([\d.]+)\s*,\s*([\d.]+)\s*(?:,\s*([\d.]+)\s*)?\)$/i;

/** Parses a colour. Returns undefined for any other text, which the server may send. */
export function parseColour(text: unknown): RgbColour | undefined {
  const trimmed = String(text).trim();
  const hex = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(trimmed)?.[1];
  if (hex) {
    const [r, g, b] =
      hex.length === 3
        ? [...hex].map((digit) => Number.parseInt(digit + digit, 16))
        : [0, 2, 4].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
    return { r, g, b, alpha: 1 };
  }
  const parts = functional.exec(trimmed);
  if (!parts) {
    return undefined;
  }
  const [r, g, b] = parts.slice(1, 4).map(Number);
  const alpha = parts[4] === undefined ? 1 : Number(parts[4]);
  const readable = [r, g, b].every((channel) => channel <= 255) && alpha <= 1;
  return readable ? { r, g, b, alpha } : undefined;
}

/** Returns "rgb(r, g, b)" for an opaque colour, else "rgba(r, g, b, a)". */
export function writeColour({ r, g, b, alpha }: RgbColour): string {
  const channels = [r, g, b].map(Math.round).join(', ');
  return alpha === 1 ? `rgb(${channels})` : `rgba(${channels}, ${alpha})`;
}

/** Adds the "#" that the server leaves out of some colours. Returns an empty text for anything but a text. */
export function withHash(hex: unknown): string {
  const text = typeof hex === 'string' ? hex : '';
  return /^([\da-f]{3}){1,2}$/i.test(text) ? `#${text}` : text;
}

export function rgbToHsl({ r, g, b, alpha }: RgbColour): HueColour {
  const top = Math.max(r, g, b);
  const low = Math.min(r, g, b);
  const span = top - low;
  const sum = top + low;
  if (span === 0) {
    return { hue: 0, saturation: 0, lightness: sum / 510, alpha };
  }
  // There is only one division, so that hues of exactly 40 and 60 degrees have no rounding error.
  const hue =
    top === r
      ? (60 * (g - b) + (g < b ? 360 * span : 0)) / span
      : (60 * (top === g ? b - r : r - g) + (top === g ? 120 : 240) * span) / span;
  return { hue, saturation: span / (sum > 255 ? 510 - sum : sum), lightness: sum / 510, alpha };
}

export function hslToRgb({ hue, saturation, lightness, alpha }: HueColour): RgbColour {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const step = (offset + hue / 30) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(step - 3, 9 - step, 1))));
  };
  return { r: channel(0), g: channel(8), b: channel(4), alpha };
}
