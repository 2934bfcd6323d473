import { useRef } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';

interface Content {
  /** "fail" while the content is missing because its load has failed. */
  status?: string;
  /** Repeats the whole load. */
  load?(): unknown;
  /**
   * Updates what can change on the pages in between. It must be quiet: a spinner in place of the content would
   * lose the viewer's place.
   */
  refresh?(): unknown;
}

/**
 * Each time the viewer comes back to the screen, refreshes its content, or loads it again if that has failed. Does
 * nothing when the screen opens.
 */
export function useReturn(rnAppId: Id, { status, load, refresh }: Content): void {
  // A component that mounts late misses the event of the opening, but then hears that the screen is hidden.
  const isOpen = useRef(false);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed && isOpen.current) {
      (status === 'fail' ? load : refresh)?.();
    }
    isOpen.current = true;
  });
}
