import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { PlayerCommandRecord } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { playerLogger } from '../logger/playerLogger';

export function sendPlayerCommand(command: PlayerCommandRecord): void {
  playerLogger.info('playercommand params', command);
  BridgeManager.playerCommandToNative(command);
}

/**
 * Returns a function that sends commands for a track. The fields of a command override those of the track,
 * except `rnAppId`. Unlike the hook of the same name in `src/Core/hooks`, it adds no play list and writes to
 * the player's log.
 */
export default function usePlayerCommand(
  albumId?: string,
  trackId?: string,
): (command: PlayerCommandRecord) => void {
  const rnAppId = useRNAppId();
  return useCallback(
    (command) => sendPlayerCommand({ albumId, trackId, ...command, rnAppId }),
    [albumId, trackId, rnAppId],
  );
}
