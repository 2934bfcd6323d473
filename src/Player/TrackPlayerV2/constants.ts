// Sizes shared by the module row, the interaction row and the comment list.

/** Corner radius of the comment list's translucent section. */
export const TrackDetailSectionBorderRadius = 12;
/** Space above the comment section's header and below the last comment. */
export const TrackPlayerCellGap = 12;
export const TrackPlayerCardPaddingHorizontal = 0;
export const TrackPlayerCommonButtonIconSize = 28;
