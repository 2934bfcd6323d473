import { useCallback, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/**
 * For taps and events that count once, however fast they come: while one call is under way, further ones do nothing.
 * After a call that resolves with true, none does anything any more.
 *
 *     const claim = useOneAtATime(async () => {
 *       await requestGift(giftId);
 *     });
 */
export function useOneAtATime<Arguments extends unknown[]>(run: (...args: Arguments) => unknown) {
  const latest = useLatestRef(run);
  const isClosed = useRef(false);
  return useCallback(async (...args: Arguments): Promise<void> => {
    if (isClosed.current) {
      return;
    }
    isClosed.current = true;
    let isLast = false;
    try {
      isLast = (await latest.current(...args)) === true;
    } finally {
      isClosed.current = isLast;
    }
  }, []);
}
