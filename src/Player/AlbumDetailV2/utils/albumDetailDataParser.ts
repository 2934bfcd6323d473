import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { nowInSeconds } from 'src/Core/utils/clock';

type Maybe<Value> = Value | null | undefined;

/** Seconds for which a listen history is worth showing. */
const HISTORY_LIFETIME = 7 * 24 * 3600;
/** From this progress in percent a track counts as played to the end. */
const FINISHED = 80;

/** An album that is listed from its first track (`profileOrder` 0) keeps its history at any age. */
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
