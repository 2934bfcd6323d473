import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRequest } from 'src/Core/utils/async';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { ExploreAlbum } from '../interface';

/** Whether an album has new tracks. The host knows this for subscribed albums, the server for others. */
export function useUpdateBadges(
  rnAppId: Id,
  albums: ExploreAlbum[],
  isWanted: boolean,
): (album: ExploreAlbum) => boolean {
  const [updates, setUpdates] = useState<Record<string, number>>({});
  const requests = useLatestRequest();

  const check = useCallback(() => {
    if (!isWanted) {
      return;
    }
    const isLatest = requests.begin();
    const albumIds = albums.flatMap(({ albumInfo, albumInfoExtra }) =>
      albumInfoExtra?.isSubscribed && albumInfo?.albumId ? [albumInfo.albumId] : [],
    );
    BridgeManager.getSubscribeAlbumsUpdateStatus(albumIds).then(
      (answer) => isLatest() && setUpdates((previous) => shareStructure(previous, answer ?? {})),
      (error) => console.log('getSubscribeAlbumsUpdateStatus error', error),
    );
  }, [requests, albums, isWanted]);

  useEffect(check, [check]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => isExposed && check());
  useHostEvent('UpdateSubscribeStatus', check);

  return ({ albumInfo, albumInfoExtra, recentUpdate }) =>
    isWanted && Boolean(albumInfoExtra?.isSubscribed ? updates[albumInfo?.albumId ?? ''] : recentUpdate);
}
