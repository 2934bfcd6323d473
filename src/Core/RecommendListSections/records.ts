// The store's page as the server sends it. Ids are compared as they come: 7 and "7" are two ids. An absent list counts
// as an empty one.

import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
  User,
} from 'src/Common/NativeModelManager/records';
import type {
  AlbumDisplayType,
  AlbumRecType,
  StoreListItemStyle,
  WebProtoType,
} from 'src/Core/Interface/iRecommendEntity';

/** One album or one track of a section. */
export interface recommendItem {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackInfo?: TrackInfo | null;
  trackInfoExtra?: TrackInfoExtra | null;
  /** The album of a track. */
  albumId?: string;
  /** The author of a track. */
  userInfo?: User | null;
  /** Sent back in reports. */
  hints?: string;
  /** A query text: sent back in reports, and part of the player's link. */
  utm?: string;
}

/** The holiday look of "continue listening". */
interface FestivalInfo {
  /** Seconds; both ends belong to the festival. */
  startTime?: number;
  endTime?: number;
  customIcon?: string;
  customTitle?: string;
  customTitleColor?: string;
  customSubtitle?: string;
  customSubtitleColor?: string;
}

/** One section of the store. */
export interface program {
  id?: string;
  name?: string;
  desc?: string;
  displayType?: AlbumDisplayType;
  webType?: WebProtoType;
  recType?: AlbumRecType;
  style?: StoreListItemStyle;
  /** A query text that each request for another batch carries. */
  param?: string;
  /** Link to the page with all items of the section. */
  scheme?: string;
  buttonText?: string;
  hints?: string;
  utm?: string;
  recommendAlbumList?: recommendItem[] | null;
  recommendTrackList?: recommendItem[] | null;
  festivalInfo?: FestivalInfo | null;
  /** For the welfare card: how many albums a new listener may take, and has taken. */
  maxCanRecvAlbumCount?: number;
  recvAlbumCount?: number;
}

/** An entry above the sections. */
export interface TopEntrance {
  /** "novel", "public" and "podcast" have colours of their own. */
  id?: string;
  /** Gradient colours; `lightBackground` takes their place in the light theme. */
  background?: string[] | null;
  lightBackground?: string[] | null;
  title?: string;
  scheme?: string;
  utm?: string;
}

export interface StoreListData {
  program?: (program | null)[] | null;
  subList?: TopEntrance[] | null;
  /** The authors of the tracks. */
  users?: (User | null)[] | null;
  /** The albums of the tracks. */
  albums?: (AlbumInfo | null)[] | null;
  synckey?: number;
}
