import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';

export interface PlayHistoryItem {
  /** The paging cursor. */
  idx?: number;
  albumInfo?: AlbumInfo | null;
  /** The track heard last. */
  trackInfo?: TrackInfo | null;
  /** Seconds since the epoch. */
  latestListenTime?: number | null;
  /** A query text, whose parameters go into the player's link. */
  utm?: string;
}

export interface PlayHistoryRecord {
  items?: PlayHistoryItem[];
  hasMore?: boolean | number;
}

/** Both history screens share these storage keys. */
export const KVKey = {
  playHistory: 'RN_PlayHistory',
  timeWallet: 'RN_PlayHistory_TimeWallet',
} as const;

export const albumIdOf = (item: PlayHistoryItem): string => item.albumInfo?.albumId ?? '';

export const fetchPlayHistoryList = (params: { count: number; maxIdx: number | undefined }) =>
  BridgeManager.getCGI<PlayHistoryRecord | null>('/history/list', params);

export const removeFromHistory = (albumIds: string[]) =>
  BridgeManager.postCGI<{ succ?: number } | null>('/history/remove', { albumIds, removeAll: 0 });
