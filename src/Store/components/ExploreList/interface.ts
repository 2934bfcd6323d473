// The single-column explore feed as the server sends it.

import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import type { recommendItem, TopEntrance } from 'src/Core/RecommendListSections/records';
import type { Viewport } from 'src/Store/common/useScreen';

/** Kind of an item, which determines its card. */
export enum IExploreUIType {
  Tag = 1,
  UserAction = 2,
  Recording = 3,
  NoviceBenefits = 4,
  YouMayAlsoLike = 5,
  AlbumRecommend = 6,
}

export interface ExploreAlbum extends recommendItem {
  recentUpdate?: boolean | number;
}

interface ExploreTag {
  name?: string;
  scheme?: string;
}

export interface ExploreItem {
  itemId?: string;
  UIType?: IExploreUIType;
  /** Paging cursor. The last card's value is sent as `pvtime` to request the next page. */
  pvTime?: number;
  /** Not 0: the item has no card of its own. 1: another card shows the benefit as a cell. */
  hideInAlbumRec?: number;
  /** Expiry in milliseconds since the epoch; 0 for none. */
  timeUntil?: number;
  itemScheme?: string;
  hints?: string;
  /** A query string whose parameters are added to the card's links. */
  utm?: string;
  /** True for a card that the feed has inserted after an opened one. */
  isRelated?: boolean;
  albumInfo?: AlbumInfo | null;
  trackInfo?: TrackInfo | null;
  tagList?: (ExploreTag | null)[] | null;
  actionName?: string;
  fromUserVid?: number;
  /** `createTime` is in seconds. */
  roomInfo?: { createTime?: number; inviteVids?: number[] | null } | null;
  title?: string;
  subtitle?: string;
  albumList?: (ExploreAlbum | null)[] | null;
  reasonType?: number;
  /** 1: shows the albums' names below the covers. */
  cardStyle?: number;
  moduleId?: string;
  /** 1: the header's button changes the batch; otherwise it opens `itemScheme`. */
  loadMoreStyle?: number;
}

/** A button above the feed. */
export type ExploreEntry = TopEntrance;

export interface ExploreListPage {
  itemList?: (ExploreItem | null)[] | null;
  entryList?: (ExploreEntry | null)[] | null;
  /** The users that the items refer to. */
  users?: (User | null)[] | null;
}

/** Props that the feed passes to every card. */
export interface ExploreCardProps {
  item: ExploreItem;
  /** The card's index in the list. */
  cardIndex: number;
  vid: Id;
  appVersion?: string;
  darkMode: boolean;
  /** The visible area, for exposure reports. */
  logConfig: Viewport;
}
