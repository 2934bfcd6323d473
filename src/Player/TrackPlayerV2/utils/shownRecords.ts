// Decides which records the player page shows. They arrive one by one, and a track's title must never appear
// beside another track's album. So the old records stay until both new ones have arrived. If that takes long or
// fails, the page shows what it has of the new item, and nothing of the old one.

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
  /** The item is so new that the page may still show the previous one. */
  isArriving: boolean;
  /** The track has been deleted. */
  isDeleted: boolean;
}

export function nextShown(
  shown: ShownRecords,
  { item, records, isArriving, isDeleted }: Update,
): ShownRecords {
  const { trackInfo, trackInfoExtra, albumInfo, albumInfoExtra } = records;
  const hasTrack = !isDeleted && Boolean(trackInfo?.trackId) && trackInfo?.trackId === item.trackId;
  const albumId = hasTrack ? trackInfo?.albumId : item.albumId;
  const hasAlbum = Boolean(albumId) && albumInfo?.albumId === albumId;
  const isEnough = isDeleted || (hasTrack && (hasAlbum || !shown.albumInfo));
  if (isArriving && !isEnough) {
    return shown;
  }
  return same(shown, {
    ...(hasTrack && { trackInfo, trackInfoExtra }),
    ...(hasAlbum && { albumInfo, albumInfoExtra }),
  });
}

const fields = ['trackInfo', 'trackInfoExtra', 'albumInfo', 'albumInfoExtra'] as const;

/** Returns `before` if no record has changed, to keep its identity. */
function same(before: ShownRecords, now: ShownRecords): ShownRecords {
  return fields.every((field) => before[field] === now[field]) ? before : now;
}
