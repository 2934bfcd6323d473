// Notifies the pages of the discover tab when they are shown or hidden. They must not use the host's
// "ExposedPage" event, which is about the whole tab.

import { useCallback, useEffect, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { nowInSeconds } from 'src/Core/utils/clock';
import type { DiscoverTab } from '../api/interface';
import { createTabKey } from './useDiscoverSecondSelected';
import { usePageEvent } from './usePageEvent';

export const DeviceEventEmitterKey = 'DiscoverListExposedEventKey';

export enum DiscoverExposedFrom {
  /** The viewer has changed to another page. */
  triggerExposedEvent = 0,
  /** The host has shown or hidden the whole tab. */
  rctNativeExposedPageEvent = 1,
  tabBarDidSelected = 2,
}

interface DiscoverExposedEvent {
  pageKey: string;
  isExposed: boolean;
  exposedFrom: DiscoverExposedFrom;
}

const emit = (event: DiscoverExposedEvent) => DeviceEventEmitter.emit(DeviceEventEmitterKey, event);

/**
 * For the container. If a page is shown before it has mounted, its event waits until the container calls
 * `pageDidMount`. This returns the function to call when the page unmounts.
 */
export function useDiscoverExposedSend(rnAppId: Id, tabs: DiscoverTab[], tabIndex: number) {
  const [pages] = useState(() => ({
    mounted: new Set<string>(),
    pending: undefined as DiscoverExposedEvent | undefined,
    /** Whether the host shows the discover tab. */
    isTabShown: false,
  }));
  const currentTab = useLatestRef(tabs[tabIndex]);

  /** Returns false if the event has to wait until the page has mounted. */
  const send = (index: number, isExposed: boolean, exposedFrom: DiscoverExposedFrom): boolean => {
    if (!tabs[index]) {
      return false;
    }
    const event = { pageKey: createTabKey(tabs[index]), isExposed, exposedFrom };
    pages.pending = isExposed && !pages.mounted.has(event.pageKey) ? event : undefined;
    if (!pages.pending) {
      emit(event);
    }
    return !pages.pending;
  };

  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    pages.isTabShown = Boolean(isExposed);
    send(tabIndex, pages.isTabShown, DiscoverExposedFrom.rctNativeExposedPageEvent);
  });

  const pageDidMount = useCallback(
    (pageKey: string) => {
      const { pending } = pages;
      pages.mounted.add(pageKey);
      if (pending?.pageKey === pageKey) {
        pages.pending = undefined;
        emit(pending);
      } else if (pages.isTabShown && createTabKey(currentTab.current) === pageKey) {
        emit({ pageKey, isExposed: true, exposedFrom: DiscoverExposedFrom.rctNativeExposedPageEvent });
      }
      return () => void pages.mounted.delete(pageKey);
    },
    [pages],
  );

  const triggerExposedEvent = (index: number, isExposed: boolean) =>
    send(index, isExposed, DiscoverExposedFrom.triggerExposedEvent);
  return { triggerExposedEvent, pageDidMount };
}

const HOUR = 3_600_000;

/** Calls `callback` when a page is shown and no page has been shown for more than an hour. */
export function useResetTabIndexEvent(callback: () => void): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    let lastShown = 0;
    const subscription = DeviceEventEmitter.addListener(
      DeviceEventEmitterKey,
      (event: DiscoverExposedEvent) => {
        if (!event.isExposed) {
          return;
        }
        const before = lastShown;
        lastShown = Date.now();
        // Delayed, because the callback hides the page again and the page must receive this event first.
        if (before > 0 && lastShown - before > HOUR) {
          Promise.resolve().then(() => latest.current());
        }
      },
    );
    return () => subscription.remove();
  }, []);
}

export function useDiscoverExposedReceive(
  pageKey: string | undefined,
  callback: (event: DiscoverExposedEvent) => void,
): void {
  usePageEvent(DeviceEventEmitterKey, pageKey, callback);
}

/** Throttles quiet refreshes: ignores calls within `seconds` after mounting or after the last refresh. */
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
