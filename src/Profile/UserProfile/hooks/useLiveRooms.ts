import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { PodcastEntry } from '../api/records';

/** By album id: its recording room, an empty record when it has none, nothing while that is not known. */
export type RoomMap = Record<string, Partial<RoomInfo> | undefined>;

export function useLiveRooms() {
  const [roomInfoMap, setRooms] = useState<RoomMap>({});
  const [actions] = useState(() => {
    /** The albums whose request is running. Clearing the rooms starts a new set. */
    let underWay = new Set<string>();

    async function syncRecordingInfo(albumId: string): Promise<void> {
      const running = underWay.add(albumId);
      try {
        const answer = await BridgeManager.getCGI<Partial<RoomInfo> | null>('/room/album', { albumId });
        const room = answer?.roomid ? answer : {};
        // An answer requested before the clearing would bring back a room that has ended.
        if (running === underWay) {
          setRooms((previous) => shareStructure(previous, { ...previous, [albumId]: room }));
        }
      } catch (error) {
        console.log('[UserProfile] syncRecordingInfo failed', error);
      }
      running.delete(albumId);
    }

    return {
      syncRooms(podcasts: readonly PodcastEntry[]): void {
        for (const { albumInfo } of podcasts) {
          if (albumInfo?.albumId && !underWay.has(albumInfo.albumId)) {
            syncRecordingInfo(albumInfo.albumId);
          }
        }
      },
      clearRooms(): void {
        underWay = new Set();
        setRooms({});
      },
    };
  });
  return { roomInfoMap, ...actions };
}
