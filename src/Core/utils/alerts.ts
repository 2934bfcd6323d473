// Dialogs whose answer arrives as a host event. Each has its own listener, so the answer counts even if the row
// that asked has unmounted or shows another item by then.

import BridgeManager from 'src/Common/BridgeManager';
import { watchAccount } from 'src/Common/hostCall';
import { type HostEventHandler, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { isSameScreen } from 'src/Common/hostProps';
import type { Alert, Id } from 'src/Common/hostRecords';

/** The listeners of the open dialogs. Keys consist of the screen's `rnAppId` and the `alertId`. */
const listeners = new Map<string, HostEventHandler>();

function removeListener(key: string): void {
  const listener = listeners.get(key);
  if (listener) {
    listeners.delete(key);
    BridgeManager.removeEventListener(LKRCTNativeEvent, listener);
  }
}

/**
 * Shows the alert, and calls `onChoice` at most once, with the id of the chosen action. A new alert with the same
 * `alertId` replaces the last one on the screen. If another account logs in before the answer, `onChoice` is not
 * called, because local ids mean other things in that account.
 */
export function chooseInAlert(alert: Alert, onChoice: (actionId: string | undefined) => void): void {
  const key = `${alert.rnAppId}|${alert.alertId}`;
  const isSameAccount = watchAccount();
  const listener: HostEventHandler = (event) => {
    if (
      event.subevent === 'AlertSelectionEvent' &&
      event.alertId === alert.alertId &&
      isSameScreen(event.rnAppId, alert.rnAppId)
    ) {
      removeListener(key);
      if (isSameAccount()) {
        onChoice(event.actionId);
      }
    }
  };
  removeListener(key);
  listeners.set(key, listener);
  BridgeManager.addEventListener(LKRCTNativeEvent, listener);
  BridgeManager.showAlert(alert);
}

interface DeleteDialog {
  rnAppId: Id | undefined;
  alertId: string;
  /** The question. */
  desc: string;
  /** The buttons' ids in the alert. */
  actionIds?: { cancel: string; delete: string };
}

/** Asks whether to delete, and calls `onDelete` at most once. */
export function askToDelete(
  { actionIds = { cancel: 'cancel', delete: 'delete' }, ...question }: DeleteDialog,
  onDelete: () => void,
): void {
  const actions: Alert['actions'] = [
    { name: '取 消', style: 0, actionId: actionIds.cancel },
    { name: '删 除', style: 1, actionId: actionIds.delete },
  ];
  chooseInAlert({ ...question, actions }, (actionId) => actionId === actionIds.delete && onDelete());
}
