// Tells the pages of the discover tab when they are shown and hidden. The host knows only the whole tab, so its pages
// listen here and never to the host's "ExposedPage".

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
  /** The container switched pages. */
  triggerExposedEvent = 0,
  /** The host showed or hid the whole tab. */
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
 * For the container. A page that is shown before it has mounted cannot listen yet: it gets its event when the container
 * calls `pageDidMount`, which returns the function to call when the page goes.
 */
export function useDiscoverExposedSend(rnAppId: Id, tabs: DiscoverTab[], tabIndex: number) {
  const [pages] = useState(() => ({
    mounted: new Set<string>(),
    waiting: undefined as DiscoverExposedEvent | undefined,
    /** What the host last said of the whole tab. */
    isTabShown: false,
  }));
  const currentTab = useLatestRef(tabs[tabIndex]);

  /** Returns whether the page has heard it by now. */
  const send = (index: number, isExposed: boolean, exposedFrom: DiscoverExposedFrom): boolean => {
    if (!tabs[index]) {
      return false;
    }
    const event = { pageKey: createTabKey(tabs[index]), isExposed, exposedFrom };
    pages.waiting = isExposed && !pages.mounted.has(event.pageKey) ? event : undefined;
    if (!pages.waiting) {
      emit(event);
    }
    return !pages.waiting;
  };

  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    pages.isTabShown = Boolean(isExposed);
    send(tabIndex, pages.isTabShown, DiscoverExposedFrom.rctNativeExposedPageEvent);
  });

  const pageDidMount = useCallback(
    (pageKey: string) => {
      const { waiting } = pages;
      pages.mounted.add(pageKey);
      if (waiting?.pageKey === pageKey) {
        pages.waiting = undefined;
        emit(waiting);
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

/** Calls back when a page is shown more than an hour after any page was last shown. */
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
        // The callback hides the page again, so it waits until that page has heard that it is shown.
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
