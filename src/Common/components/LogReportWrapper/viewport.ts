/** The area in which an item counts as visible. All lengths are in points. */
export interface LogConfig {
  width: number;
  height: number;
  /** Height at the top that is hidden under bars. */
  insetTop: number;
  /** Height at the bottom that is hidden under bars. */
  insetBottom: number;
  /** Extends the area beyond its edges. */
  expand?: { top?: number; bottom?: number; left?: number; right?: number };
  /** Share of the item, 0 to 1, that must be inside the area. The default is the whole item. */
  intersectPercent?: number;
}

export interface Measurement {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
}

const EMPTY_VIEWPORT: LogConfig = { width: 0, height: 0, insetTop: 0, insetBottom: 0 };

export function isSeen(
  { width, height, pageX, pageY }: Measurement,
  config: LogConfig = EMPTY_VIEWPORT,
): boolean {
  const { top = 0, bottom = 0, left = 0, right = 0 } = config.expand ?? {};
  const leftEdge = -left;
  const rightEdge = config.width + right;
  const topEdge = config.insetTop - top;
  const bottomEdge = config.height - config.insetBottom + bottom;

  if (config.intersectPercent) {
    const overlapHeight = Math.min(bottomEdge, pageY + height) - Math.max(topEdge, pageY);
    const overlapWidth = Math.min(rightEdge, pageX + width) - Math.max(leftEdge, pageX);
    const overlap = Math.max(0, overlapWidth) * Math.max(0, overlapHeight);
    const viewport = config.width * (config.height - config.insetTop - config.insetBottom);
    // An item that is larger than the viewport only has to fill that share of the viewport.
    return (
      overlap / (width * height) >= config.intersectPercent || overlap / viewport >= config.intersectPercent
    );
  }
  return (
    width > 0 &&
    height > 0 &&
    pageY >= topEdge &&
    pageY + height <= bottomEdge &&
    pageX >= leftEdge &&
    pageX + width <= rightEdge
  );
}
