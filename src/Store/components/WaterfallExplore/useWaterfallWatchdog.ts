import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

const PERIOD = 4000;
const QUIET_TIME = 2000;

/**
 * Runs `trigger` every 4 s for as long as the returned function keeps being called, and `onQuiet` once when that is over.
 * A quiet feed has no timer.
 */
export function useWaterfallWatchdog(trigger: () => void, onQuiet: () => void): () => void {
  const latest = useLatestRef({ trigger, onQuiet });
  const interval = useRef<ReturnType<typeof setInterval>>(undefined);
  const stamp = useRef(0);
  const stop = useCallback(() => {
    clearInterval(interval.current);
    interval.current = undefined;
  }, []);
  useEffect(() => stop, [stop]);

  return useCallback(() => {
    interval.current ??= setInterval(() => {
      if (Date.now() - stamp.current > QUIET_TIME) {
        stop();
        latest.current.onQuiet();
      } else {
        latest.current.trigger();
      }
    }, PERIOD);
    stamp.current = Date.now();
  }, [stop]);
}
