/** Exposure scope of the cards. */
export const StoreTopListV2Scope = 'StoreTopListV2Scope';
/** Exposure scope of the tabs. */
export const StoreTopListContainerScope = 'StoreTopListContainerScope';
