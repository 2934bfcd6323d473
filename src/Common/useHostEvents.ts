import { useLayoutEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';

/**
 * Hands every event of the host to the handler while the component is mounted. Nothing is filtered: the handler
 * looks at `subevent` and, where the event concerns one screen, at `rnAppId` itself. Keep the handler's identity
 * stable, for each new one is subscribed anew.
 */
export function useHostEvents(handler: (event: HostEvent) => void): void {
  // At the commit, not after it: the host may send a screen's size as soon as it is mounted.
  useLayoutEffect(() => {
    BridgeManager.addEventListener(LKRCTNativeEvent, handler);
    return () => BridgeManager.removeEventListener(LKRCTNativeEvent, handler);
  }, [handler]);
}
