// For all of these requests, the host stores the users of the answer. The lists keep only the ids, and read
// the users from the entity cache.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { userSchema } from 'src/Core/dataSchema';
import type { FriendListKey } from '../constants';

/** What a list shows about a user, in addition to the user's own record. */
export interface RecommendInfo {
  recommendText?: string;
  recommendSubText?: string;
  recommendSubScheme?: string;
  utm?: string;
  hints?: string;
}

interface FriendEntry extends RecommendInfo {
  user?: { _localId?: string } | null;
}

export interface FriendListAnswer {
  friendList?: (FriendEntry | null)[] | null;
  maxIdx?: number;
  /** `sessionId` and `lastNewVid` are only used from the first page. */
  sessionId?: Id;
  lastNewVid?: Id;
  /** Only used from further pages. */
  hasMore?: boolean | number;
}

export interface FriendListMeta {
  followingCount?: number;
  followerCount?: number;
  mutualFriendCount?: number;
  mivoFriendCount?: number;
  subTitle?: string;
  userInfoExtra?: { sex?: number } | null;
}

interface SearchResult {
  userInfo?: User | null;
  searchSeq?: number;
}

export interface SearchAnswer {
  results?: (SearchResult | null)[] | null;
  hasMore?: boolean | number;
}

const friendTemplate = { friendList: [{ user: userSchema }], user: userSchema };
const searchTemplate = { results: [{ userInfo: userSchema }] };
const options = { sync: false };

export default {
  getFriendListData: (
    type: FriendListKey,
    userVid: Id,
    maxIdx = 0,
    count = 0,
    sessionId?: Id,
    force?: number,
  ) =>
    BridgeManager.templateGet<FriendListAnswer | null>(
      '/user/friend',
      { type, userVid, maxIdx, count, sessionId: sessionId || '', force: force || 0 },
      friendTemplate,
      options,
    ),

  getFriendMeta: (userVid: Id, force?: number) =>
    BridgeManager.templateGet<FriendListMeta | null>(
      '/user/friend',
      { type: 'GetMeta', userVid, force: force || 0 },
      friendTemplate,
      options,
    ),

  searchUser: (keyword: string, lastSeq: number) =>
    BridgeManager.templateGet<SearchAnswer | null>(
      '/store/searchuser',
      { keyword, lastSeq, userType: 'AllFriend', count: 20 },
      searchTemplate,
      options,
    ),
};
