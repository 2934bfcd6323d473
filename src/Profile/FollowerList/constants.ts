/** Names a relation list, to the server and as a page of the screen. */
export const FriendListType = {
  following: 'following',
  follower: 'follower',
  /** Only on another user's page. */
  mutual: 'mutual',
  /** Only on the viewer's own page. */
  mvFriend: 'mvFriend',
} as const;

export type FriendListKey = keyof typeof FriendListType;

/** A device event without payload: the viewer has let the app see their Mivo friends. */
export const MV_SCOPE_CHANGED = 'MvScopeChangedEvent';

/** A device event with `{ rnAppId }`: that screen's search modal has finished appearing. */
export const SHOW_USER_SEARCH_MODAL = 'ShowUserSearchModal';

/** How many screen heights of rows stay mounted around the visible ones. */
export const WINDOW_SIZE = 5;
