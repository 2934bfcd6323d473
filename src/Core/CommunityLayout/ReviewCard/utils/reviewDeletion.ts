import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { askToDelete } from 'src/Core/utils/alerts';
import { generateAlertId, ReviewCardAlertAction } from './alertHelper';

/**
 * Asks the viewer to confirm, and then deletes their review. It does not change the list, which must remove
 * the review when the entity cache reports the deletion. With `notifiesHost` the host is also told which track
 * has lost a comment.
 */
export function confirmReviewDeletion(
  { _localId, review }: Review,
  rnAppId: Id | undefined,
  { question = '确定删除该想法？', notifiesHost = true } = {},
): void {
  if (_localId === undefined) {
    return;
  }
  const trackId = review?.trackInfo?.trackId;
  const dialog = {
    rnAppId,
    alertId: generateAlertId('DeleteReview', _localId),
    desc: question,
    actionIds: { cancel: ReviewCardAlertAction.CANCEL, delete: ReviewCardAlertAction.DELETE },
  };
  askToDelete(dialog, () => {
    console.log('[ReviewCard] delete ', _localId);
    BridgeManager.deleteModel({ type: 'review', id: _localId }).catch((error) =>
      console.error('[ReviewCard] delete review failed', _localId, error),
    );
    if (trackId && notifiesHost) {
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: '',
        eventName: 'ReviewDeleteNotify',
        data: { trackId },
      });
    }
  });
}
