import { useCallback, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Longest time between the two taps of a double tap, in milliseconds. */
export const DOUBLE_TAP_TIME = 350;

/**
 * For actions that must not run twice, however fast the viewer taps: while one call is running, further calls
 * do nothing. After a call that resolves with true, all further calls do nothing.
 *
 *     const claim = useOneAtATime(async () => {
 *       await requestGift(giftId);
 *     });
 *
 * `pause` is the shortest time between the starts of two calls, in milliseconds. A button that undoes its
 * action at the next tap, like a follow button, needs `DOUBLE_TAP_TIME`: its first call may end between the
 * two taps of a double tap.
 */
export function useOneAtATime<Arguments extends unknown[]>(run: (...args: Arguments) => unknown, pause = 0) {
  const latest = useLatestRef(run);
  const isBlocked = useRef(false);
  const startTime = useRef(-Infinity);
  return useCallback(
    async (...args: Arguments): Promise<void> => {
      const now = Date.now();
      if (isBlocked.current || Math.abs(now - startTime.current) < pause) {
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
    },
    [pause],
  );
}
