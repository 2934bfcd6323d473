import { useEffect, useMemo } from 'react';

interface DelayedCall {
  /** Calls the function after `delay` milliseconds, unless `resetDelay` is called first. */
  triggerDelayFunc: (key: string, delay: number, call: () => void) => void;
  resetDelay: () => void;
}

/** For a call that should happen only if something takes long, such as a loading tip for a slow request. */
export function useDelayCallback(key: string): DelayedCall {
  const delayed = useMemo(() => {
    const timers = new Set<ReturnType<typeof setTimeout>>();
    return {
      triggerDelayFunc: (givenKey: string, delay: number, call: () => void) => {
        if (givenKey !== key) {
          console.error('key 不一样');
          return;
        }
        const timer = setTimeout(() => {
          timers.delete(timer);
          call();
        }, delay);
        timers.add(timer);
      },
      resetDelay: () => {
        timers.forEach(clearTimeout);
        timers.clear();
      },
    };
  }, [key]);
  useEffect(() => delayed.resetDelay, [delayed]);
  return delayed;
}
