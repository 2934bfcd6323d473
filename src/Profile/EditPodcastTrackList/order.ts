import type { TrackEntry } from 'src/Common/NativeModelManager/records';

/** A copy of the list with one entry moved. The entries between the two places close the gap. */
export function moveEntry<Entry>(entries: readonly Entry[], from: number, to: number): Entry[] {
  const moved = [...entries];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}

export interface ChangeItem {
  trackId?: string;
  idx?: number;
}

/** For each place with another track: the track that stands there now, and the number of the one that stood there. */
export function changedPlaces(loaded: readonly TrackEntry[], order: readonly TrackEntry[]): ChangeItem[] {
  return loaded.flatMap(({ trackInfo: before }, place) => {
    const trackId = order[place].trackInfo?.trackId;
    return trackId === before?.trackId ? [] : [{ trackId, idx: before?.trackIdx }];
  });
}
