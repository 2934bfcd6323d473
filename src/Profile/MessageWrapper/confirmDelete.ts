// Delete dialog for notifications and conversations.
//
// In the message centre, both lists have the same `rnAppId`, and notification 42 has the same alert id as the
// conversation with user 42. So the lists do not listen for the dialog's answer. Each dialog has its own
// listener.

import BridgeManager from 'src/Common/BridgeManager';
import { type HostEventHandler, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';

export const ACTION_DELETE = 'delete';

export const deleteAlertId = (id: Id) => `delete ${id}`;

/** The listeners of the open dialogs. Keys are the screens' `rnAppId`s. */
const listeners = new Map<string, HostEventHandler>();

function removeListener(screen: string): void {
  const listener = listeners.get(screen);
  if (listener) {
    listeners.delete(screen);
    BridgeManager.removeEventListener(LKRCTNativeEvent, listener);
  }
}

/**
 * Asks whether to delete, and calls `onDelete` at most once. This works even after the caller has unmounted.
 * A new dialog on the same screen replaces the last one.
 */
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
      removeListener(screen);
      if (event.actionId === ACTION_DELETE) {
        onDelete();
      }
    }
  };
  removeListener(screen);
  listeners.set(screen, listener);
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
