// Positions in a row of tabs of different widths.

interface TabRow {
  /** Width of each tab in points; 0 until it has been laid out. */
  widths: readonly number[];
  gap: number;
  paddingLeft: number;
  paddingRight: number;
}

const SHORTEST_INDICATOR = 14;

export function isMeasured(widths: readonly number[], tabs: number): boolean {
  return widths.length === tabs && widths.every((width) => width > 0);
}

function startOf({ widths, gap }: TabRow, index: number): number {
  return widths.slice(0, index).reduce((sum, width) => sum + width + gap, 0);
}

/** The indicator's width and left edge under each tab. */
export function indicatorPositions(row: TabRow): { widths: number[]; lefts: number[] } {
  const widths = row.widths.map((width) => Math.max(SHORTEST_INDICATOR, width / 3));
  const lefts = row.widths.map(
    (width, index) => row.paddingLeft + startOf(row, index) + (width - widths[index]) / 2,
  );
  return { widths, lefts };
}

/** Returns the scroll offset at which a tab is in the middle of the control. */
export function centredOffset(row: TabRow, index: number, controlWidth: number): number {
  if (index === 0) {
    return 0;
  }
  const freeWidth = controlWidth - (row.widths[index] ?? 0) - row.paddingLeft - row.paddingRight;
  return Math.max(0, startOf(row, index) - freeWidth / 2);
}
