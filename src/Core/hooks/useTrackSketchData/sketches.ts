import type { Album, TrackSketch } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** Adds the ids that are missing from the list to its front, in their own order. */
export function withMissingInFront(list: readonly string[], ids: readonly string[]): string[] {
  return [...new Set(ids.filter((id) => !list.includes(id))), ...list];
}

export function toFront(list: readonly string[], id: string): string[] {
  return [id, ...list.filter((other) => other !== id)];
}

function timeOf({ roomInfo, trackInfo }: TrackSketch): number {
  return roomInfo?.createTime || trackInfo?.srcCtime || 0;
}

function indexOf({ trackInfo }: TrackSketch): number | null {
  return trackInfo?.trackIdx ?? null;
}

/**
 * Sorts recordings without a track number first, from newest to oldest. The others follow, from the highest
 * track number to the lowest. Recordings without a duration are left out.
 */
export function inOrder(sketches: readonly (TrackSketch | null | undefined)[]): TrackSketch[] {
  const recorded = sketches.filter((sketch): sketch is TrackSketch => Boolean(sketch?.trackInfo?.duration));
  const placed = recorded.filter((sketch) => indexOf(sketch) !== null);
  const unplaced = recorded.filter((sketch) => indexOf(sketch) === null);
  return [
    ...unplaced.sort((one, other) => timeOf(other) - timeOf(one)),
    ...placed.sort((one, other) => Number(indexOf(other)) - Number(indexOf(one))),
  ];
}

const NEWEST_TRACKS = 10;

/** Ids of the album's newest tracks. A sketch with one of these ids has been published. */
export function newestTrackIds(album: Album | null | undefined): string[] {
  return withoutNulls(album?.trackList)
    .slice(0, NEWEST_TRACKS)
    .map(({ trackInfo }) => trackInfo?.trackId ?? '');
}
