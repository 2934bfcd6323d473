import { useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useIsMounted } from 'src/Core/utils/async';

/**
 * Returns a function that closes the editor, at most once. The host closes whichever page is on top. So after
 * "取消", the end of a running save must not close another page, even while the editor is still sliding away.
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
