import BusinessUtils from 'src/Core/BusinessUtils';

/** Exposure scope of the whole topic page. */
export const StoreTopicListScope = 'StoreTopicListOssLotScope';

/** Formats a count as "12 " or "1.2 万", so that a word can directly follow it. */
export const parseCountText = (count: number): string => BusinessUtils.formatCountNumber(count, {}, false);
