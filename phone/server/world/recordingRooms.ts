// Each user's recording room: the invited people, and the category of the recording.

import { savedState } from './savedState';
import type { State } from './state';

interface RecordingRoom {
  speakers: number[];
  listeners: number[];
  /**
   * Absent until the viewer first chooses one; a later choice replaces it.
   */
  category?: string;
}

const rooms = savedState('recordingRooms', (): Record<number, RecordingRoom> => ({}));

export function recordingRoomActions(state: State) {
  const recordingRoom = (viewer: number): RecordingRoom => {
    const all = rooms(state);
    // Even a mere lookup stores an empty room, so callers can change the returned object in place
    // and have it saved.
    all[viewer] ??= { speakers: [], listeners: [] };
    return all[viewer];
  };
  return {
    recordingRoom,
    invite(viewer: number, as: 'speakers' | 'listeners', vids: number[]): void {
      const room = recordingRoom(viewer);
      // Adds to earlier invitations and keeps their order: [5, 7] with [7, 9] invited becomes [5,
      // 7, 9].
      room[as] = [...new Set([...room[as], ...vids])];
    },
    chooseCategory(viewer: number, category: string): void {
      recordingRoom(viewer).category = category;
    },
    // A vid without a person yields its digits, so the result is always a string.
    nameOf: (vid: number): string => state.person(vid)?.name ?? String(vid),
  };
}
