import BridgeManager from 'src/Common/BridgeManager';
import { trackListSchema } from 'src/Core/dataSchema';

export default {
  /** Makes the host load the list again. Changes arrive through the entity cache. */
  syncTrackList: (listId: string) => BridgeManager.syncTrackList(listId, trackListSchema),
};
