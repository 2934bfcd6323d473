// Converts a gradient between two points of a box to CSS: an angle, and stops on a line through the middle
// that reaches from corner to corner.

interface Point {
  x: number;
  y: number;
}

export interface Gradient {
  colors: readonly string[];
  locations?: readonly number[] | null;
  /** Positions as fractions of the box's size. */
  start?: Point;
  end?: Point;
}

const TOP = { x: 0.5, y: 0 };
const BOTTOM = { x: 0.5, y: 1 };

const round = (value: number): number => Math.round(value * 1000) / 1000;

/** Only a diagonal gradient depends on the size of its box. */
export function cssGradient(
  { colors, locations, start = TOP, end = BOTTOM }: Gradient,
  width = 1,
  height = 1,
): string {
  const across = (end.x - start.x) * width;
  const down = (end.y - start.y) * height;
  const length = Math.hypot(across, down);
  const last = colors.at(-1) ?? 'transparent';
  if (length === 0 || colors.length < 2) {
    return `linear-gradient(${last},${last})`;
  }
  const line = (Math.abs(across) * width + Math.abs(down) * height) / length;
  const along = (point: Point): number =>
    (((point.x - 0.5) * width * across + (point.y - 0.5) * height * down) / length / line) * 100 + 50;
  const from = along(start);
  const to = along(end);
  const stops = colors.map((color, index) => {
    const location = locations?.[index] ?? index / (colors.length - 1);
    return `${color} ${round(from + (to - from) * location)}%`;
  });
  const angle = (Math.atan2(across, -down) * 180) / Math.PI;
  return `linear-gradient(${round(angle)}deg,${stops.join(',')})`;
}
