import { useCallback, useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { HostEvent } from 'src/Common/hostEvents';
import { useDelayCallback } from 'src/Core/hooks/useDelayCallback';
import { useRCTNativeEvent } from 'src/Core/hooks/useRCTNativeEvent';

const TIP_AFTER = 800;

/** After sharing a gift the listener comes back to the page, and is told what the gift will bring. */
export function useGiftTip(rnAppId: number, isGift: boolean): void {
  const isShared = useRef(false);
  const { triggerDelayFunc, resetDelay } = useDelayCallback('giftTip');
  const onEvent = useCallback(
    (event: HostEvent) => {
      if (event.subevent === 'SharePanelClick') {
        isShared.current ||= isGift;
      } else if (event.subevent === 'ExposedPage' && event.rnAppId === rnAppId) {
        resetDelay();
        if (event.isExposed) {
          triggerDelayFunc('giftTip', TIP_AFTER, () => {
            if (isShared.current) {
              isShared.current = false;
              BridgeManager.showTips({ type: 'success', message: '好友访问分享链接后可得会员卡' });
            }
          });
        }
      }
    },
    [rnAppId, isGift, triggerDelayFunc, resetDelay],
  );
  useRCTNativeEvent(rnAppId, onEvent);
}
