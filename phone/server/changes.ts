// What people have done to the world since it was made. This alone is saved; everything else grows again from the seed.

/** By the id of what is changed, then by the vid of who changed it. */
type ByViewer<T> = Record<string, Record<string, T>>;

export interface WrittenReview {
  reviewId: string;
  reviewType: number;
  author: number;
  albumId: string;
  trackId?: string;
  text: string;
  rating?: number;
  pictures?: { url: string; width: number; height: number }[];
  createTime: number;
}

export interface WrittenComment {
  commentId: string;
  reviewId: string;
  /** The comment that this one stands under, for a reply. */
  parentId?: string;
  replyTo?: number;
  author: number;
  text: string;
  createTime: number;
}

export interface Listened {
  /** Percent of the track. */
  progress: number;
  /** Seconds since the epoch. */
  time: number;
}

export interface Changes {
  /** Reviews, comments and tracks by their ids, which never clash. */
  likes: ByViewer<boolean>;
  /** By the followed vid. */
  follows: ByViewer<boolean>;
  /** By album: when it was subscribed to, or 0 for a subscription given up. */
  subscriptions: ByViewer<number>;
  /** By album: a score of 100, 60 or 20, or 0 for a rating taken back. */
  ratings: ByViewer<number>;
  /** By track. */
  listened: ByViewer<Listened>;
  reviews: WrittenReview[];
  comments: WrittenComment[];
  /** Ids of deleted albums, tracks, reviews and comments. */
  deleted: Record<string, true>;
  /** How many ids have been given out. */
  made: number;
  /** How often each list has changed, by the id of what it belongs to. */
  versions: Record<string, number>;
}

export function noChanges(): Changes {
  return {
    likes: {},
    follows: {},
    subscriptions: {},
    ratings: {},
    listened: {},
    reviews: [],
    comments: [],
    deleted: {},
    made: 0,
    versions: {},
  };
}

export function setByViewer<T>(table: ByViewer<T>, id: string | number, viewer: number, value: T): void {
  table[id] = { ...table[id], [viewer]: value };
}
