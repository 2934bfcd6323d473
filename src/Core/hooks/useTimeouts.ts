import { useEffect, useState } from 'react';

/** Calls the function after `delay` milliseconds. Returns a function that cancels the call. */
type SetTimer = (delay: number, call: () => void) => () => void;

/**
 * Timers that stop with the component: after the unmount none fires, not even one that a late answer starts.
 */
export function useTimeouts(): SetTimer {
  const [timers] = useState(() => {
    const pending = new Set<ReturnType<typeof setTimeout>>();
    const later: SetTimer = (delay, call) => {
      const timer = setTimeout(() => {
        if (pending.delete(timer) && !timers.hasEnded) {
          call();
        }
      }, delay);
      pending.add(timer);
      return () => {
        clearTimeout(timer);
        pending.delete(timer);
      };
    };
    return { later, pending, hasEnded: false };
  });
  useEffect(() => {
    timers.hasEnded = false;
    return () => {
      timers.hasEnded = true;
      timers.pending.forEach(clearTimeout);
    };
  }, [timers]);
  return timers.later;
}
