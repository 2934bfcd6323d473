import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { PlayerCommandRecord, PlayListType } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';

export function sendPlayerCommand(command: PlayerCommandRecord): void {
  BridgeManager.nativeNoCallback('PlayerCommandToNative', { ...command });
}

/** Commands about one play item. What a command says itself wins over the item, but never over the screen's id. */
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
