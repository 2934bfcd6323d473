// A second tap on the host's explore tab, passed on to the current page of the discover tab alone.

import { DeviceEventEmitter } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { AppTab } from 'src/Core/Constant';
import type { DiscoverTab } from '../api/interface';
import { usePageEvent } from './usePageEvent';

const SECOND_SELECTED = 'DiscoverTabSecondSelected';

/** The key by which a tab's page is addressed. A retitled tab has another one. */
export function createTabKey(tab?: DiscoverTab): string {
  return tab ? `${tab.type}_${tab.title ?? ''}_${tab.id ?? ''}` : `KnownTab_${Date.now()}`;
}

/** For the container. The host's event names no screen, so `rnAppId` is not compared. */
export function useDiscoverSecondSelectedSend(_rnAppId: Id, tabs: DiscoverTab[], tabIndex: number): void {
  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    if (curTabIndex === AppTab.explore && curTabIndex === preTabIndex && tabs[tabIndex]) {
      DeviceEventEmitter.emit(SECOND_SELECTED, { pageKey: createTabKey(tabs[tabIndex]) });
    }
  });
}

export function useDiscoverSecondSelectedReceive(pageKey: string | undefined, callback: () => void): void {
  usePageEvent(SECOND_SELECTED, pageKey, () => callback());
}
