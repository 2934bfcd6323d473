import type { TrackInfo } from 'src/Common/NativeModelManager/records';

const TRACK = 2;

interface Content {
  id?: string;
  type?: number;
}

interface AlbumItem {
  albumInfo?: { albumId?: string } | null;
  trackInfo?: TrackInfo | null;
}

interface TrackItem {
  trackInfo?: TrackInfo | null;
}

/**
 * Returns a topic's albums in the order of its contents. A content that is a track is replaced by its album,
 * with the track attached.
 */
export function findTopicAlbumsWithContents<Item extends AlbumItem>(
  contents: readonly Content[] | null | undefined,
  albums: readonly Item[] | null | undefined,
  tracks: readonly TrackItem[] | null | undefined,
): Item[] {
  return (contents ?? []).flatMap(({ id, type }) => {
    const track =
      type === TRACK ? tracks?.find((item) => item.trackInfo?.trackId === id)?.trackInfo : undefined;
    const albumId = track ? track.albumId : id;
    const album = albumId ? albums?.find((item) => item.albumInfo?.albumId === albumId) : undefined;
    if (!album) {
      return [];
    }
    return [track ? { ...album, trackInfo: track } : album];
  });
}
