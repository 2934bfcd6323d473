import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { nowInSeconds } from 'src/Core/utils/clock';

type Maybe<Value> = Value | null | undefined;

/** Seconds after which a listen history is no longer shown. */
const HISTORY_LIFETIME = 7 * 24 * 3600;
/** Progress in percent from which a track counts as finished. */
const FINISHED = 80;

/** For an album listed from its first track (`profileOrder` 0), the history never expires. */
export function isLocalHistoryAvaliable(
  history: Maybe<AlbumListenHistory>,
  profileOrder: Maybe<number>,
): boolean {
  if (!history?.trackId) {
    return false;
  }
  const lastPlayTime = Math.trunc(history.lastPlayTime ?? 0);
  return !lastPlayTime || nowInSeconds() - lastPlayTime < HISTORY_LIFETIME || profileOrder === 0;
}

export function isBackwardUpdatedAlbum(
  albumInfo: Maybe<AlbumInfo>,
  albumInfoExtra: Maybe<{ isUpdate?: boolean | number }>,
): boolean {
  return Boolean(albumInfoExtra?.isUpdate) && albumInfo?.profileOrder === 1;
}

export function listenedSoFar(history: Maybe<AlbumListenHistory>): 'nothing' | 'part' | 'all' {
  if (!history?.trackId || !history.progress || !history.duration) {
    return 'nothing';
  }
  return history.progress >= FINISHED ? 'all' : 'part';
}
