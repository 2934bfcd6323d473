import type { AutoPlayInfo, ListenHistory } from 'src/Common/hostRecords';

/**
 * How far a track was heard, here and on the listener's other devices. What another device says wins, for the server
 * hears of this one's own progress too, only later.
 */
export function mergeSingleLocalAndRemoteProgress(
  local?: ListenHistory,
  remote?: AutoPlayInfo,
  hashDeviceId?: string,
): ListenHistory | undefined {
  if (!local || isBelowZero(local)) {
    return remote;
  }
  const isFromHere = Boolean(hashDeviceId) && remote?.hashDeviceId === hashDeviceId;
  return remote && !isBelowZero(remote) && !isFromHere ? { ...local, ...remote } : local;
}

function isBelowZero({ progress = 0 }: ListenHistory): boolean {
  return progress < 0;
}
