// Position and size of the cover in the track player, in points. Other pages animate a cover to this position
// before the player is mounted.

export const TrackPlayerCoverSize = 248;
export const TrackPlayerPaddingTop = 20;
export const TrackPlayerMarginTop = 16;
export const TrackPlayerAlbumNameHeight = 22;
export const TrackPlayerAlbumCoverMarginTop = 20;
/** Distance from the bottom of the navigation bar to the top of the cover. */
export const DistanceFromNavToAlbumCover = 58;
