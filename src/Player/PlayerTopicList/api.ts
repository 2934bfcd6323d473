import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import CommApi from 'src/Core/Network/CommApi';
import type { RoomList, TrackPage } from './types';

const FAILED = { error: 1 };

const roomKey = (vid: Id, albumId: string) => `/room/topic/${vid}/${albumId}`;

/** Never rejects. After a failure the record has an `error`. */
export const syncRoomTopicList = (albumId: string): Promise<RoomList | null> =>
  BridgeManager.getCGI<RoomList | null>('/room/topic', { albumid: albumId }).catch(() => FAILED);

export const loadRoomTopicList = (vid: Id, albumId: string): Promise<RoomList | null> =>
  LKStorage.getAnswer<RoomList>(roomKey(vid, albumId)).catch(() => FAILED);

export const saveRoomTopicList = (vid: Id, albumId: string, answer: RoomList | null) =>
  LKStorage.setObject(roomKey(vid, albumId), answer);

/**
 * Never rejects. After a failure the record has only an `error`. A template request would not do here: it would
 * add a `_localId`, which marks sketches.
 */
export async function fetchTrackPage(albumId: string, maxIdx = 0, synckey = 0): Promise<TrackPage> {
  const query = { albumId, count: 20, maxIdx, synckey, utm_source: 'playerTopicList', from: 'profile' };
  try {
    return (await CommApi.syncAlbumList(query)) ?? {};
  } catch (error) {
    console.log('fetchTrackPage error', error);
    return FAILED;
  }
}
