import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useDebounced } from 'src/Core/hooks/useDebounced';

/** Milliseconds until the server has included a new review or left out a deleted one. */
const DELAY = 500;

/**
 * Calls `reload` shortly after the viewer has written or deleted a review, of any album and on any screen. On a
 * slow network a new review may take longer to reach the server, so `reload` is also called after it has.
 */
export function useAfterReviewChange(reload: () => unknown): void {
  const reloadSoon = useDebounced(reload, DELAY);
  useHostEvent('SendStateChange', ({ type, state }) => {
    if (type === SendingType.Review && (state === SendingState.Create || state === SendingState.Success)) {
      reloadSoon();
    }
  });
  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'review' && action === 'delete') {
      reloadSoon();
    }
  });
}
