import { useCallback, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import type { IRoomStatus } from 'src/Core/Interface/iRecord';

export interface RoomInfo {
  roomid: string;
  room_status?: IRoomStatus;
  members_num?: number;
  /** Seconds. */
  create_time?: number;
}

/** The live room in which this album is being recorded, if there is one. */
export function useRoomInfo(albumId: string | undefined, rnAppId: Id): RoomInfo | undefined {
  const [found, setFound] = useState<{ request: number; albumId?: string; room?: RoomInfo }>({ request: 0 });
  const requests = useRef(0);

  const load = useCallback(async () => {
    if (!albumId) {
      return;
    }
    const request = ++requests.current;
    try {
      const answer = await BridgeManager.getCGI<Partial<RoomInfo> | null>('/room/album', { albumId });
      const room = answer?.roomid ? (answer as RoomInfo) : undefined;
      // An answer is dropped only after the answer to a later request. The later request alone may still
      // fail.
      setFound((previous) => (previous.request > request ? previous : { request, albumId, room }));
    } catch (error) {
      console.log('[useRoomInfo] syncRecordingInfo failed', error);
    }
  }, [albumId]);

  useEffect(() => {
    if (albumId) {
      console.log('[useRoomInfo] load');
    }
    load();
  }, [albumId, load]);

  useHostEvent('RoomClosedEvent', load);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed === true) {
      load();
    }
  });

  return found.albumId === albumId ? found.room : undefined;
}
