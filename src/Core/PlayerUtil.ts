import type { PlayItem } from 'src/Common/Interface/iPlayer';

/** The album is not compared: one track of a track list is the same item whichever album it came from. */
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
