// The feed's records as the server sends them. Any field may be missing.

import type { LogConfig } from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import type { FMCardContent } from 'src/Core/Components/FMCard/savedContent';
import type { RankingTag } from 'src/Core/Components/RankingTag/tagColours';
import type { TopicInfo } from 'src/Core/TopicCard/coverAlbums';

/** The kinds of cards. `FeedCard.tsx` has the component of each. */
export enum WaterfallExploreUIType {
  Album = 1,
  Category = 2,
  Tag = 3,
  YouMayAlsoLike = 4,
  RecUser = 5,
  RecordRoom = 6,
  NoviceBenefit = 7,
  FreeMember = 8,
  Flip = 9,
  WeeklyCollection = 10,
  RankingCategory = 11,
  FM = 12,
  Topic = 13,
  WeeklyLuckyDraw = 14,
}

/** An icon with a link in the row above the columns. */
export interface ExploreEntry {
  title?: string;
  icon?: string;
  scheme?: string;
  utm?: string;
  hint?: string;
}

export interface LinkedText {
  text?: string;
  scheme?: string;
}

export interface ExploreTag {
  name?: string;
  scheme?: string;
  highlight?: boolean | number;
}

export interface AlbumEntry {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  utm?: string;
}

export interface CardContent extends FMCardContent {
  title?: string;
  /** Subtitle of the weekly collection. */
  subTitle?: string;
  /** Subtitle of a ranking, which spells it this way. */
  subtitle?: string;
  /** Plain album records, while the item's own `albumList` wraps them in entries. */
  albumList?: (AlbumInfo & { totalListenCnt?: number })[];
  colors?: string[];
  titleColor?: string;
}

export interface ExploreItem {
  itemId?: string;
  UIType?: WaterfallExploreUIType;
  itemScheme?: string;
  hints?: string;
  /** A query string. It is sent with reports, and its parameters are added to the card's links. */
  utm?: string;
  /** Expiry in milliseconds since the epoch; 0 for none. */
  timeUntil?: number;
  /** True for a card that the feed has inserted after a tap. */
  isRelated?: boolean;
  albumInfo?: AlbumInfo | null;
  trackInfo?: TrackInfo | null;
  tagList?: ExploreTag[];
  /** `bookRating` is per mille, `friendRating` 100, 60 or 20. */
  recReason?: { text?: string; bookRating?: number; friendRating?: number; tagList?: RankingTag[] } | null;
  actionVid?: number;
  actionName?: string;
  /** Percent; negative if there is none. */
  listenProgress?: number;
  reasonAlbumId?: string;
  reasonTrackId?: string;
  reasonFriendVid?: number;
  reasonTags?: string;
  title?: LinkedText | null;
  subTitle?: LinkedText | null;
  rankType?: string;
  albumList?: AlbumEntry[];
  recommendUser?: { userVid?: number; album?: AlbumEntry | null } | null;
  roomInfo?: { inviteVids?: number[] } | null;
  freeMember?: { freeMemberType?: number; sourceType?: number | string } | null;
  flipActivityNum?: number;
  Period?: number;
  cardContent?: CardContent | null;
  topicInfo?: TopicInfo | null;
}

export interface ExploreFeedPage {
  sessionId?: string;
  subList?: ExploreEntry[];
  itemList?: ExploreItem[];
  users?: User[];
}

export interface ExploreCardProps {
  item: ExploreItem;
  /** The card's index in its column. */
  cardIndex: number;
  logConfig: LogConfig;
  /** True once the feed has been shown. */
  exposed: boolean;
  /** A higher count makes the visible cards report their exposure again. */
  forceOssLogReportCount?: number;
  users?: User[];
  cardWidth?: number;
  cardContent?: CardContent | null;
  onClickCard?: (itemId: string | undefined, albumId?: string, trackId?: string) => void;
  onClickSubscribe?: (vid: number) => void;
  handleClickDisappear?: (item: ExploreItem) => void;
  onItemLayout?: (height: number, itemId: string | undefined) => void;
}
