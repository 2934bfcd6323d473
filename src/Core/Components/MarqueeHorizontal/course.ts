// How the texts of a marquee travel.

export const MarqueeType = { Simple: 'simple', Swiper: 'Swiper' } as const;
export type MarqueeType = (typeof MarqueeType)[keyof typeof MarqueeType];

export const MarqueeDirection = { Left: 'left', Right: 'right' } as const;
export type MarqueeDirection = (typeof MarqueeDirection)[keyof typeof MarqueeDirection];

interface Scroll {
  /** Widths in points of the line, and of the texts with their gaps. */
  width: number;
  viewWidth: number;
  direction: MarqueeDirection;
  isEndToEnd: boolean;
  /** Points per second; the duration (in ms) counts when there is none. */
  speed: number;
  duration: number;
}

interface Run {
  from: number;
  to: number;
  /** In ms. */
  time: number;
}

/** One run: past the line from edge to edge, or end to end until the copy stands where the texts began. */
export function scrollRun(scroll: Scroll): Run {
  const { width, viewWidth, direction, isEndToEnd, speed, duration } = scroll;
  const right = isEndToEnd ? 0 : width;
  const time = speed > 0 ? ((right + viewWidth) / speed) * 1000 : duration;
  return direction === MarqueeDirection.Right
    ? { from: -viewWidth, to: right, time }
    : { from: right, to: -viewWidth, time };
}

interface Pair {
  /** The text that leaves and the one that comes. */
  texts: readonly string[];
  /** Index of the text with which the next pair begins. */
  next: number;
}

export function pairAt(list: readonly string[], place: number): Pair {
  const first = place < list.length ? place : 0;
  const next = (first + 1) % list.length;
  return { texts: [list[first], list[next]], next };
}
