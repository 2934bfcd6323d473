// Decides which records the player page shows. They arrive one by one, and a track's title must never appear
// beside another track's album. So the old records stay until both new ones have arrived.

import type { PlayItem } from 'src/Common/Interface/iPlayer';
import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
} from 'src/Common/NativeModelManager/records';

export interface ShownRecords {
  trackInfo?: TrackInfo | null;
  trackInfoExtra?: TrackInfoExtra | null;
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
}

interface Update {
  item: PlayItem;
  /** Records from the entity cache. Some may still belong to the previous item. */
  records: ShownRecords;
  /** The load pass for the item has ended. */
  isSettled: boolean;
  /** The track has been deleted. */
  isDeleted: boolean;
}

export function nextShown(
  shown: ShownRecords,
  { item, records, isSettled, isDeleted }: Update,
): ShownRecords {
  const { trackInfo, trackInfoExtra, albumInfo, albumInfoExtra } = records;
  if (isDeleted) {
    const isItsAlbum = Boolean(item.albumId) && albumInfo?.albumId === item.albumId;
    return same(shown, isItsAlbum ? { albumInfo, albumInfoExtra } : {});
  }
  if (!trackInfo?.trackId || trackInfo.trackId !== item.trackId) {
    return shown;
  }
  const track = { trackInfo, trackInfoExtra };
  const { albumId } = trackInfo;
  if (albumInfo?.albumId && albumInfo.albumId === albumId) {
    return same(shown, { ...track, albumInfo, albumInfoExtra });
  }
  if (shown.albumInfo && shown.albumInfo.albumId === albumId) {
    return same(shown, { ...shown, ...track });
  }
  return shown.albumInfo && !isSettled ? shown : same(shown, track);
}

const fields = ['trackInfo', 'trackInfoExtra', 'albumInfo', 'albumInfoExtra'] as const;

/** Returns `before` if no record has changed, to keep its identity. */
function same(before: ShownRecords, now: ShownRecords): ShownRecords {
  return fields.every((field) => before[field] === now[field]) ? before : now;
}
