import { useHostEvent } from 'src/Common/useHostEvent';
import { useNativeModelTools } from '../..';
import { SendingState } from './iSendingInterface';

/**
 * Reads a review, comment or track sketch again after the host has sent it, because the server has added an
 * id and a date.
 */
export function useSendingModelEvent(): void {
  const { batchSyncNativeModel, isSupportedModel } = useNativeModelTools();
  useHostEvent('SendStateChange', ({ state, type, _localId }) => {
    if (state === SendingState.Success && type && _localId && isSupportedModel(type)) {
      batchSyncNativeModel(type, [_localId]);
    }
  });
}
