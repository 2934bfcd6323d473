/**
 * Distance from the end at which a list requests the next page, as a share of its visible length. A list can
 * set another as `onEndReachedThreshold`.
 */
export const NEAR_END = 0.5;
