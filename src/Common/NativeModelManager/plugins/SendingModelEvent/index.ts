import { useCallback } from 'react';
import type { HostEvent } from 'src/Common/hostEvents';
import { useAllHostEvents } from 'src/Common/useHostEvent';
import { useNativeModelTools } from '../..';
import { SendingState } from './iSendingInterface';

/** Once the host has sent a review, a comment or a track sketch, it is read again: the server has named and dated it. */
export function useSendingModelEvent(): void {
  const { batchSyncNativeModel, isSupportedModel } = useNativeModelTools();
  const follow = useCallback(
    (event: HostEvent) => {
      if (event.subevent !== 'SendStateChange' || event.state !== SendingState.Success) {
        return;
      }
      const { type, _localId } = event;
      if (type && _localId && isSupportedModel(type)) {
        batchSyncNativeModel(type, [_localId]);
      }
    },
    [batchSyncNativeModel, isSupportedModel],
  );
  useAllHostEvents(follow);
}
