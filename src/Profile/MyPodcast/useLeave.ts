import { useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useIsMounted } from 'src/Core/utils/async';

/**
 * Closes an editor, once. The host closes whichever page is on top, so a save that ends after "取消" must not ask again:
 * not after the unmount, and not while the page is still sliding away.
 */
export function useLeave(): () => void {
  const isMounted = useIsMounted();
  const hasLeft = useRef(false);
  return () => {
    if (isMounted() && !hasLeft.current) {
      hasLeft.current = true;
      BridgeManager.navigateBack();
    }
  };
}
