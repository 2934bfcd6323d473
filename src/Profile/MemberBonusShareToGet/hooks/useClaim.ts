// Claims a weekly offer: the viewer either watches an advertisement, or shares an album through a link that
// contains the offer's gift.

import { useRef, useState } from 'react';
import { DeviceEventEmitter, Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { RNShowSharePanel, type ShareData } from 'src/Core/Components/SharePanel';
import { ModuleName } from 'src/Core/Constant';
import { useRNAppId, useUserVid } from 'src/Core/context/NativePropsContext';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import type { WeeklyExchangeItem } from 'src/Core/TimeWallet/records';
import { showError } from 'src/Core/utils/showError';
import Api from '../api';
import { AdScene } from '../constant';
import { reportedItemId, shareDataOf, TimeExchangeItemOssReport } from '../utils';
import type { ExchangeData } from './useWelfareLibraryData';

/** Milliseconds that an advertisement needs on Android if it has not been preloaded. */
const AD_LOADING_TIME = 2000;
/** Milliseconds until the claim sheet has closed and the share panel can open. */
const PANEL_DELAY = 600;
const RETURN_TIP_DELAY = 800;

/**
 * Shows a tip when the viewer comes back from the messenger. Call the returned function when a share target
 * is chosen.
 */
function useShareReturnTip(rnAppId: Id): () => void {
  const later = useTimeouts();
  const tip = useRef({ isPageShown: false, isTargetChosen: false, isPending: false }).current;
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    tip.isPageShown = Boolean(isExposed);
    if (!isExposed) {
      tip.isPending ||= tip.isTargetChosen;
      tip.isTargetChosen = false;
      return;
    }
    later(RETURN_TIP_DELAY, () => {
      if (tip.isPageShown && tip.isPending) {
        tip.isPending = false;
        BridgeManager.showTips({ type: 'success', message: '好友点击你分享的链接后即可获得奖励' });
      }
    });
  });
  return () => {
    tip.isTargetChosen = true;
  };
}

export function useClaim(
  exchangeData: ExchangeData,
  appVersion: string,
  reload: (claimed?: WeeklyExchangeItem) => void,
) {
  const rnAppId = useRNAppId();
  const vid = useUserVid();
  const later = useTimeouts();
  const modalRef = useRef<BottomModalHandle>(null);
  const isAdPreloaded = useRef(false);
  const claimedGiftId = useRef<Id>(undefined);
  /** The offer that was tapped last. The sheet and the reward belong to it. */
  const [item, setItem] = useState<WeeklyExchangeItem>({});
  const [shareData, setShareData] = useState<ShareData>();
  const handleDidClickedShare = useShareReturnTip(rnAppId);

  const giftOf = ({ itemIdx }: WeeklyExchangeItem) =>
    itemIdx == null ? undefined : exchangeData.current[itemIdx];

  function reportChoice(itemid: string): void {
    const shareInfo = giftOf(item)?.shareInfo;
    TimeExchangeItemOssReport(vid, appVersion, {
      itemid,
      action: 'click',
      scene: 'exchange_share_window',
      value: shareInfo?.albumInfo?.albumId,
      commFieldOne: shareInfo?.windowType,
    });
  }

  async function showExchangeTimePanel(tapped: WeeklyExchangeItem): Promise<void> {
    TimeExchangeItemOssReport(vid, appVersion, {
      itemid: reportedItemId(tapped),
      action: 'click',
      scene: 'time_exchange',
    });
    if (await BridgeManager.showGuestLoginAlert().catch(() => true)) {
      return;
    }
    setItem(tapped);
    if (Platform.OS === 'android') {
      BridgeManager.preloadAd().then(
        (isReady) => {
          isAdPreloaded.current = Boolean(isReady);
        },
        (error) => console.log('[Welfare] preloadAd failed', error),
      );
    }
    modalRef.current?.show();
    const prepared = shareDataOf(giftOf(tapped), vid);
    setShareData(prepared);
    if (!prepared) {
      showError('领取失败，请稍后重试');
    }
  }

  // Further taps must not start more advertisements.
  const showAd = useOneAtATime(async () => {
    if (Platform.OS === 'android' && !isAdPreloaded.current) {
      await new Promise<void>((resolve) => later(AD_LOADING_TIME, resolve));
    }
    const isShown = await BridgeManager.showAd({ rnAppId, scene: AdScene }).catch(() => false);
    if (isShown) {
      isAdPreloaded.current = false;
      modalRef.current?.hide();
    } else {
      showError('播放广告失败');
    }
  });

  function handleClickWatchAD(): void {
    reportChoice('ads_freetime');
    showAd();
  }

  // The host can report a reward twice. A second request for the same gift would be refused and shown as a
  // failure.
  const exchangeTime = useOneAtATime(async () => {
    const giftId = giftOf(item)?.giftId;
    if (giftId && giftId === claimedGiftId.current) {
      return;
    }
    if (!giftId) {
      showError('兑换失败，请检查网络是否正常');
      return;
    }
    const answer = await Api.fetchGiftGet({ giftId, scene: 'ads' }).catch(() => null);
    if (!answer?.succ) {
      showError('兑换时长失败');
      // The offer may have been claimed before.
      reload();
      return;
    }
    claimedGiftId.current = giftId;
    BridgeManager.showTips({ type: 'success', message: '兑换时长成功' });
    reload(item);
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.memberBonusShareToGet,
      eventName: 'SyncTimeWalletInfo',
    });
  });

  useHostEvent('AdOnReward', rnAppId, ({ scene }) => scene === AdScene && exchangeTime());

  function handleClickShare(): void {
    if (!shareData) {
      showError('分享数据错误');
      return;
    }
    modalRef.current?.hide();
    reportChoice('share');
    later(PANEL_DELAY, () => DeviceEventEmitter.emit(RNShowSharePanel, rnAppId));
  }

  return {
    item,
    shareData,
    modalRef,
    showExchangeTimePanel,
    handleClickWatchAD,
    handleClickShare,
    handleDidClickedShare,
  };
}
