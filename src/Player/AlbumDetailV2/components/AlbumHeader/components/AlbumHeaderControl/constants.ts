export const UIAlbumHeaderButtonHeight = 44;
export const UIAlbumHeaderButtonIconSize = 20;
/** Corner radius of the button, despite the name. */
export const UIAlbumHeaderButtonIconRadius = 10;
export const UIAlbumHeaderButtonGap = 10;
export const UIAlbumHeaderButtonBackgroundColor = 'rgba(255, 255, 255, 0.15)';
export const UIAlbumHeaderButtonContentColor = '#FFFFFF';
