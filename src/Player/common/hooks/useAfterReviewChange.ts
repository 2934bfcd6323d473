import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';

/** Milliseconds until the server has included a new review or left out a deleted one. */
const DELAY = 500;

/**
 * Calls `reload` shortly after the viewer has written or deleted a review, of any album and on any screen.
 */
export function useAfterReviewChange(reload: () => unknown): void {
  const later = useTimeouts();
  const latest = useLatestRef(reload);
  const reloadSoon = () => later(DELAY, () => latest.current());
  useHostEvent('SendStateChange', ({ type, state }) => {
    if (type === SendingType.Review && state === SendingState.Create) {
      reloadSoon();
    }
  });
  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'review' && action === 'delete') {
      reloadSoon();
    }
  });
}
