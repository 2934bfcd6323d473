/**
 * Log scope shared by the list's sections, rows and exposure rechecks.
 */
export const CategoryListOssLotScope = 'CategoryListOssLotScope';
