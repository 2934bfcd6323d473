// Sizes shared by the module row, the interaction row and the comment list.

export { TrackPlayerCardPaddingHorizontal, TrackPlayerCellGap } from 'src/Player/common/TrackComments/sizes';

/** Corner radius of the comment list's translucent section. */
export const TrackDetailSectionBorderRadius = 12;
export const TrackPlayerCommonButtonIconSize = 28;
