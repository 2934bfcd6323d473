import BridgeManager from 'src/Common/BridgeManager';
import { trackListSchema } from 'src/Core/dataSchema';

export default {
  /** The host fetches the list again; what has changed comes back with the entities. */
  syncTrackList: (listId: string) => BridgeManager.syncTrackList(listId, trackListSchema),
};
