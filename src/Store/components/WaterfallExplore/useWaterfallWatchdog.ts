import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

const PERIOD = 4000;
const QUIET_TIME = 2000;

/**
 * Calls `trigger` every 4 seconds while the returned function keeps being called, and `onQuiet` once the
 * calls have stopped. There is no timer while there are no calls.
 */
export function useWaterfallWatchdog(trigger: () => void, onQuiet: () => void): () => void {
  const latest = useLatestRef({ trigger, onQuiet });
  const interval = useRef<ReturnType<typeof setInterval>>(undefined);
  const lastCall = useRef(0);
  const stop = useCallback(() => {
    clearInterval(interval.current);
    interval.current = undefined;
  }, []);
  useEffect(() => stop, [stop]);

  return useCallback(() => {
    interval.current ??= setInterval(() => {
      if (Date.now() - lastCall.current > QUIET_TIME) {
        stop();
        latest.current.onQuiet();
      } else {
        latest.current.trigger();
      }
    }, PERIOD);
    lastCall.current = Date.now();
  }, [stop]);
}
