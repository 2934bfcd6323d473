// Sizes that the module row, the interaction row and the comment list share.

/** Corners of the comment list's translucent section. */
export const TrackDetailSectionBorderRadius = 12;
/** Above the comment section's header, and below the last comment. */
export const TrackPlayerCellGap = 12;
export const TrackPlayerCardPaddingHorizontal = 0;
export const TrackPlayerCommonButtonIconSize = 28;
