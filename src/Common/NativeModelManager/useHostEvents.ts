import { useLayoutEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';

/** Hands the handler every event of the host while the component is mounted. Keep its identity stable. */
export function useHostEvents(handler: (event: HostEvent) => void): void {
  useLayoutEffect(() => {
    BridgeManager.addEventListener(LKRCTNativeEvent, handler);
    return () => BridgeManager.removeEventListener(LKRCTNativeEvent, handler);
  }, [handler]);
}
