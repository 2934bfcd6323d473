import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';

/**
 * Closes the screen once, as soon as `isOver` is true. The host closes whichever page is on top, so a screen
 * that is covered by another page waits until it is exposed again.
 */
export function useCloseWhen(isOver: boolean, rnAppId: Id | undefined): void {
  const [isExposed, setExposed] = useState(true);
  useHostEvent('ExposedPage', rnAppId, (event) => setExposed(Boolean(event.isExposed)));
  const hasClosed = useRef(false);
  useEffect(() => {
    if (isOver && isExposed && !hasClosed.current) {
      hasClosed.current = true;
      console.log('nav back');
      BridgeManager.navigateBack();
    }
  }, [isOver, isExposed]);
}
