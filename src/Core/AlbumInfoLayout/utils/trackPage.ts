/** Number of tracks on one page of a track section with one column. */
export const getRecommendTracksCount = (): number => 3;
