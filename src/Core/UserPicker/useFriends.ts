/*
 * Loads the friends and the recent picks of a user picker. It only describes how to read, fetch,
 * save and extend the list, and leaves the course of these steps to `useCachedData`. The picks are
 * kept in a state of their own, because they are no part of the cached friend list.
 */
import { useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import userApi, { type FriendListAnswer, type RecentUsersKind } from 'src/Core/Network/userApi';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const FAILURES = {
  read: 'loadUserListModel error',
  load: 'syncUserListModel error',
  refresh: 'syncUserListModel error',
  refreshQuietly: 'syncUserListModel error',
  loadMore: 'load more error',
};

/**
 * Accepts a missing page or list, so the callers below always get an array without nulls.
 */
const friendsOf = (page: FriendListAnswer | null | undefined) => withoutNulls(page?.friendList);

/** The viewer's friends, first from the cache, and their recent picks of one kind. */
export function useFriends(vid: Id, kind: RecentUsersKind) {
  const [recentUsers, setRecentUsers] = useState<User[]>([]);
  const { data: userListModel, ...friends } = useCachedData<FriendListAnswer>(
    () => ({
      async read() {
        // Both are read together, so if either read fails, the whole step fails and the picks stay
        // as they were.
        const [stored, picks] = await Promise.all([
          userApi.loadData(vid),
          userApi.loadRecentUsers(vid, kind),
        ]);
        setRecentUsers(withoutNulls(picks));
        return stored;
      },
      fetch: () => userApi.syncData(vid),
      save: (page) => userApi.saveData(vid, page),
      isUsable: (page) => friendsOf(page).length > 0,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        exists: ({ hasMore }) => hasMore,
        // The last friend's `idx` is the cursor for the next page, or 0 if there is none.
        fetch: (list) => userApi.loadMore(vid, friendsOf(list).at(-1)?.idx ?? 0),
        // Only the friends and `hasMore` change; `totalCount` stays that of the first page.
        append: (list, page) => ({
          ...list,
          friendList: [...friendsOf(list), ...friendsOf(page)],
          hasMore: page.hasMore,
        }),
      },
    }),
    [vid, kind],
  );
  return {
    ...friends,
    isEmpty: !userListModel,
    users: friendsOf(userListModel)
      .map(({ user }) => user)
      .filter((user) => user != null),
    totalCount: userListModel?.totalCount ?? 0,
    recentUsers,
  };
}
