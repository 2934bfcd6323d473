import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { PlayerCommandRecord, PlayListType } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

export function sendPlayerCommand(command: PlayerCommandRecord): void {
  BridgeManager.playerCommandToNative(command);
}

/**
 * Returns a function that sends commands for one play item. The command's fields override the item's; only
 * `rnAppId` is always the screen's own. The track player's hook of the same name adds no play list and logs
 * differently. The album page's adds only `rnAppId`.
 */
export default function usePlayerCommand(
  albumId?: string,
  trackId?: string,
  playListType?: PlayListType,
  playListId?: string,
): (command: PlayerCommandRecord) => void {
  const rnAppId = useRNAppId();
  return useCallback(
    (command) => {
      const record = { albumId, trackId, playListType, playListId, ...command, rnAppId };
      console.log('sendPlayerCommand', record);
      sendPlayerCommand(record);
    },
    [albumId, trackId, playListType, playListId, rnAppId],
  );
}
