export const TimeExchangeItemScope = 'TimeExchangeItemScope';

/** Identifies this page's advertisement in the request and in the reward event. */
export const AdScene = 'Scene_TimeExchange';
