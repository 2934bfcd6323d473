import { useRef } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';

/**
 * Calls `onSeen` each time the viewer gets to see the screen: when it opens, when it comes into view again, and when
 * the phone is unlocked. The host then sends no "ExposedPage", and the player may have gone on for hours.
 */
export function useWhenSeen(rnAppId: Id, onSeen: () => unknown): void {
  // A component that mounts late misses the event of the opening, but then hears that the screen is hidden.
  const isExposed = useRef(true);
  useHostEvent('ExposedPage', rnAppId, (event) => {
    isExposed.current = Boolean(event.isExposed);
    if (isExposed.current) {
      onSeen();
    }
  });
  useHostEvent('DidBecomeActive', () => isExposed.current && onSeen());
}
