// Sizes of the album header, in points.

export const UICoverSize = 190;
export const UICoverMarginTop = 12;
export const UITitleMarginTop = 16;
export const UITitleHeight = 32;
export const UIAuthorMarginTop = 6;
export const UIAuthorHeight = 22;
export const UIStatMarginTop = 8;
export const UIStatHeight = 16;
export const UIOverflowBackgroundHeight = 1000;

/** Scroll offset at which a one-line title is hidden behind the navigation bar. */
export const CalcDistTop2Title = UICoverMarginTop + UICoverSize + UITitleMarginTop + UITitleHeight;
/** Scroll offset at which the statistics line is hidden behind the navigation bar. */
export const CalcDistTop2Stat =
  CalcDistTop2Title + UIAuthorMarginTop + UIAuthorHeight + UIStatMarginTop + UIStatHeight;
