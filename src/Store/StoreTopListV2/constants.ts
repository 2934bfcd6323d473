/** The exposure scope of the cards. */
export const StoreTopListV2Scope = 'StoreTopListV2Scope';
/** The exposure scope of the tabs. */
export const StoreTopListContainerScope = 'StoreTopListContainerScope';
