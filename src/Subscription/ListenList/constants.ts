/** Index of the host's main tab that holds the subscription pages. */
export const TabListenList = 1;
/** Index of the listen list among that tab's pages. */
export const TabListenListListen = 0;

export const ListenListScrollScope = 'ListenListScrollScope';
export const ListenListRecommendListScope = 'ListenListRecommendListScope';

/** The kit's event that closes the cards' overlays. Its payload names the album whose overlay stays open, or is empty. */
export const ListenListItemLongPressDidTrigger = 'ListenListItemLongPressDidTrigger';
