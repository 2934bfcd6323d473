// Action types of the store list. `createListActions` adds four more with the same prefix.

export const PREFIX = 'storeList';

export const REPLACE_LIST_DATA = `${PREFIX}/REPLACE_LIST_DATA`;
export const REPLACE_NEW_USER_WELFARE = `${PREFIX}/REPLACE_NEW_USER_WELFARE`;
export const REPLACE_CONTINUE_LISTEN = `${PREFIX}/REPLACE_CONTINUE_LISTEN`;
export const REPLACE_LIVE_ITEMS = `${PREFIX}/REPLACE_LIVE_ITEMS`;
