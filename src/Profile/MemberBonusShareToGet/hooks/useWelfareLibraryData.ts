import { type RefObject, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AppInfo } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { KVKey } from 'src/Core/Constant';
import { exchangeTimeWallet, fetchTimeWalletInfo } from 'src/Core/TimeWallet/api';
import { hasOffers, isExchanged, offerState, offersOf } from 'src/Core/TimeWallet/offers';
import type { TimeWalletExchangeResult, TimeWalletInfo } from 'src/Core/TimeWallet/records';
import { forget } from 'src/Core/utils/async';

/** The prepared gifts, by their offer's `itemIdx`. A change renders nothing. */
export type ExchangeData = RefObject<Record<number, TimeWalletExchangeResult | undefined>>;

/** Prepares the gift of every offer that can be claimed, so that a tap finds it ready. */
function prefetchGifts(wallet: TimeWalletInfo | null, exchangeData: ExchangeData): void {
  for (const item of offersOf(wallet)) {
    const { itemIdx } = item;
    if (itemIdx == null || offerState(item) !== 'claimable') {
      continue;
    }
    exchangeTimeWallet(itemIdx).then(
      (answer) => {
        if (isExchanged(answer)) {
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
  const [timeWalletData, setWallet] = useState<TimeWalletInfo>();
  const [appInfo, setAppInfo] = useState<AppInfo>({});
  const [emptyViewStatus, setStatus] = useState<LoadingStatus>('loading');
  const exchangeData: ExchangeData = useRef({});

  const [actions] = useState(() => {
    async function syncTimeWalletData() {
      const answer = await fetchTimeWalletInfo();
      if (answer) {
        setWallet(answer);
        prefetchGifts(answer, exchangeData);
      }
      forget(LKStorage.setObject(KVKey.timeWallet, answer), '[Welfare] saving failed');
      return answer;
    }

    async function loadAllData(): Promise<void> {
      setStatus('loading');
      let stored: TimeWalletInfo | null = null;
      try {
        const [wallet, info] = await Promise.all([
          LKStorage.getObject<TimeWalletInfo>(KVKey.timeWallet),
          BridgeManager.getAppInfo(),
        ]);
        stored = wallet;
        setAppInfo(info ?? {});
        if (hasOffers(wallet)) {
          setWallet((held) => held ?? wallet);
          setStatus('idle');
        }
        await syncTimeWalletData();
        setStatus('idle');
      } catch (error) {
        console.log('[Welfare] load failed', error);
        setStatus('fail');
        prefetchGifts(stored, exchangeData);
      }
    }

    return { syncTimeWalletData, loadAllData };
  });

  useEffect(() => {
    actions.loadAllData();
  }, [actions]);

  return { timeWalletData, emptyViewStatus, appInfo, exchangeData, ...actions };
}
