/** Between the columns of a card grid, and below each card. */
export const MultiColumnsSpacing = 12;
/** Inside an album's card, on all sides. */
export const MultiColumnsCardPadding = 20;
