// Types of marquee, and the calculation of their movement.

export const MarqueeType = { Simple: 'simple', Swiper: 'Swiper' } as const;
export type MarqueeType = (typeof MarqueeType)[keyof typeof MarqueeType];

export const MarqueeDirection = { Left: 'left', Right: 'right' } as const;
export type MarqueeDirection = (typeof MarqueeDirection)[keyof typeof MarqueeDirection];

interface Scroll {
  /** Widths in points of the visible line, and of all texts with their gaps. */
  width: number;
  viewWidth: number;
  direction: MarqueeDirection;
  isEndToEnd: boolean;
  /** Points per second. If it is 0, `duration` (in ms) is used instead. */
  speed: number;
  duration: number;
}

interface Run {
  from: number;
  to: number;
  /** In ms. */
  time: number;
}

/**
 * Range and duration of one pass of the texts. With `isEndToEnd` a copy follows the texts directly. Otherwise
 * they scroll out completely before they start again.
 */
export function scrollRun(scroll: Scroll): Run {
  const { width, viewWidth, direction, isEndToEnd, speed, duration } = scroll;
  const right = isEndToEnd ? 0 : width;
  const time = speed > 0 ? ((right + viewWidth) / speed) * 1000 : duration;
  return direction === MarqueeDirection.Right
    ? { from: -viewWidth, to: right, time }
    : { from: right, to: -viewWidth, time };
}

interface Pair {
  /** The current text and the next one. */
  texts: readonly string[];
  /** Index of the first text of the next pair. */
  next: number;
}

export function pairAt(list: readonly string[], index: number): Pair {
  const first = index < list.length ? index : 0;
  const next = (first + 1) % list.length;
  return { texts: [list[first], list[next]], next };
}
