// Which records the player page shows. They come one by one, and the page must never show one item's title beside
// another one's album: until both are there, it stays with what it showed.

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

interface Wanted {
  item: PlayItem;
  /** What the entity cache holds for the item; some of it may still be another item's. */
  records: ShownRecords;
  /** The load pass for the item has ended. */
  isSettled: boolean;
  /** The track has been deleted. */
  isDeleted: boolean;
}

export function nextShown(
  shown: ShownRecords,
  { item, records, isSettled, isDeleted }: Wanted,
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

/** Returns `before` when no record has changed. */
function same(before: ShownRecords, now: ShownRecords): ShownRecords {
  return fields.every((field) => before[field] === now[field]) ? before : now;
}
