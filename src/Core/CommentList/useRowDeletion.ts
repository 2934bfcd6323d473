import { useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';

export function deleteOpinion(type: 'review' | 'comment', id: string): void {
  BridgeManager.deleteModel({ type, id }).then(
    (answer) => console.log('comment delete res', answer),
    (error) => console.log('comment delete err', error),
  );
}

/** Gives the function that asks whether a row's review or comment shall be deleted, and deletes it on a yes. */
export function useRowDeletion(type: 'review' | 'comment', localId: string, rnAppId: Id, trackId: Id) {
  // Reviews and comments may be numbered apart, so two rows may share an alert id: only the one that asked acts.
  const isDialogOpen = useRef(false);
  const alertId = `CommentListContentItem_${localId}`;

  useHostEvent('AlertSelectionEvent', rnAppId, (event) => {
    if (event.alertId !== alertId || !isDialogOpen.current) {
      return;
    }
    isDialogOpen.current = false;
    if (event.actionId !== 'delete') {
      return;
    }
    deleteOpinion(type, localId);
    if (type === 'review') {
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: '',
        eventName: 'ReviewDeleteNotify',
        data: { trackId },
      });
    }
  });

  return function confirmDelete() {
    isDialogOpen.current = true;
    BridgeManager.showAlert({
      alertId,
      desc: '确定删除该评论？',
      actions: [
        { name: '取 消', style: 0, actionId: 'cancel' },
        { name: '删 除', style: 1, actionId: 'delete' },
      ],
      rnAppId,
    });
  };
}
