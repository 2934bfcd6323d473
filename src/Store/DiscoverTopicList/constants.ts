export const DiscoverTopicListExposedScope = 'DiscoverTopicListExposedScope';

/** Gap between the two cards of a row, in points. */
export const COLUMN_GAP = 11;
