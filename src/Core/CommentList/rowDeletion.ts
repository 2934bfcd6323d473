/*
 * Deletes a review or comment through the host once the viewer has agreed. These are plain
 * functions without component state: the callback given to `askToDelete` holds all it needs, so it
 * does not depend on a mounted row.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { askToDelete } from 'src/Core/utils/alerts';

/**
 * Returns before the host answers. Success and failure are only logged.
 */
export function deleteOpinion(type: 'review' | 'comment', id: string): void {
  BridgeManager.deleteModel({ type, id }).then(
    (answer) => console.log('comment delete res', answer),
    (error) => console.log('comment delete err', error),
  );
}

/** Asks the viewer to confirm, and then deletes the review or comment of a row. */
export function confirmRowDeletion(
  type: 'review' | 'comment',
  localId: string,
  rnAppId: Id,
  trackId: Id,
): void {
  const alertId = `CommentListContentItem_${localId}`;
  askToDelete({ rnAppId, alertId, desc: '确定删除该评论？' }, () => {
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
}
