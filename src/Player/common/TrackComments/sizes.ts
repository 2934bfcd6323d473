// Sizes of the comment list and its panel, in points.

/** Space above the comment section's header and below the last comment. */
export const TrackPlayerCellGap = 12;
export const TrackPlayerCardPaddingHorizontal = 0;
/** Height of the comment panel's footer. Lists in the player's panels leave this space at their end. */
export const CommentFooterHeight = 52;
