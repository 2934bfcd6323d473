// The store page as the server sends it. Ids are compared without conversion: 7 and "7" are different. An
// absent list counts as empty.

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
  /** Album id of a track. */
  albumId?: string;
  /** Author of a track. */
  userInfo?: User | null;
  /** Added to reports unchanged. */
  hints?: string;
  /** Query string, added to reports and to the player's link. */
  utm?: string;
}

/** Texts and colours of "continue listening" during a festival. */
interface FestivalInfo {
  /** Seconds since 1970. The festival includes both times. */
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
  /** Query string for requests of further pages. */
  param?: string;
  /** Link to the page with all items of the section. */
  scheme?: string;
  buttonText?: string;
  hints?: string;
  utm?: string;
  recommendAlbumList?: recommendItem[] | null;
  recommendTrackList?: recommendItem[] | null;
  festivalInfo?: FestivalInfo | null;
  /** For the welfare card: number of albums that a new listener may take, and has taken. */
  maxCanRecvAlbumCount?: number;
  recvAlbumCount?: number;
}

/** A link above the sections. */
export interface TopEntrance {
  /** "novel", "public" and "podcast" have their own colours. */
  id?: string;
  /** Gradient colours. `lightBackground` replaces them in the light theme. */
  background?: string[] | null;
  lightBackground?: string[] | null;
  title?: string;
  scheme?: string;
  utm?: string;
}

export interface StoreListData {
  program?: (program | null)[] | null;
  subList?: TopEntrance[] | null;
  /** Authors of the tracks. */
  users?: (User | null)[] | null;
  /** Albums of the tracks. */
  albums?: (AlbumInfo | null)[] | null;
  synckey?: number;
}
