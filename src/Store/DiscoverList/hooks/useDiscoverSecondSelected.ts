// A second tap on the host's explore tab, passed on to the current page of the discover tab alone.

import type { DiscoverTab } from '../api/interface';
import { usePageEvent } from './usePageEvent';

const SECOND_SELECTED = 'DiscoverTabSecondSelected';

/** The key by which a tab's page is addressed. A retitled tab has another one. */
export function createTabKey(tab?: DiscoverTab): string {
  return tab ? `${tab.type}_${tab.title ?? ''}_${tab.id ?? ''}` : `KnownTab_${Date.now()}`;
}

export function useDiscoverSecondSelectedReceive(pageKey: string | undefined, callback: () => void): void {
  usePageEvent(SECOND_SELECTED, pageKey, () => callback());
}
