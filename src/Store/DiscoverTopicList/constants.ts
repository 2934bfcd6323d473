export const DiscoverTopicListExposedScope = 'DiscoverTopicListExposedScope';

/** Between the two cards of a row, in points. */
export const COLUMN_GAP = 11;
