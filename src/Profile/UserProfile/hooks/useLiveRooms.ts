import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { PodcastEntry } from '../api/records';

/**
 * Keys are album ids. The value is the recording room, `{}` if there is none, or undefined while that is not
 * known.
 */
export type RoomMap = Record<string, Partial<RoomInfo> | undefined>;

export function useLiveRooms() {
  const [roomInfoMap, setRooms] = useState<RoomMap>({});
  const [actions] = useState(() => {
    /**
     * Albums whose room is being requested. `clearRooms` replaces the set, so that pending answers are
     * ignored.
     */
    let pending = new Set<string>();

    async function syncRecordingInfo(albumId: string): Promise<void> {
      const ownPending = pending.add(albumId);
      try {
        const answer = await BridgeManager.getCGI<Partial<RoomInfo> | null>('/room/album', { albumId });
        const room = answer?.roomid ? answer : {};
        // Ignores answers that were requested before `clearRooms`, because their room may have closed.
        if (ownPending === pending) {
          setRooms((previous) => shareStructure(previous, { ...previous, [albumId]: room }));
        }
      } catch (error) {
        console.log('[UserProfile] syncRecordingInfo failed', error);
      }
      ownPending.delete(albumId);
    }

    return {
      syncRooms(podcasts: readonly PodcastEntry[]): void {
        for (const { albumInfo } of podcasts) {
          if (albumInfo?.albumId && !pending.has(albumInfo.albumId)) {
            syncRecordingInfo(albumInfo.albumId);
          }
        }
      },
      clearRooms(): void {
        pending = new Set();
        setRooms({});
      },
    };
  });
  return { roomInfoMap, ...actions };
}
