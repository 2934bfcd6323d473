/**
 * Log scopes for exposure reports; `RankingCategoryList` uses the first for its cards and scroll
 * events.
 */
export const RankingCategoryListScope = 'RankingCategoryListScope';
export const DiscoverRankingCategoryListScope = 'DiscoverRankingCategoryListScope';
