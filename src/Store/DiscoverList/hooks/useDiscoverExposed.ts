// Tells the pages of the discover tab when they are shown and hidden. The host knows only the whole tab, so its pages
// listen here and never to the host's "ExposedPage".

import { useCallback, useState } from 'react';
import { usePageEvent } from './usePageEvent';

export const DeviceEventEmitterKey = 'DiscoverListExposedEventKey';

export enum DiscoverExposedFrom {
  /** The container switched pages. */
  triggerExposedEvent = 0,
  /** The host showed or hid the whole tab. */
  rctNativeExposedPageEvent = 1,
  tabBarDidSelected = 2,
}

export interface DiscoverExposedEvent {
  pageKey: string;
  isExposed: boolean;
  exposedFrom: DiscoverExposedFrom;
}

export function useDiscoverExposedReceive(
  pageKey: string | undefined,
  callback: (event: DiscoverExposedEvent) => void,
): void {
  usePageEvent(DeviceEventEmitterKey, pageKey, callback);
}

const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** A throttle for quiet refreshes. It counts from the page's mount, and drops the calls that come too early. */
export function useDiscoverExposedTools(pageKey: string | undefined, seconds = 10) {
  const [clock] = useState(() => ({ last: nowInSeconds() }));
  const throttleCallFunction = useCallback(
    (fn?: () => void) => {
      const now = nowInSeconds();
      if (fn && now - clock.last > seconds) {
        console.log('[DiscoverList] quiet refresh of', pageKey);
        clock.last = now;
        fn();
      }
    },
    [clock, pageKey, seconds],
  );
  return { throttleCallFunction };
}
