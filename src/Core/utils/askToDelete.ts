import BridgeManager from 'src/Common/BridgeManager';
import { type HostEventHandler, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';

interface DeleteDialog {
  rnAppId: Id | undefined;
  alertId: string;
  /** The question. */
  desc: string;
  /** The buttons' ids in the alert. */
  actionIds?: { cancel: string; delete: string };
}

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
 * Asks whether to delete, and calls `onDelete` at most once. Each dialog has its own listener, so the answer
 * counts even if the row that asked has unmounted or shows another item by then. A new dialog on the same
 * screen replaces the last one.
 */
export function askToDelete(
  { rnAppId, alertId, desc, actionIds = { cancel: 'cancel', delete: 'delete' } }: DeleteDialog,
  onDelete: () => void,
): void {
  const screen = String(rnAppId);
  const listener: HostEventHandler = (event) => {
    if (event.subevent !== 'AlertSelectionEvent' || event.alertId !== alertId) {
      return;
    }
    if (isSameScreen(event.rnAppId, rnAppId)) {
      removeListener(screen);
      if (event.actionId === actionIds.delete) {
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
      { name: '取 消', style: 0, actionId: actionIds.cancel },
      { name: '删 除', style: 1, actionId: actionIds.delete },
    ],
    alertId,
  });
}
