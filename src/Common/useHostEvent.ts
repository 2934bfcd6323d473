// Listens to events of the host in a function component:
//
//   useHostEvent('DidBecomeActive', reload);
//   useHostEvent(['Logout', 'SyncMineInfo'], reload);
//   useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => ...);   // only events for this screen
//
// The handler needs no `useCallback`. Events from before the mount are lost: a component that mounts late
// must get the current state from its parent.

import { useLayoutEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import {
  type HostEvent,
  type HostEventHandler,
  type HostEventKind,
  LKRCTNativeEvent,
  type OneScreenEventKind,
} from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { Id } from './hostRecords';

type Handler<Kind extends HostEventKind> = (event: Extract<HostEvent, { subevent: Kind }>) => void;
type ScreenId = Id | undefined;

/** Calls the handler for events of these kinds, for any screen. */
export function useHostEvent<Kind extends HostEventKind>(
  kinds: Kind | readonly Kind[],
  handler: Handler<Kind>,
): void;
/** Calls the handler for events of these kinds that are for the screen `rnAppId`. */
export function useHostEvent<Kind extends OneScreenEventKind>(
  kinds: Kind | readonly Kind[],
  rnAppId: ScreenId,
  handler: Handler<Kind>,
): void;
export function useHostEvent(
  kinds: HostEventKind | readonly HostEventKind[],
  ...rest: [HostEventHandler] | [ScreenId, HostEventHandler]
): void {
  useAllHostEvents((event) => {
    if (typeof kinds === 'string' ? kinds !== event.subevent : !kinds.includes(event.subevent)) {
      return;
    }
    if (rest.length === 1) {
      rest[0](event);
    } else if (isSameScreen(event.rnAppId, rest[0])) {
      rest[1](event);
    }
  });
}

/** Receives all events for all screens. Only for code that forwards events; elsewhere use `useHostEvent`. */
export function useAllHostEvents(handler: HostEventHandler): void {
  const latest = useLatestRef(handler);
  // A layout effect, because the host may send the screen's size as soon as the screen has mounted.
  useLayoutEffect(() => {
    const listener: HostEventHandler = (event) => latest.current(event);
    BridgeManager.addEventListener(LKRCTNativeEvent, listener);
    return () => BridgeManager.removeEventListener(LKRCTNativeEvent, listener);
  }, []);
}
