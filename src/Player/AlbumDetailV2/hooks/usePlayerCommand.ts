import { useCallback } from 'react';
import type { PlayerCommandRecord } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { sendPlayerCommand } from 'src/Core/hooks/usePlayerCommand';

export { sendPlayerCommand };

/** Sends a command with this screen's id, and nothing else added. */
export default function usePlayerCommand(): (command: PlayerCommandRecord) => void {
  const rnAppId = useRNAppId();
  return useCallback((command) => sendPlayerCommand({ ...command, rnAppId }), [rnAppId]);
}
