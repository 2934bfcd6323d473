// The single-column explore feed as the server sends it.

import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import type { recommendItem, TopEntrance } from 'src/Core/RecommendListSections/records';
import type { Viewport } from 'src/Store/common/useScreen';

/** Decides which card an item gets. */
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
  /** The server's mark of the card; the last one is sent back as `pvtime` for the next page. */
  pvTime?: number;
  /** Not a card of its own. A benefit with the value 1 is a cell of the you-may-also-like card instead. */
  hideInAlbumRec?: number;
  /** End of the card's validity in milliseconds; 0 for none. */
  timeUntil?: number;
  itemScheme?: string;
  hints?: string;
  /** A query text that goes into every link of the card. */
  utm?: string;
  /** Set on this phone for a card that was put behind an opened one. */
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
  /** 1: album names under the covers. */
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
  /** The users whom the items name. */
  users?: (User | null)[] | null;
}

/** What every card gets from the feed. */
export interface ExploreCardProps {
  item: ExploreItem;
  /** The card's position in the drawn list. */
  cardIndex: number;
  vid: Id;
  appVersion?: string;
  darkMode: boolean;
  /** The exposure viewport. */
  logConfig: Viewport;
}
