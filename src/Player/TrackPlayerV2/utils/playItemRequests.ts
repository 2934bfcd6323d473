// Requests to the host about an item that the page is going to show.

import BridgeManager from 'src/Common/BridgeManager';
import type { AutoPlayInfo, ListenHistory } from 'src/Common/hostRecords';
import type { PlayItem } from 'src/Common/Interface/iPlayer';
import { orUndefined } from 'src/Core/utils/async';
import { mergeSingleLocalAndRemoteProgress } from 'src/Player/common/utils/mergeProgress';
import TrackPlayerApi from '../api';

/** A play item in which unknown fields are empty strings. */
export type ScreenItem = Required<PlayItem>;

export interface ListenRecords {
  trackId: string;
  local?: ListenHistory;
  remote?: AutoPlayInfo;
  hashDeviceId?: string;
}

/** Percentage of the track that has been heard. 0 if it has never been played. */
export function heardPercent(listenRecords: ListenRecords | undefined, trackId?: string): number {
  if (!listenRecords || listenRecords.trackId !== trackId) {
    return 0;
  }
  const { local, remote, hashDeviceId } = listenRecords;
  return Math.max(0, mergeSingleLocalAndRemoteProgress(local, remote, hashDeviceId)?.progress ?? 0);
}

/** The track that the player would start with. Rejects if the track has been deleted. */
export async function requestAutoPlayInfo({
  playListType,
  playListId,
  trackId,
}: ScreenItem): Promise<AutoPlayInfo> {
  try {
    const answer = await BridgeManager.getAutoPlayInfo({ playListType, playListId, trackId });
    console.log('[TrackPlayer] get autoplay success', answer);
    return answer ?? {};
  } catch (error) {
    console.log('[TrackPlayer] get autoplay failed', playListType, playListId, trackId, error);
    throw error;
  }
}

export function isTrackDeleted(error: unknown): boolean {
  return String((error as Error | undefined)?.message ?? error).includes('-2413');
}

export async function readListenRecords(trackId: string, remote?: AutoPlayInfo): Promise<ListenRecords> {
  const [histories, device] = await Promise.all([
    orUndefined(BridgeManager.getTracksListenHistory([trackId]), '[TrackPlayer] get local progress failed'),
    orUndefined(BridgeManager.getDeviceIdHash(), '[TrackPlayer] fetch hash deviceid failed'),
  ]);
  return { trackId, local: histories?.[trackId], remote, hashDeviceId: device?.hashDeviceId };
}

/** The host stores both entities. The page reads them from the entity cache. */
export async function fetchTrackAndAlbum(trackId: string): Promise<void> {
  const { trackInfo } = await TrackPlayerApi.fetchTrackEntity(trackId);
  console.log('fetch data succ');
  if (trackInfo?.albumId) {
    await TrackPlayerApi.fetchAlbumEntity(trackInfo.albumId);
  }
}
