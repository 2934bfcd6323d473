import type { TrackEntry } from 'src/Common/NativeModelManager/records';

/** Returns a copy of the list in which one entry has been moved. */
export function moveEntry<Entry>(entries: readonly Entry[], from: number, to: number): Entry[] {
  const moved = [...entries];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}

export interface ChangeItem {
  trackId?: string;
  idx?: number;
}

/** For each position with a new track: the id of the new track, and the track number of the old one. */
export function changedPlaces(loaded: readonly TrackEntry[], order: readonly TrackEntry[]): ChangeItem[] {
  return loaded.flatMap(({ trackInfo: before }, place) => {
    const trackId = order[place].trackInfo?.trackId;
    return trackId === before?.trackId ? [] : [{ trackId, idx: before?.trackIdx }];
  });
}
