import { useCallback } from 'react';
import type { PlayerCommandRecord } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { sendPlayerCommand } from 'src/Core/hooks/usePlayerCommand';

export { sendPlayerCommand };

/**
 * Sends player commands. Unlike the hook of the same name in `src/Core/hooks`, it adds only the screen's
 * `rnAppId`.
 */
export default function usePlayerCommand(): (command: PlayerCommandRecord) => void {
  const rnAppId = useRNAppId();
  return useCallback((command) => sendPlayerCommand({ ...command, rnAppId }), [rnAppId]);
}
