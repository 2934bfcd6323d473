// The types of the entities that the hooks return. Related users, comments and tracks are included as
// objects. Any field may be missing, which does not mean 0.

import type { CoverBoxInfo } from 'src/Common/components/AlbumCover/coverData';

type Flag = boolean | number;
/** Null: the host does not have this entity. */
type Related<Entity> = Entity | null;

export interface AlbumInfo {
  albumId?: string;
  name?: string;
  cover?: string;
  coverBoxInfo?: CoverBoxInfo | null;
  authorVid?: number;
  authorName?: string;
  bookAuthor?: string;
  bookAuthorSeg?: { name?: string; scheme?: string }[];
  sourceAuthors?: { name?: string; isFamousAuthor?: Flag; authorScheme?: string }[];
  isFamousAuthor?: Flag;
  type?: number;
  resourceType?: number;
  majorCategoryType?: number;
  trackCount?: number;
  /** Bit field. 1: default, 2: members only, 4: free trial. */
  payType?: number;
  /** Seconds. */
  srcMtime?: number;
  /** Seconds. */
  updateTime?: number;
  /** Rankings and categories that contain the album, and its rank there. */
  tagList?: { name?: string; scheme?: string; rank?: number }[];
  /** 1: taken down. */
  off?: number;
  intro?: string;
  firstTrackId?: string;
  finish?: number | string;
  finishStatus?: string;
  themeTag?: string;
  /** There are new tracks. */
  isUpdate?: Flag;
  /** 0: its tracks are listed from the first, 1: from the newest. */
  profileOrder?: number;
}

/** How listeners have rated an album. */
export interface AlbumRatingDetail {
  /** Percent; 0 while nobody has rated. */
  score?: number;
  good?: number;
  fair?: number;
  poor?: number;
  /** The viewer's own rating: 100, 60 or 20. */
  myRating?: number;
}

/** An album's counts, and the viewer's own state, such as subscription and progress. */
export interface AlbumInfoExtra {
  albumId?: string;
  isSubscribed?: Flag;
  subscribeCnt?: number;
  totalListenCnt?: number;
  listenCount?: number;
  albumRatingDetail?: AlbumRatingDetail | null;
  /** Per mille. */
  newRating?: number;
  intro?: string;
  bookAuthorSeg?: { name?: string; scheme?: string }[];
  authorScheme?: string;
  authorTypeName?: string;
  /** The track at which listening continues. */
  trackId?: string;
  /** Percent. */
  trackProgress?: number;
  /** Seconds. */
  trackDuration?: number;
  /** 0: continue, 1: updated, 2: finished. */
  listenType?: number;
  offListen?: Flag;
  /** Milliseconds. */
  totalDuration?: number;
  scheme?: string;
  /** The rights holder's name. */
  thirdPartyFrom?: string;
  thirdPartyScheme?: string;
  bookAuthorScheme?: string;
  /** How many people have contributed to a topic album. */
  participants?: number;
  /** New likes, reviews and subscriptions of the viewer's own album since their last visit. */
  newLikeCnt?: number;
  newReviewCnt?: number;
  newSubscribeCnt?: number;
  totalLikeCnt?: number;
  totalCommentCnt?: number;
  hints?: unknown;
  version?: number;
}

export interface TrackInfo {
  trackId?: string;
  albumId?: string;
  /** Empty if the track has been deleted. */
  title?: string;
  /** Milliseconds. */
  duration?: number;
  /** Seconds. */
  srcCtime?: number;
  /** Position in the album. */
  trackIdx?: number;
  authorVid?: number;
  authorName?: string;
  payType?: number;
  wordCount?: number;
  themeTag?: string;
  listenCount?: number;
}

export interface TrackInfoExtra {
  trackId?: string;
  reviewCount?: number;
  likeCount?: number;
  isLike?: Flag;
  /** Pinned by the author. */
  isTop?: Flag;
  /** Cursor of a list's next page. */
  rankIdx?: number;
  title?: string;
  tagList?: { name?: string; scheme?: string }[];
  listenCount?: number;
  albumListenCount?: number;
  scheme?: string;
}

export interface TrackEntry {
  trackInfo?: Related<TrackInfo>;
  trackInfoExtra?: Related<TrackInfoExtra>;
}

export interface Album {
  albumId?: string;
  trackList?: TrackEntry[];
  /** Ids of the tracks that the viewer owns. */
  paidTracks?: string[];
  synckey?: number;
  users?: User[];
}

export interface TrackList {
  tracklistId?: string;
  name?: string;
  version?: number;
  synckey?: number;
  trackItems?: { albumId: string; trackId: string }[];
}

export interface User {
  vid?: number;
  _localId?: string;
  name?: string;
  avatar?: string;
  intro?: string;
  backgroundCover?: string;
  isFollow?: Flag;
  isFollowBy?: Flag;
  isV?: Flag;
  supportAuthor?: Flag;
  asAuthorName?: string;
  isDiehardFans?: Flag;
  /** 1: podcaster. */
  type?: number;
  recommendText?: string;
  recommendSubText?: string;
  recommendSubScheme?: string;
}

export interface Picture {
  url?: string;
  width?: number;
  height?: number;
}

export interface Comment {
  commentId?: string;
  _localId?: string;
  reviewId?: string;
  localReviewId?: string;
  localToCommentId?: string;
  isDel?: Flag;
  rank?: number;
  idx?: number;
  content?: { text?: string; pictures?: Picture[] };
  /** Seconds. */
  createTime?: number;
  author?: Related<User>;
  replyUser?: Related<User>;
  likesCount?: number;
  isLike?: Flag;
  subComments?: Related<Comment>[];
  subCommentsCount?: number;
  isOwner?: Flag;
  isDiehardFansReview?: Flag;
  targetSubComment?: Comment;
}

export interface Review {
  reviewId?: string;
  _localId?: string;
  isDel?: Flag;
  rank?: number;
  albumRatingRank?: number;
  isFriend?: Flag;
  foldedReviews?: unknown[];
  review?: {
    reviewId?: string;
    reviewType?: number;
    /** `rating` is 100, 60 or 20. */
    content?: { text?: string; rating?: number; pictures?: Picture[] };
    author?: Related<User>;
    albumInfo?: AlbumInfo;
    albumInfoExtra?: AlbumInfoExtra;
    trackInfo?: TrackInfo;
    trackPosInfo?: Record<string, unknown>;
    /** Seconds. */
    createTime?: number;
    isOwner?: Flag;
    isDiehardFansReview?: Flag;
  };
  reviewLike?: { likes?: Related<User>[]; likesCount?: number; isLike?: Flag } | null;
  reviewComment?: {
    comments?: Related<Comment>[];
    hotComments?: Related<Comment>[];
    topComments?: Related<Comment>[];
    targetComment?: Comment;
    commentsCount?: number;
    hasMore?: Flag;
  } | null;
  /** Comments written on this phone. */
  _local_extra_data?: { localComments?: Related<Comment>[] };
}

/** A recorded track that is not published yet. */
export interface TrackSketch {
  _localId?: string;
  trackInfo?: TrackInfo;
  roomInfo?: {
    /** Seconds. */
    createTime?: number;
    createAuthor?: User;
    inviteUser?: Related<User>;
  };
}

interface Records {
  review: Review;
  comment: Comment;
  user: User;
  trackSketch: TrackSketch;
  album: Album;
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra;
  trackInfo: TrackInfo;
  trackInfoExtra: TrackInfoExtra;
  trackList: TrackList;
}

export type TypeNames = string | readonly string[];

type RecordOf<Name extends string> = Name extends keyof Records ? Records[Name] : Record<string, unknown>;

/**
 * The result for one id: the entity, or for several types an object with one entity for each type. Null while
 * an entity loads, and if the host does not have it.
 */
export type EntityResult<Type extends TypeNames> = Type extends string
  ? RecordOf<Type> | null
  : { [Name in Type[number]]: RecordOf<Name> | null };

/** Extra data as the host stores it with an entity: comments are `_localId`s. */
export interface StoredExtra {
  localComments?: string[];
  [field: string]: unknown;
}

/** Extra data as screens read it: comments are objects. */
export interface ShownExtra {
  localComments?: (Related<Comment> | undefined)[];
  [field: string]: unknown;
}

/** Extra data as screens write it: comments may be `_localId`s or objects. */
export interface NewExtra {
  localComments?: (string | Comment)[];
  [field: string]: unknown;
}
