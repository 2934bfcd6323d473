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

/** Returns a function that asks the viewer to confirm, and then deletes the review or comment of a row. */
export function useRowDeletion(type: 'review' | 'comment', localId: string, rnAppId: Id, trackId: Id) {
  // A review and a comment may have the same local id, and so the same alert id. Only the row that opened the
  // dialog may act.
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
