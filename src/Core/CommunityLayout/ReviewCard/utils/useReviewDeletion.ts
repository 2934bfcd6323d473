import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { HostEvent } from 'src/Common/hostEvents';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useRCTNativeEvent } from 'src/Core/hooks/useRCTNativeEvent';
import { sameId } from 'src/Core/utils/ids';
import { generateAlertId, ReviewCardAlertAction } from './alertHelper';

/**
 * Lets the viewer delete a review of theirs. Gives the function that has the host ask whether they mean it; on their yes
 * the review is deleted. Taking it out of a list is the list's business, which hears of it through the entity cache.
 */
export function useReviewDeletion(
  { _localId, review }: Review,
  rnAppId: number | undefined,
): (question?: string) => void {
  const alertId = generateAlertId('DeleteReview', _localId);
  const trackId = review?.trackInfo?.trackId;

  useRCTNativeEvent(
    rnAppId,
    useCallback(
      (event: HostEvent) => {
        if (
          _localId === undefined ||
          event.subevent !== 'AlertSelectionEvent' ||
          event.actionId !== ReviewCardAlertAction.DELETE ||
          event.alertId !== alertId ||
          !sameId(event.rnAppId, rnAppId)
        ) {
          return;
        }
        console.log('[ReviewCard] delete ', _localId);
        BridgeManager.deleteModel({ type: 'review', id: _localId }).catch((error) =>
          console.error('[ReviewCard] delete review failed', _localId, error),
        );
        if (trackId) {
          BridgeManager.onJSEvent({
            rnAppId,
            moduleName: '',
            eventName: 'ReviewDeleteNotify',
            data: { trackId },
          });
        }
      },
      [alertId, _localId, rnAppId, trackId],
    ),
  );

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
