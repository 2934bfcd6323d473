// The server's records about a user. Any field can be missing.

import type { AlbumInfo, AlbumInfoExtra, Review, User } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;

export interface UserInfoExtra {
  totalListenSeconds?: number;
  likeCnt?: number;
  followerCnt?: number;
  followingCnt?: number;
  /** Number of the viewer's friends who follow the user. */
  mutualFiendCount?: number;
  /** 1 male, 2 female. */
  sex?: number;
  region?: string;
  /** Whether the user is the viewer's friend in Mivo. */
  isMvFriend?: Flag;
}

export interface PodcastEntry {
  albumInfo?: (AlbumInfo & { firstTrackTitle?: string }) | null;
  /** Only a podcast's author gets the new counts. */
  albumInfoExtra?:
    | (AlbumInfoExtra & { newSubscribeCnt?: number; newLikeCnt?: number; newReviewCnt?: number })
    | null;
}

export interface PodcastListInfo {
  albumListInfo?: (PodcastEntry | null)[] | null;
  userInfo?: User | null;
  /** Number of new likes, reviews and subscribers of all podcasts. */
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

/** An album with a user's ratings, comments and likes for it. */
export interface AlbumUnionEntry {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: Listening | null;
  reviews?: Review[];
  /** The album has more reviews than `reviews`. */
  hasMore?: Flag;
  /** Higher ranks come first. Also used as the cursor for further pages. */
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
  /** 1: highlighted. */
  style?: number;
  disabled?: Flag;
  /** Sent back to the host unchanged. */
  data?: unknown;
}
