// Sizes in points.

export { ConfirmTextHeight as AlbumSelectSectionFooterHeight } from '../Common/ConfirmBar';
export const AlbumSelectListItemHeight = 72;
export const AlbumSelectSectionHeaderHeight = 32;
export const SearchBarHeight = 56;
/** Gap between the top inset and the search bar. */
export const SearchBarGap = 3;
