import { useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import userApi, { type FriendListAnswer, type RecentUsersKind } from 'src/Core/Network/userApi';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const friendsOf = (page: FriendListAnswer | null | undefined) => withoutNulls(page?.friendList);

/** The viewer's friends, from the cache first, and their recent picks of one kind. */
export function useFriends(vid: Id, kind: RecentUsersKind) {
  const [status, setStatus] = useState('loading');
  const [userListModel, setUserListModel] = useState<FriendListAnswer>();
  const [recentUsers, setRecentUsers] = useState<User[]>([]);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));

  /** Shows a first page that has friends, and answers whether it had any. */
  function show(page: FriendListAnswer | null): boolean {
    if (!page || friendsOf(page).length === 0) {
      return false;
    }
    const wasAtEnd = paging.reset();
    setUserListModel(page);
    setStatus('idle');
    if (wasAtEnd) {
      loadMore(page);
    }
    return true;
  }

  async function sync(showsCached: boolean) {
    try {
      const page = await userApi.syncData(vid);
      if (show(page)) {
        userApi.saveData(vid, page);
      }
      setStatus('idle');
    } catch (error) {
      console.log('syncUserListModel error', error);
      setStatus(showsCached ? 'idle' : 'fail');
    }
  }

  async function load() {
    setStatus('loading');
    try {
      const [cached, picks] = await Promise.all([userApi.loadData(vid), userApi.loadRecentUsers(vid, kind)]);
      setRecentUsers(withoutNulls(picks));
      sync(show(cached));
    } catch (error) {
      console.log('loadUserListModel error', error);
      setStatus('fail');
    }
  }

  function loadMore(shown: FriendListAnswer | undefined) {
    if (!shown?.hasMore) {
      return;
    }
    const held = friendsOf(shown);
    paging.next({
      ask: () => userApi.loadMore(vid, held.at(-1)?.idx ?? 0),
      take: (page) =>
        setUserListModel({
          ...shown,
          friendList: [...held, ...friendsOf(page)],
          hasMore: page?.hasMore,
        }),
      fail: (error) => console.log('load more error', error),
    });
  }

  return {
    status,
    isEmpty: !userListModel,
    users: friendsOf(userListModel).flatMap(({ user }) => user ?? []),
    totalCount: userListModel?.totalCount ?? 0,
    recentUsers,
    hasMore: Boolean(userListModel?.hasMore),
    isLoadingMore,
    load,
    loadMore: () => loadMore(userListModel),
  };
}
