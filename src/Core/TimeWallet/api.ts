import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { logFailure } from 'src/Core/utils/async';
import type { TimeWalletExchangeResult, TimeWalletInfo, TimeWalletJournalPage } from './records';

/** Storage key of the viewer's user record, for the weekly share picture. */
export const KeyOfUserInfo = 'PlayHistoryUserInfo';

const source = 'weeklyexchange';
const JOURNAL_PAGE = 20;

export const fetchTimeWalletInfo = () =>
  BridgeManager.getCGI<TimeWalletInfo | null>('/timewallet/info', { source });

/** `idx` is the offer's `itemIdx`. Check the answer with `isExchanged`. */
export const exchangeTimeWallet = (idx: number | undefined) =>
  BridgeManager.postCGI<TimeWalletExchangeResult | null>('/timewallet/exchange', { source, idx });

/** Loads the newest days of the journal, or with `maxIdx` those before a day's `time`. */
export const fetchTimeWalletList = (maxIdx?: number | string) =>
  BridgeManager.getCGI<TimeWalletJournalPage | null>('/timewallet/get', {
    count: JOURNAL_PAGE,
    ...(maxIdx !== undefined && { maxIdx }),
  });

/**
 * Stores the viewer for the weekly share picture. A record without an avatar does not replace the stored one.
 */
export function saveUserCopy(appInfo: AppInfo | null | undefined): void {
  if (appInfo?.user?.avatar) {
    logFailure(LKStorage.setObject(KeyOfUserInfo, appInfo.user), '[TimeWallet] saving the user failed');
  }
}
