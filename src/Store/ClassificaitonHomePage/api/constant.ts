/**
 * Scope strings for the reports of two category pages.
 */
export const DiscoverClassifyPageScope = 'DiscoverClassifyPageScope';
export const ClassificationHomePageScope = 'ClassificationHomePageOssLotScope';
