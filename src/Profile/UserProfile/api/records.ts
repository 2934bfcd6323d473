// The server's records about a user. Any field may be missing.

import type { AlbumInfo, AlbumInfoExtra, Review, User } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;

export interface UserInfoExtra {
  totalListenSeconds?: number;
  likeCnt?: number;
  followerCnt?: number;
  followingCnt?: number;
  /** How many of the viewer's friends follow the user. */
  mutualFiendCount?: number;
  /** 1 male, 2 female. */
  sex?: number;
  region?: string;
  /** The viewer's friend in Mivo. */
  isMvFriend?: Flag;
}

export interface PodcastEntry {
  albumInfo?: (AlbumInfo & { firstTrackTitle?: string }) | null;
  /** Only a podcast's author is told the new counts. */
  albumInfoExtra?:
    | (AlbumInfoExtra & { newSubscribeCnt?: number; newLikeCnt?: number; newReviewCnt?: number })
    | null;
}

export interface PodcastListInfo {
  albumListInfo?: (PodcastEntry | null)[] | null;
  userInfo?: User | null;
  /** The new counts of all the podcasts together. */
  albumListNewSum?: number;
}

export interface UserAnswer {
  userInfo?: User | null;
  userInfoExtra?: UserInfoExtra | null;
  publishPodcast?: (PodcastEntry | null)[] | null;
}

/** How long a user has listened to an album, and since when; both in seconds. */
export interface Listening {
  listenTime?: number;
  listenCreateTime?: number;
}

/** One album with what a user has done around it. */
export interface AlbumUnionEntry {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: Listening | null;
  reviews?: Review[];
  /** The album has more reviews than the entry carries. */
  hasMore?: Flag;
  /** Higher ranks come first; also the paging cursor. */
  albumUnionRank?: number;
}

export interface AlbumUnionAnswer {
  albumUnion?: AlbumUnionEntry[];
  /** The `reviewId`s of deleted reviews. */
  delReviews?: string[];
  hasMore?: Flag;
  /** The account has been deregistered. */
  isSpUser?: Flag;
}

/** A button of the follow card, defined by the host. */
export interface ProfilePanelAction {
  actionId: string | number;
  iconName?: string;
  nameText?: string;
  /** 1 stands out. */
  style?: number;
  disabled?: Flag;
  /** Goes back to the host untouched. */
  data?: unknown;
}
