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

/** The orders in which the server lists the published tracks. "time" starts with the latest. */
export const TRACK_ORDERS = ['time'] as const;
export type TrackOrder = (typeof TRACK_ORDERS)[number];

export const fetchAudioAccountList = (query: { sortBy: TrackOrder; count: number; offset: number }) =>
  BridgeManager.getCGI<AudioAccountReply | null>('/mine/podcasts', query);
