// The delete dialog of notifications and conversations.
//
// In the message centre both lists share one `rnAppId`, and notification 42 has the same alert id as the conversation
// with user 42. So no list listens for answers: the dialog itself remembers what was asked.

import BridgeManager from 'src/Common/BridgeManager';
import { type HostEventHandler, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';

export const ACTION_DELETE = 'delete';

export const deleteAlertId = (id: Id) => `delete ${id}`;

/** The listener of each screen's open dialog, by `rnAppId`. */
const waiting = new Map<string, HostEventHandler>();

function stopWaiting(screen: string): void {
  const listener = waiting.get(screen);
  if (listener) {
    waiting.delete(screen);
    BridgeManager.removeEventListener(LKRCTNativeEvent, listener);
  }
}

/** Calls `onDelete` at most once, even if the caller has unmounted by then. A newer dialog of the screen replaces this one. */
export function confirmDelete(
  { rnAppId, id, desc }: { rnAppId: Id; id: Id; desc: string },
  onDelete: () => void,
): void {
  const screen = String(rnAppId);
  const alertId = deleteAlertId(id);
  const listener: HostEventHandler = (event) => {
    if (event.subevent !== 'AlertSelectionEvent' || event.alertId !== alertId) {
      return;
    }
    if (isSameScreen(event.rnAppId, rnAppId)) {
      stopWaiting(screen);
      if (event.actionId === ACTION_DELETE) {
        onDelete();
      }
    }
  };
  stopWaiting(screen);
  waiting.set(screen, listener);
  BridgeManager.addEventListener(LKRCTNativeEvent, listener);
  BridgeManager.showAlert({
    rnAppId,
    desc,
    actions: [
      { name: '取 消', style: 0, actionId: 'cancel' },
      { name: '删 除', style: 1, actionId: ACTION_DELETE },
    ],
    alertId,
  });
}
