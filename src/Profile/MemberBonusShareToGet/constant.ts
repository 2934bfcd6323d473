export const TimeExchangeItemScope = 'TimeExchangeItemScope';

/** Names this page's advertisement in the request and in the reward. */
export const AdScene = 'Scene_TimeExchange';
