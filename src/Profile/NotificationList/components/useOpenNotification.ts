import { useCallback, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useLatestRequest } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import Api from '../api';
import { buildItemScheme, type ShownNotifyMsg } from '../domain/model';
import { logInfo } from '../log';
import { isSupportItem } from './NotificationItem';

const DEFAULT_HINT = '此条「评论」已被删除';

/** The hint to show when the target is gone. A request that fails counts as a target that is there. */
async function fetchGoneHint(notifId: number): Promise<string | undefined> {
  try {
    const context = await Api.fetchNotificationContext(notifId);
    return context?.isDel === 1 ? context.hint || DEFAULT_HINT : undefined;
  } catch (error) {
    logInfo('[NotificationList] fetchNotificationContext failed', error);
    return undefined;
  }
}

/** Opens a notification's target once the server has said that it still exists. Only the last tap opens anything. */
export function useOpenNotification(items: readonly ShownNotifyMsg[]): (notifId: number) => void {
  const latestItems = useLatestRef(items);
  // By item, so a hint is forgotten when the list is next built from the cache.
  const [hints] = useState(() => new WeakMap<ShownNotifyMsg, string>());
  const taps = useLatestRequest();

  return useCallback(
    async (notifId) => {
      logInfo('[NotificationList] onClick', notifId);
      const item = latestItems.current.find((other) => other.notifId === notifId);
      if (!item?.content || !isSupportItem(item)) {
        return;
      }
      const isLastTap = taps.begin();
      const hint = hints.get(item) ?? (await fetchGoneHint(notifId));
      const scheme = buildItemScheme(item.content);
      if (hint) {
        hints.set(item, hint);
        showError(hint);
      } else if (scheme && isLastTap()) {
        BridgeManager.navigateToURL(scheme);
      }
    },
    [hints, taps],
  );
}
