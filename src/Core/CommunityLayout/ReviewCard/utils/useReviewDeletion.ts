import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { generateAlertId, ReviewCardAlertAction } from './alertHelper';

/**
 * Returns a function that asks the viewer to confirm, and then deletes their review. It does not change the
 * list, which must remove the review when the entity cache reports the deletion. With `notifiesHost` the host
 * is also told which track has lost a comment.
 */
export function useReviewDeletion(
  { _localId, review }: Review,
  rnAppId: Id | undefined,
  { notifiesHost = true } = {},
): (question?: string) => void {
  const alertId = generateAlertId('DeleteReview', _localId);
  const trackId = review?.trackInfo?.trackId;

  useHostEvent('AlertSelectionEvent', rnAppId, (event) => {
    if (
      _localId === undefined ||
      event.actionId !== ReviewCardAlertAction.DELETE ||
      event.alertId !== alertId
    ) {
      return;
    }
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

  return (question = '确定删除该想法？') =>
    BridgeManager.showAlert({
      rnAppId,
      alertId,
      desc: question,
      actions: [
        { name: '取 消', style: 0, actionId: ReviewCardAlertAction.CANCEL },
        { name: '删 除', style: 1, actionId: ReviewCardAlertAction.DELETE },
      ],
    });
}
