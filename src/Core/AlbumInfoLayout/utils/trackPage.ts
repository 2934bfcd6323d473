/** Tracks on one page of a track section, in one column. */
export const getRecommendTracksCount = (): number => 3;
