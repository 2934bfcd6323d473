/** Exposure scope of the rating card and the review rows. */
export const ReviewListLogScope = 'AlbumDetailPage_ReviewList';

export const KVKeyCombinedAlbumInfo = (albumId: string) => `albumDetail/combinedAlbumInfo_${albumId}`;

/** Device event that opens the author's sheet. Its payload is the screen's `rnAppId`. */
export const ShowExtraModalEvent = 'RNShowAlbumDetailExtraModal';
