/** The relation lists, as named in requests and in the screen's props. */
export const FriendListType = {
  following: 'following',
  follower: 'follower',
  /** Only on another user's page. */
  mutual: 'mutual',
  /** Only on the viewer's own page. */
  mvFriend: 'mvFriend',
} as const;

export type FriendListKey = keyof typeof FriendListType;

/** Device event: the viewer has given the app access to their Mivo friends. */
export const MV_SCOPE_CHANGED = 'MvScopeChangedEvent';

/** Device event with `{ rnAppId }`: the search modal of that screen has finished appearing. */
export const SHOW_USER_SEARCH_MODAL = 'ShowUserSearchModal';

/** Number of screen heights of rows that stay mounted. */
export const WINDOW_SIZE = 5;
