import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';

export interface PlayHistoryItem {
  /** Cursor for the next page. */
  idx?: number;
  albumInfo?: AlbumInfo | null;
  /** The track played last. */
  trackInfo?: TrackInfo | null;
  /** Seconds since 1970. */
  latestListenTime?: number | null;
  /** Query string whose parameters are added to the player's link. */
  utm?: string;
}

export interface PlayHistoryRecord {
  items?: PlayHistoryItem[];
  hasMore?: boolean | number;
}

/** Storage keys, shared by both history screens. */
export const KVKey = {
  playHistory: 'RN_PlayHistory',
  timeWallet: 'RN_PlayHistory_TimeWallet',
} as const;

export const albumIdOf = (item: PlayHistoryItem): string => item.albumInfo?.albumId ?? '';

export const fetchPlayHistoryList = (params: { count: number; maxIdx: number | undefined }) =>
  BridgeManager.getCGI<PlayHistoryRecord | null>('/history/list', params);

export const removeFromHistory = (albumIds: string[]) =>
  BridgeManager.postCGI<{ succ?: number } | null>('/history/remove', { albumIds, removeAll: 0 });
