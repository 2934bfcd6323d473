import { useCallback, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Longest time between the two taps of a double tap, in milliseconds. */
const DOUBLE_TAP_TIME = 350;

/**
 * For actions that must not run twice, however fast the viewer taps: while one call is running, further calls
 * do nothing. Neither does the second tap of a double tap, which would otherwise undo a quick first one, such
 * as a follow. After a call that resolves with true, all further calls do nothing.
 *
 *     const claim = useOneAtATime(async () => {
 *       await requestGift(giftId);
 *     });
 */
export function useOneAtATime<Arguments extends unknown[]>(run: (...args: Arguments) => unknown) {
  const latest = useLatestRef(run);
  const isBlocked = useRef(false);
  const startTime = useRef(-Infinity);
  return useCallback(async (...args: Arguments): Promise<void> => {
    const now = performance.now();
    if (isBlocked.current || now - startTime.current < DOUBLE_TAP_TIME) {
      return;
    }
    isBlocked.current = true;
    startTime.current = now;
    let isLast = false;
    try {
      isLast = (await latest.current(...args)) === true;
    } finally {
      isBlocked.current = isLast;
    }
  }, []);
}
