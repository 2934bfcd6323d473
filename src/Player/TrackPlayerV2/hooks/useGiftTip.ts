import { useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useDelayCallback } from 'src/Core/hooks/useDelayCallback';

const TIP_AFTER = 800;

/**
 * After sharing a gift, the listener sees a tip on returning to the page. It says what the gift will bring.
 */
export function useGiftTip(rnAppId: Id, isGift: boolean): void {
  const isShared = useRef(false);
  const { triggerDelayFunc, resetDelay } = useDelayCallback('giftTip');
  useHostEvent('SharePanelClick', () => {
    isShared.current ||= isGift;
  });
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    resetDelay();
    if (isExposed) {
      triggerDelayFunc('giftTip', TIP_AFTER, () => {
        if (isShared.current) {
          isShared.current = false;
          BridgeManager.showTips({ type: 'success', message: '好友访问分享链接后可得会员卡' });
        }
      });
    }
  });
}
