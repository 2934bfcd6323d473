// Decides what happens when the viewer returns to the list: a refresh with the spinner, a quiet one, or
// nothing. While the list is hidden, each tab event asks the server whether there are updates.

import { type RefObject, useEffect, useRef, useState } from 'react';
import { DeviceEventEmitter, Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useRNAppId, useUserVid } from 'src/Core/context/NativePropsContext';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { logFailure } from 'src/Core/utils/async';
import { storageKeys } from '../api';
import { ListenListItemLongPressDidTrigger, TabListenList, TabListenListListen } from '../constants';
import { isOnScreen, type ListenListData, type ViewerPosition } from '../domain/useListenListData';

/** Milliseconds. */
const TAB_CHECK_DELAY = 200;
/** Milliseconds. On iOS the first "ExposedPage" event comes before the viewer sees the page. */
const FIRST_EXPOSURE_DELAY = 1500;
/** After so many seconds, the list refreshes with the spinner. */
const FULL_REFRESH_AFTER = 3600;

interface Page {
  data: ListenListData;
  position: ViewerPosition;
  scrollOffset: RefObject<number>;
  refresh(): void;
  /** Called when the selected tab is tapped again. */
  onDoubleTap(): void;
}

/** Returns whether the viewer sees the page, so that cards can report their exposure. */
function useExposed(): boolean {
  const later = useTimeouts();
  const [exposed, setExposed] = useState(false);
  const hasBeenHidden = useRef(false);
  useHostEvent('ExposedPage', useRNAppId(), ({ isExposed }) => {
    hasBeenHidden.current ||= !isExposed;
    if (Platform.OS !== 'ios' || hasBeenHidden.current) {
      setExposed(Boolean(isExposed));
    } else {
      later(FIRST_EXPOSURE_DELAY, () => hasBeenHidden.current || setExposed(true));
    }
  });
  return exposed;
}

/** Returns whether the viewer sees the page, as `useExposed` does. */
export function useRefreshOnReturn({ data, position, scrollOffset, refresh, onDoubleTap }: Page): boolean {
  const { exposedRef, appTabIndexRef, subscribeTabIndexRef, firstExposeRef } = position;
  const lastSyncKey = storageKeys(useUserVid()).lastSync;
  const later = useTimeouts();
  const isChecking = useRef(false);
  const exposed = useExposed();

  async function syncOnReturn(): Promise<void> {
    const now = Date.now() / 1000;
    const storeNow = () => logFailure(LKStorage.setObject(lastSyncKey, now), '[ListenList] saving failed');
    if (data.subscribeMeta?.albumInfo) {
      refresh();
      storeNow();
      return;
    }
    const lastSync = await LKStorage.getObject(lastSyncKey).catch(() => null);
    if (lastSync == null) {
      storeNow();
    } else if (now - Number.parseInt(String(lastSync), 10) >= FULL_REFRESH_AFTER) {
      refresh();
      storeNow();
      return;
    }
    // A new first page would remove the further pages through which the viewer is scrolling.
    if (!data.hasTriggerLoadMore.current || scrollOffset.current === 0) {
      await data.syncUpdateFlow(false, false);
    }
  }

  async function checkSyncData(): Promise<void> {
    if (!isChecking.current && isOnScreen(position)) {
      isChecking.current = true;
      await syncOnReturn();
      isChecking.current = false;
    }
  }

  useEffect(
    () =>
      later(TAB_CHECK_DELAY, async () => {
        const tabs = await BridgeManager.getCurrentSubscribeTab().catch(() => null);
        if (tabs?.appTabIndex != null && tabs.subscribeTabIndex != null) {
          appTabIndexRef.current = Number.parseInt(String(tabs.appTabIndex || 0), 10);
          subscribeTabIndexRef.current = Number.parseInt(String(tabs.subscribeTabIndex || 0), 10);
        }
      }),
    [later, appTabIndexRef, subscribeTabIndexRef],
  );

  useHostEvent('ExposedPage', useRNAppId(), ({ isExposed }) => {
    exposedRef.current = Boolean(isExposed);
    if (firstExposeRef.current) {
      firstExposeRef.current = false;
    } else if (isExposed) {
      checkSyncData();
    } else {
      DeviceEventEmitter.emit(ListenListItemLongPressDidTrigger, '');
    }
    data.syncUpdateFlowMeta(0);
  });

  useHostEvent('TabBarDidSelected', ({ curTabIndex = -1, preTabIndex }) => {
    appTabIndexRef.current = curTabIndex;
    if (curTabIndex !== preTabIndex) {
      checkSyncData();
    } else if (isOnScreen(position)) {
      onDoubleTap();
    }
    if (curTabIndex !== TabListenList || subscribeTabIndexRef.current !== TabListenListListen) {
      data.syncUpdateFlowMeta(0);
    }
  });

  useHostEvent('SubscribeTabDidSelected', ({ curTabIndex = -1 }) => {
    subscribeTabIndexRef.current = curTabIndex;
    checkSyncData();
    if (curTabIndex !== TabListenListListen) {
      data.syncUpdateFlowMeta(0);
    }
  });

  useHostEvent('DidBecomeActive', () =>
    isOnScreen(position) ? checkSyncData() : data.syncUpdateFlowMeta(0),
  );

  return exposed;
}
