import { useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useIsMounted } from 'src/Core/utils/async';

/**
 * Returns a function that closes the editor, at most once. The host closes whichever page is on top. So a
 * save that ends after "取消" must not close anything, neither after the unmount nor while the page is still
 * sliding away.
 */
export function useCloseOnce(): () => void {
  const isMounted = useIsMounted();
  const isClosed = useRef(false);
  return () => {
    if (isMounted() && !isClosed.current) {
      isClosed.current = true;
      BridgeManager.navigateBack();
    }
  };
}
