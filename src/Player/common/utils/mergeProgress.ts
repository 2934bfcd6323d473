import type { AutoPlayInfo, ListenHistory } from 'src/Common/hostRecords';

/**
 * Merges a track's progress on this phone with the server's. Progress from another device wins. If the
 * server's progress came from this device, the local one is newer.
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
