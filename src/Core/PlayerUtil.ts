import type { PlayItem } from 'src/Common/Interface/iPlayer';

/**
 * Compares list and track, but not the album: within a track list the same track may have different albums.
 */
function isSamePlayItem(one?: PlayItem | null, other?: PlayItem | null): boolean {
  return (
    !!one &&
    !!other &&
    one.playListType === other.playListType &&
    one.playListId === other.playListId &&
    one.trackId === other.trackId
  );
}

export default { isSamePlayItem };
