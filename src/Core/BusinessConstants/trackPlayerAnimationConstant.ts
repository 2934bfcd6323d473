// Where the track player draws its cover, in points. Other pages let a cover fly there before the player is mounted.

export const TrackPlayerCoverSize = 248;
export const TrackPlayerPaddingTop = 20;
export const TrackPlayerMarginTop = 16;
export const TrackPlayerAlbumNameHeight = 22;
export const TrackPlayerAlbumCoverMarginTop = 20;
/** From the lower edge of the navigation bar to the upper edge of the cover. */
export const DistanceFromNavToAlbumCover = 58;
