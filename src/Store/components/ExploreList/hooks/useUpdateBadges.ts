/*
 * Asks the host for the update status of the subscribed albums and keeps the last answer in state,
 * which the returned function reads on render. The question is repeated when the albums or
 * `isEnabled` change, when the page is exposed and when a subscription changes.
 */
import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRequest } from 'src/Core/utils/async';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { ExploreAlbum } from '../interface';

/** Returns whether an album has new tracks. The host knows this for subscribed albums, the server for others. */
export function useUpdateBadges(
  rnAppId: Id,
  albums: ExploreAlbum[],
  isEnabled: boolean,
): (album: ExploreAlbum) => boolean {
  const [updates, setUpdates] = useState<Record<string, number>>({});
  const requests = useLatestRequest();

  const check = useCallback(() => {
    if (!isEnabled) {
      return;
    }
    // Several triggers can overlap. An answer is dropped if a later check has begun meanwhile.
    const isLatest = requests.begin();
    const albumIds = albums.flatMap(({ albumInfo, albumInfoExtra }) =>
      albumInfoExtra?.isSubscribed && albumInfo?.albumId ? [albumInfo.albumId] : [],
    );
    BridgeManager.getSubscribeAlbumsUpdateStatus(albumIds).then(
      (answer) => isLatest() && setUpdates((previous) => shareStructure(previous, answer ?? {})),
      (error) => console.log('getSubscribeAlbumsUpdateStatus error', error),
    );
  }, [requests, albums, isEnabled]);

  // `check` is a new function whenever `albums` or `isEnabled` changes, which makes this effect
  // run again.
  useEffect(check, [check]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => isExposed && check());
  useHostEvent('UpdateSubscribeStatus', check);

  // A subscribed album that the answer does not list has no badge.
  return ({ albumInfo, albumInfoExtra, recentUpdate }) =>
    isEnabled && Boolean(albumInfoExtra?.isSubscribed ? updates[albumInfo?.albumId ?? ''] : recentUpdate);
}
