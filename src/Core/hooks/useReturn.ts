import { useRef } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';

/**
 * Calls `onReturn` each time the viewer comes back to the screen, but not when it opens. For what can change
 * on the pages in between. Refresh quietly: a spinner in place of the content would lose the viewer's place.
 */
export function useReturn(rnAppId: Id, onReturn: () => void): void {
  // A component that mounts late misses the event of the opening, but then hears that the screen is hidden.
  const isOpen = useRef(false);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed && isOpen.current) {
      onReturn();
    }
    isOpen.current = true;
  });
}
