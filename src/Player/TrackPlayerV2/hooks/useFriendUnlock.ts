import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { logFailure, useLatestRequest } from 'src/Core/utils/async';

/**
 * Whether friends can help to unlock the album. For a new album, the last album's value stays until the
 * server has answered.
 */
export function useFriendUnlock(albumId: string): [hasInlet: boolean] {
  const [hasInlet, setHasInlet] = useState(false);
  const requests = useLatestRequest();
  useEffect(() => {
    const isLatest = requests.begin();
    if (albumId) {
      const read = BridgeManager.getCGI<{ hasInlet?: boolean | number }>('/track/unlock/inlet', { albumId });
      logFailure(
        read.then((answer) => isLatest() && setHasInlet(Boolean(answer?.hasInlet))),
        '[useFriendUnlock]',
      );
    }
  }, [albumId, requests]);
  return [hasInlet];
}
