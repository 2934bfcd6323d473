// Sizes in points.

export { ConfirmTextHeight as TrackSelectSectionFooterHeight } from '../Common/ConfirmBar';
/** An estimate: rows are measured once they are drawn. */
export const TrackSelectListItemHeight = 56;
