import { useCallback } from 'react';
import type { PlayerCommandRecord } from 'src/Common/Interface/iPlayer';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { sendPlayerCommand } from 'src/Core/hooks/usePlayerCommand';

export { sendPlayerCommand };

/** Unlike the hook of `src/Core/hooks` it adds nothing to a command but the screen's `rnAppId`. */
export default function usePlayerCommand(): (command: PlayerCommandRecord) => void {
  const rnAppId = useRNAppId();
  return useCallback((command) => sendPlayerCommand({ ...command, rnAppId }), [rnAppId]);
}
