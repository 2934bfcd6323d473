import { useHostEvent } from 'src/Common/useHostEvent';
import { useNativeModelTools } from '../..';
import { SendingState } from './iSendingInterface';

/** Once the host has sent a review, a comment or a track sketch, it is read again: the server has named and dated it. */
export function useSendingModelEvent(): void {
  const { batchSyncNativeModel, isSupportedModel } = useNativeModelTools();
  useHostEvent('SendStateChange', ({ state, type, _localId }) => {
    if (state === SendingState.Success && type && _localId && isSupportedModel(type)) {
      batchSyncNativeModel(type, [_localId]);
    }
  });
}
