import { useEffect, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { loadCanceledRoomList, saveCanceledRoomList } from 'src/Store/components/ExploreList/api';
import type { DismissedRooms } from 'src/Store/components/ExploreList/rooms';

/**
 * The rooms whose tip the viewer has dismissed; undefined until the stored rooms have been read. If reading
 * fails, nothing is written, because that would delete earlier dismissals.
 */
export function useDismissedRooms(vid: Id) {
  const [dismissed, setDismissed] = useState<DismissedRooms>();
  const latest = useRef({ rooms: {} as DismissedRooms, isComplete: false }).current;

  const add = (rooms: DismissedRooms | null) => {
    latest.rooms = { ...latest.rooms, ...rooms };
    setDismissed(latest.rooms);
  };
  const read = async () => {
    try {
      add(await loadCanceledRoomList(vid));
      latest.isComplete = true;
    } catch (error) {
      console.log('loadCanceledRoomList error', error);
      add(null);
    }
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored map is read once for each viewer.
  useEffect(() => {
    read();
  }, [vid]);

  const dismiss = async (roomId: string) => {
    add({ [roomId]: 1 });
    // Another store list may have stored further rooms.
    await read();
    if (latest.isComplete) {
      saveCanceledRoomList(vid, latest.rooms);
    }
  };
  return { dismissed, dismiss };
}
