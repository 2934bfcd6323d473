import { OUTLINES } from './outlines.generated';

// `make.mjs` writes the outlines and describes their format.
const DIGITS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i))
  .filter((character) => !'`$\\'.includes(character))
  .join('');

/** Size of a character's square, in units of the outline. */
const EM = 500;

let outlines: Map<string, string> | undefined;

function read(text: string): string {
  let at = 0;
  const digit = () => DIGITS.indexOf(text[at++]);
  const number = () => {
    const first = digit();
    return first < 80 ? first - 40 : (first - 80) * 92 + digit() - 552;
  };
  let [x, y, path] = [0, 0, ''];
  while (at < text.length) {
    const count = number();
    const flags = Array.from({ length: Math.ceil(count / 6) }, digit);
    const points = Array.from({ length: count }, (_, i) => {
      x += number();
      y += number();
      return { x, y, on: !!((flags[Math.floor(i / 6)] >> (i % 6)) & 1) };
    });
    path += contour(points);
  }
  return path;
}

interface Point {
  x: number;
  y: number;
  on: boolean;
}

/** Between two consecutive control points, the curve passes through their middle. */
function contour(points: Point[]): string {
  const first = points.findIndex((point) => point.on);
  const ring = [...points.slice(first), ...points.slice(0, first), points[first]];
  let path = `M${ring[0].x} ${ring[0].y}`;
  for (let i = 1; i < ring.length; i++) {
    const point = ring[i];
    if (point.on) {
      path += `L${point.x} ${point.y}`;
      continue;
    }
    const next = ring[i + 1];
    const end = next.on ? next : { x: (point.x + next.x) / 2, y: (point.y + next.y) / 2 };
    path += `Q${point.x} ${point.y} ${end.x} ${end.y}`;
    if (next.on) {
      i++;
    }
  }
  return `${path}Z`;
}

/** Returns an SVG path of a character. The left end of its baseline is at (x, y). */
export function glyph(character: string, size: number, x: number, y: number): string {
  outlines ??= new Map(
    OUTLINES.slice(1, -1)
      .split('\n')
      .map((line) => [line[0], line.slice(1)]),
  );
  const outline = outlines.get(character);
  if (outline === undefined) {
    return '';
  }
  const scale = (value: number) => Math.round(value * 1000) / 1000;
  return `<path transform="translate(${scale(x)} ${scale(y)})scale(${scale(size / EM)})" d="${read(outline)}"/>`;
}
