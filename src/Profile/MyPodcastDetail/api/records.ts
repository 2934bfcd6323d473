// The server's answers about a podcast. Any field can be missing.

import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, Review, TrackInfo, User } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;
type List<Entry> = (Entry | null)[] | null;

export interface Subscriber {
  user?: User | null;
  isDiehardFans?: Flag;
  recommendText?: string;
  recommendSubText?: string;
  recommendSubScheme?: string;
}

export interface FansAnswer {
  totalCnt?: number;
  /** Subscribers who are not logged in. They are not listed. */
  guestCnt?: number;
  hasMore?: Flag;
  userList?: List<Subscriber>;
  albumInfo?: AlbumInfo | null;
  /** To be sent with the request for the next page. */
  sessionId?: number;
  /** The last subscriber who is new to the author. 0 if there is none. */
  lastNewVid?: number;
}

export interface LikesAnswer {
  /** `likeTime` is in seconds. */
  likeInfos?: List<{ likeVid?: number; trackId?: Id; likeTime?: number; isRead?: number }>;
  users?: List<User>;
  trackInfos?: List<TrackInfo>;
  albumInfo?: AlbumInfo | null;
  hasMore?: Flag;
  totalLikeCount?: number;
  lastReadTime?: number;
  synckey?: number;
}

export interface CommentsAnswer {
  reviews?: List<Review>;
  hasMore?: Flag;
  totalCount?: number;
  lastReadTime?: number;
  synckey?: number;
  /** The stored comments must be discarded. */
  clearAll?: Flag;
  /** The `reviewId`s removed since the `synckey` that was sent. */
  delReviews?: List<Id>;
}

export interface DashboardOption {
  /** Index of the option in its list. */
  id: number;
  title?: string;
  selected?: Flag;
}

/** Changes since the day before and the week before, as texts from the server. */
export interface DashboardHint {
  dayRise?: string;
  weekRise?: string;
}

export interface DashboardAnswer {
  summary?: List<{ title?: string; value?: number }>;
  detail?: {
    range?: List<DashboardOption>;
    index?: List<DashboardOption>;
    data?: { x?: List<number>; y?: List<number>; hint?: List<DashboardHint> } | null;
  } | null;
  albumInfo?: AlbumInfo | null;
}
