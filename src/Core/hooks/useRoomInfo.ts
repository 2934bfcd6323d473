import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import type { IRoomStatus } from 'src/Core/Interface/iRecord';
import { useLatest } from 'src/Core/utils/async';

export interface RoomInfo {
  roomid: string;
  room_status?: IRoomStatus;
  members_num?: number;
  /** Seconds. */
  create_time?: number;
}

/** The room in which this album is being recorded right now, if there is one. */
export function useRoomInfo(albumId: string | undefined, rnAppId: Id): RoomInfo | undefined {
  const [found, setFound] = useState<{ albumId?: string; room?: RoomInfo }>({});
  const ask = useLatest();

  const load = useCallback(async () => {
    const isLatest = ask();
    if (!albumId) {
      return;
    }
    try {
      const answer = await BridgeManager.getCGI<Partial<RoomInfo> | null>('/room/album', { albumId });
      if (isLatest()) {
        setFound({ albumId, room: answer?.roomid ? (answer as RoomInfo) : undefined });
      }
    } catch (error) {
      console.log('[useRoomInfo] syncRecordingInfo failed', error);
    }
  }, [albumId, ask]);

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
