// What the host knows of an item that is about to be shown.

import BridgeManager from 'src/Common/BridgeManager';
import type { AutoPlayInfo, ListenHistory } from 'src/Common/hostRecords';
import type { PlayItem } from 'src/Common/Interface/iPlayer';
import { orUndefined } from 'src/Core/utils/async';
import { mergeSingleLocalAndRemoteProgress } from 'src/Player/common/utils/mergeProgress';
import TrackPlayerApi from '../api';

/** An item with every field there, empty where it is not known. */
export type ScreenItem = Required<PlayItem>;

export interface Listened {
  trackId: string;
  local?: ListenHistory;
  remote?: AutoPlayInfo;
  hashDeviceId?: string;
}

/** Percent of the track, 0 when it was never heard. */
export function heardPercent(listened: Listened | undefined, trackId?: string): number {
  if (!listened || listened.trackId !== trackId) {
    return 0;
  }
  const { local, remote, hashDeviceId } = listened;
  return Math.max(0, mergeSingleLocalAndRemoteProgress(local, remote, hashDeviceId)?.progress ?? 0);
}

/** What the player would start with. Rejects when the track was deleted. */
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

export async function readListened(trackId: string, remote?: AutoPlayInfo): Promise<Listened> {
  const [histories, device] = await Promise.all([
    orUndefined(BridgeManager.getTracksListenHistory([trackId]), '[TrackPlayer] get local progress failed'),
    orUndefined(BridgeManager.getDeviceIdHash(), '[TrackPlayer] fetch hash deviceid failed'),
  ]);
  return { trackId, local: histories?.[trackId], remote, hashDeviceId: device?.hashDeviceId };
}

/** The host stores both and the page reads them from the entity cache. */
export async function fetchTrackAndAlbum(trackId: string): Promise<void> {
  const { trackInfo } = await TrackPlayerApi.fetchTrackEntity(trackId);
  console.log('fetch data succ');
  if (trackInfo?.albumId) {
    await TrackPlayerApi.fetchAlbumEntity(trackInfo.albumId);
  }
}
