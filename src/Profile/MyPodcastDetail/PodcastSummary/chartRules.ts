// Labels, segments and tooltip of the statistics chart. Dates are in the phone's time zone.

import { inUnit } from 'src/Core/BusinessUtils/counts';

export interface Dot {
  x: number;
  y: number;
  /** Index of the day in the series. */
  index: number;
}

export const TOOLTIP = { width: 96, height: 94 };

const TEN_THOUSAND = 10000;
/** Points between a dot and its tooltip. */
const GAP = 15;
/** Distance in points within which a tap selects a dot. */
const TAP_RADIUS = 14;

/** Number of days between two labels and grid lines. */
export const labelStep = (days: number) => Math.max(2, Math.floor(days / 4));

export function dayLabels(days: readonly number[]): string[] {
  const step = labelStep(days.length);
  return days.map((seconds, position) => {
    const date = new Date(seconds * 1000);
    return position % step === 0 ? `${date.getMonth() + 1}/${date.getDate()}` : '';
  });
}

export const segmentCount = (min: number, max: number) => Math.min(4, Math.max(2, Math.round(max - min)));

/** `position` is 0 for the lowest label. A label that would repeat its neighbour is empty. */
export function valueLabel(text: string, position: number, min: number, max: number): string {
  const isBlank = min === 0 && max === 0 ? position > 0 : max - min <= 1 && position === 1;
  if (isBlank) {
    return '';
  }
  return Number(text) >= TEN_THOUSAND ? `${inUnit(Number(text), TEN_THOUSAND)}w` : text;
}

export function nearestDot(dots: readonly Dot[], x: number, y: number): Dot | undefined {
  const distance = (dot: Dot) => Math.hypot(dot.x - x, dot.y - y);
  return dots
    .filter((dot) => distance(dot) <= TAP_RADIUS)
    .sort((one, other) => distance(one) - distance(other))[0];
}

/** Position of the tooltip: to the right of the dot, or to the left near the screen's edge. */
export function tooltipPlace({ x, y }: Pick<Dot, 'x' | 'y'>, screenWidth: number) {
  const fitsRight = x + GAP + TOOLTIP.width <= screenWidth - 40;
  return { left: fitsRight ? x + GAP : x - GAP - TOOLTIP.width, top: Math.max(y - TOOLTIP.height / 2, 0) };
}

export function tooltipDate(seconds: number): string {
  const date = new Date(seconds * 1000);
  return `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()} 周${'日一二三四五六'[date.getDay()]}`;
}

/** Red for an increase, green for a decrease, undefined for any other text. */
export function changeColour(text: string): string | undefined {
  if (text.length > 1 && text.startsWith('-')) {
    return '#00aa3b';
  }
  return text.startsWith('+') ? '#FE424A' : undefined;
}
