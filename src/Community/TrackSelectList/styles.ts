// Sizes in points.

export { ConfirmTextHeight as TrackSelectSectionFooterHeight } from '../Common/ConfirmBar';
/** Estimated height. The list measures the rows once they are rendered. */
export const TrackSelectListItemHeight = 56;
