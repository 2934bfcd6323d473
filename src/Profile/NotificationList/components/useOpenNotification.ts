import { useCallback, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useLatestRequest } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import Api from '../api';
import { buildItemScheme, type ShownNotifyMsg } from '../domain/model';
import { logInfo } from '../log';
import { isSupportItem } from './NotificationItem';

const DEFAULT_HINT = '此条「评论」已被删除';

/**
 * Resolves with the hint to show if the notification's target has been deleted. If the request fails, the
 * target counts as existing.
 */
async function fetchDeletedHint(notifId: number): Promise<string | undefined> {
  try {
    const context = await Api.fetchNotificationContext(notifId);
    return context?.isDel === 1 ? context.hint || DEFAULT_HINT : undefined;
  } catch (error) {
    logInfo('[NotificationList] fetchNotificationContext failed', error);
    return undefined;
  }
}

/**
 * Opens a notification's target after the server has confirmed that it still exists. After several taps, only
 * the last one opens its target, and none does once the viewer has gone on to another page.
 */
export function useOpenNotification(
  items: readonly ShownNotifyMsg[],
  rnAppId: Id,
): (notifId: number) => void {
  const latestItems = useLatestRef(items);
  // Keyed by the item, so that the hints disappear when the list is loaded from the cache again.
  const [hints] = useState(() => new WeakMap<ShownNotifyMsg, string>());
  const taps = useLatestRequest();
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => !isExposed && taps.cancel());

  return useCallback(
    async (notifId) => {
      logInfo('[NotificationList] onClick', notifId);
      const item = latestItems.current.find((other) => other.notifId === notifId);
      if (!item?.content || !isSupportItem(item)) {
        return;
      }
      const isLastTap = taps.begin();
      const hint = hints.get(item) ?? (await fetchDeletedHint(notifId));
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
