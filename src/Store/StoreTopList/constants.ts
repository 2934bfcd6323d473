// Exposure scopes of the top list's pages.

/** The rank lists and the classify page. */
export const OssLogStoreTopList0Scope = 'OssLogStoreTopList0Scope';
/** The category overview. */
export const OssLogStoreTopList1Scope = 'OssLogStoreTopList1Scope';
/** The tag pager. */
export const OssLogStoreTopList2Scope = 'OssLogStoreTopList2Scope';
