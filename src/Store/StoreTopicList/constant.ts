import BusinessUtils from 'src/Core/BusinessUtils';

/** The exposure scope of everything on the topic page. */
export const StoreTopicListScope = 'StoreTopicListOssLotScope';

/** "12 " or "1.2 万": ready for a word straight after it. */
export const parseCountText = (count: number): string => BusinessUtils.formatCountNumber(count, {}, false);
