import { useCallback, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/**
 * For actions that must not run twice, however fast the viewer taps: while one call is running, further calls
 * do nothing. After a call that resolves with true, all further calls do nothing.
 *
 *     const claim = useOneAtATime(async () => {
 *       await requestGift(giftId);
 *     });
 */
export function useOneAtATime<Arguments extends unknown[]>(run: (...args: Arguments) => unknown) {
  const latest = useLatestRef(run);
  const isBlocked = useRef(false);
  return useCallback(async (...args: Arguments): Promise<void> => {
    if (isBlocked.current) {
      return;
    }
    isBlocked.current = true;
    let isLast = false;
    try {
      isLast = (await latest.current(...args)) === true;
    } finally {
      isBlocked.current = isLast;
    }
  }, []);
}
