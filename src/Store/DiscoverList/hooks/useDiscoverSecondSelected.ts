// Forwards a second tap on the host's explore tab to the current page of the discover tab.

import { DeviceEventEmitter } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { AppTab } from 'src/Core/Constant';
import type { DiscoverTab } from '../api/interface';
import { usePageEvent } from './usePageEvent';

const SECOND_SELECTED = 'DiscoverTabSecondSelected';

/** Identifies a tab's page in events. The key changes with the tab's title. */
export function createTabKey(tab?: DiscoverTab): string {
  return tab ? `${tab.type}_${tab.title ?? ''}_${tab.id ?? ''}` : `KnownTab_${Date.now()}`;
}

/** For the container. `rnAppId` is not used, because the host's event has none. */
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
