import { useEffect, useState } from 'react';

/** Calls the function after the delay (in ms). Returns the function that cancels it. */
type Later = (delay: number, call: () => void) => () => void;

/** Timers that end with the component: after unmount none fires, not even one that a late answer starts. */
export function useTimeouts(): Later {
  const [timers] = useState(() => {
    const pending = new Set<ReturnType<typeof setTimeout>>();
    const later: Later = (delay, call) => {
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
