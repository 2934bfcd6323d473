/** Index of the subscription tab in the host's tab bar. */
export const TabListenList = 1;
/** Index of the listen list among the sub-tabs there. */
export const TabListenListListen = 0;

export const ListenListScrollScope = 'ListenListScrollScope';
export const ListenListRecommendListScope = 'ListenListRecommendListScope';

/** Event that closes the cards' overlays, except that of the album whose id is the payload. */
export const ListenListItemLongPressDidTrigger = 'ListenListItemLongPressDidTrigger';
