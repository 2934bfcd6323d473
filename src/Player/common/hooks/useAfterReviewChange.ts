import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';

/** Milliseconds that the server needs to count a review in or out. */
const DELAY = 500;

/** Calls `reload` a moment after a review was written or deleted, for whichever album and on whichever screen. */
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
