import { useEffect } from 'react';
import EventBus, { type BusEvents } from 'src/Common/EventBus';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Calls the handler of the latest render whenever another screen emits the event. */
export function useBusEvent(name: keyof BusEvents, handler: () => void): void {
  const latest = useLatestRef(handler);
  useEffect(() => {
    const listener = () => latest.current();
    EventBus.addListener(name, listener);
    return () => EventBus.removeListener(name, listener);
  }, [name]);
}
