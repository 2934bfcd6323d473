// Users that the viewer can invite to a recording room or share something with.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { User } from 'src/Common/NativeModelManager/records';

/** What users are picked for. Each purpose has its own list of recently picked users. */
export type RecentUsersKind = 'speaker' | 'watching' | 'share';

export interface FriendListAnswer {
  friendList?: { user?: User; idx?: number }[];
  hasMore?: boolean;
  totalCount?: number;
}

interface UserSearchAnswer {
  results?: { userInfo?: User; searchSeq?: number }[];
  hasMore?: boolean;
}

const friendsKey = (vid: Id) => `/user/friend/invite/${vid}`;
/**
 * The kind is part of the key, so picks for 'share' by viewer 5 are stored under
 * `/user/friend/invite/recent/share/5`, apart from those for 'speaker'.
 */
const recentKey = (vid: Id, kind: RecentUsersKind) => `/user/friend/invite/recent/${kind}/${vid}`;

/**
 * `maxIdx` sets where the page starts. `syncData` passes 0 for the first page, and `loadMore` is
 * this function itself, so its caller supplies the position.
 */
const getFriends = (userVid: Id, maxIdx: number) =>
  BridgeManager.getCGI<FriendListAnswer>('/user/friend', { userVid, maxIdx, type: 'invite', count: 50 });

const userApi = {
  syncData: (userVid: Id) => getFriends(userVid, 0),
  loadMore: getFriends,
  // Resolves with null when nothing is stored, unlike the load functions of `CommApi`, which
  // supply an empty object.
  loadData: (vid: Id) => LKStorage.getAnswer<FriendListAnswer>(friendsKey(vid)),
  saveData: (vid: Id, data: FriendListAnswer) => LKStorage.setObject(friendsKey(vid), data),
  searchUser: (keyword: string, lastSeq: number) =>
    BridgeManager.getCGI<UserSearchAnswer>('/store/searchuser', {
      keyword,
      lastSeq,
      userType: 'RecordInvite',
      count: 20,
    }),
  loadRecentUsers: (vid: Id, kind: RecentUsersKind) => LKStorage.getObject<User[]>(recentKey(vid, kind)),
  // Writes the list exactly as passed. Adding to earlier picks, removing duplicates and limiting
  // the length are up to the caller.
  saveRecentUsers: (vid: Id, kind: RecentUsersKind, users: User[]) =>
    LKStorage.setObject(recentKey(vid, kind), users),
};

export default userApi;
