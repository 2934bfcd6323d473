import type { Album, TrackSketch } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** Puts the ids that the list lacks in front of it, in their own order. */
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

/** Recordings without a place in the album come first, newest first; the others follow, last place first. */
export function inOrder(sketches: readonly (TrackSketch | null | undefined)[]): TrackSketch[] {
  const recorded = sketches.filter((sketch): sketch is TrackSketch => Boolean(sketch?.trackInfo?.duration));
  const placed = recorded.filter((sketch) => indexOf(sketch) !== null);
  const loose = recorded.filter((sketch) => indexOf(sketch) === null);
  return [
    ...loose.sort((one, other) => timeOf(other) - timeOf(one)),
    ...placed.sort((one, other) => Number(indexOf(other)) - Number(indexOf(one))),
  ];
}

const NEWEST_TRACKS = 10;

/** The album's newest tracks: a sketch among them has been published. */
export function newestTrackIds(album: Album | null | undefined): string[] {
  return withoutNulls(album?.trackList)
    .slice(0, NEWEST_TRACKS)
    .map(({ trackInfo }) => trackInfo?.trackId ?? '');
}
