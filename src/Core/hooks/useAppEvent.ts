// Hooks for events that screens send to each other. For events of the host use `useHostEvent`. Handlers need
// no `useCallback`.

import { useEffect, useLayoutEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import EventBus, { type BusEvents } from 'src/Common/EventBus';
import { useLatestRef } from 'src/Common/useLatestRef';

/**
 * Listens to the event bus. It subscribes in a layout effect, so it also receives what a child emits in its
 * first `useEffect`.
 */
export function useBusEvent<Name extends keyof BusEvents>(
  name: Name,
  handler: (payload?: BusEvents[Name]) => void,
): void {
  const latest = useLatestRef(handler);
  useLayoutEffect(() => {
    const listener = (payload?: BusEvents[Name]) => latest.current(payload);
    EventBus.addListener(name, listener);
    return () => EventBus.removeListener(name, listener);
  }, [name]);
}

/** Listens to `DeviceEventEmitter`. */
export function useEmitterEvent<Payload>(name: string, handler: (payload: Payload) => void): void {
  const latest = useLatestRef(handler);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, (payload: Payload) => latest.current(payload));
    return () => subscription.remove();
  }, [name]);
}
