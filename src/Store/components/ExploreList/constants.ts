/**
 * Names the log scope shared by the feed's exposure views.
 */
export const ExploreTrackCardLogScope = 'ExploreTrackCardLogScope';
