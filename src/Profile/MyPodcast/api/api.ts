import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';

export interface PublishedTrackItem {
  trackInfo?: TrackInfo | null;
  trackData?: { listenCnt?: number; likeCnt?: number; commentCnt?: number } | null;
}

export interface AudioAccountReply {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackList?: (PublishedTrackItem | null)[] | null;
  weeklyListenNum?: number;
  weeklySubNum?: number;
  hasMore?: boolean;
  /** Query parameters to add to every player link. */
  utm?: string;
  /** The track that the podcast card opens. Optional. */
  trackInfo?: TrackInfo | null;
}

export const fetchAudioAccountList = (query: { sortBy: string; count: number; offset: number }) =>
  BridgeManager.getCGI<AudioAccountReply | null>('/mine/podcasts', query);
