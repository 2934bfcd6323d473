/** Space in points between the columns of a card grid, and below each card. */
export const MultiColumnsSpacing = 12;
/** Padding in points of an album card. */
export const MultiColumnsCardPadding = 20;
