/*
 * Provides the wallet, the app info and the prepared gifts of the welfare page. `useCachedData`
 * gets the steps for reading the stored wallet, fetching a new one, saving it and handling errors.
 * Each fetched wallet also starts requests for the gifts of its claimable offers, whose answers
 * are collected in `exchangeData`, where the claim flow looks them up by `itemIdx`.
 */
import { type RefObject, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { KVKey } from 'src/Core/Constant';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { exchangeTimeWallet, fetchTimeWalletInfo } from 'src/Core/TimeWallet/api';
import { hasOffers, isExchanged, offerState, offersOf, withClaimed } from 'src/Core/TimeWallet/offers';
import type {
  TimeWalletExchangeResult,
  TimeWalletInfo,
  WeeklyExchangeItem,
} from 'src/Core/TimeWallet/records';
import { logFailure } from 'src/Core/utils/async';

/** The prepared gifts. Keys are the offers' `itemIdx`. A ref, so that changes do not render. */
export type ExchangeData = RefObject<Record<number, TimeWalletExchangeResult | undefined>>;

/** Requests the gift of every claimable offer in advance, so that it is there when the offer is tapped. */
function prefetchGifts(wallet: TimeWalletInfo | null | undefined, exchangeData: ExchangeData): void {
  for (const item of offersOf(wallet)) {
    const { itemIdx } = item;
    if (itemIdx == null || offerState(item) !== 'claimable') {
      continue;
    }
    // Not awaited, so the wallet does not wait for its gifts. A refused or failed request is
    // logged and leaves the entry as it was.
    exchangeTimeWallet(itemIdx).then(
      (answer) => {
        if (isExchanged(answer)) {
          // Copies the current record at the time of the answer, so answers in any order are all
          // kept: 2 and then 1 gives both keys.
          exchangeData.current = { ...exchangeData.current, [itemIdx]: answer };
        } else {
          console.log('[Welfare] exchange refused', itemIdx);
        }
      },
      (error) => console.log('[Welfare] exchange failed', itemIdx, error),
    );
  }
}

export function useWelfareLibraryData() {
  const [appInfo, setAppInfo] = useState<AppInfo>({});
  const exchangeData: ExchangeData = useRef({});
  const { data, status, load, refreshQuietly, update } = useCachedData<TimeWalletInfo>(() => {
    // Shared by the steps below: `read` sets it, and `onError` uses it.
    let stored: TimeWalletInfo | null = null;
    return {
      async read() {
        const [wallet, info] = await Promise.all([
          LKStorage.getAnswer<TimeWalletInfo>(KVKey.timeWallet),
          BridgeManager.getAppInfo(),
        ]);
        setAppInfo(info ?? {});
        stored = wallet;
        // A stored wallet without offers is not handed on, though `stored` still keeps it.
        return hasOffers(wallet) ? wallet : null;
      },
      async fetch() {
        const answer = await fetchTimeWalletInfo();
        prefetchGifts(answer, exchangeData);
        return answer;
      },
      save: (wallet) => logFailure(LKStorage.setObject(KVKey.timeWallet, wallet), '[Welfare] saving failed'),
      onError(error, step) {
        console.log(`[Welfare] ${step} failed`, error);
        // Without a new wallet the stored offers may still be on the page, so their gifts are
        // requested instead.
        if (step === 'load') {
          prefetchGifts(stored, exchangeData);
        }
      },
    };
  }, []);
  return {
    timeWalletData: data,
    emptyViewStatus: status,
    appInfo,
    exchangeData,
    loadAllData: load,
    /** `claimed` is an offer that has just been claimed. It is shown as such even if the request fails. */
    syncTimeWalletData(claimed?: WeeklyExchangeItem) {
      if (claimed) {
        // Marks the offer before the refresh starts, so the row does not wait for the server.
        update((wallet) => withClaimed(wallet, claimed));
      }
      refreshQuietly();
    },
  };
}
