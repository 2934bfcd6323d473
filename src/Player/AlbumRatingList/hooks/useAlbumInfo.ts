import { useCallback, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRequest } from 'src/Core/utils/async';
import api from '../api';

interface AlbumRecords {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
}

/**
 * The album from the host's store, then from the server. `reload` resolves with the first of the two, and
 * rejects if both fail. The server's answer is not kept in the host's store. So once it has come, the host's copy
 * is only read again if the host has changed it, for example after the viewer has rated the album.
 */
export default function useAlbumInfo(albumId: string): [AlbumRecords, () => Promise<AlbumRecords>] {
  const [album, setAlbum] = useState<AlbumRecords>({});
  const requests = useLatestRequest();
  const isCopyOutdated = useRef(false);
  useHostEvent('NativeModelUpdate', ({ type, remoteId }) => {
    if (type === 'albumInfoExtra' && remoteId?.includes(albumId)) {
      isCopyOutdated.current = false;
    }
  });

  const reload = useCallback(async () => {
    const isLatest = requests.begin();
    const update = ({ albumInfo, albumInfoExtra }: AlbumRecords) => {
      const records = { albumInfo, albumInfoExtra };
      if (isLatest()) {
        setAlbum(records);
      }
      return records;
    };
    const [stored] = isCopyOutdated.current
      ? []
      : await BridgeManager.getModels<AlbumRecords>('albumInfo', [albumId]).catch((error) => {
          console.log('[RatingList] get local albumInfo failed', error);
          return [];
        });
    const local = stored && update(stored);
    const remote = api.getAlbumInfo(albumId).then((answer) => {
      if (!answer) {
        throw new Error('invalid data');
      }
      isCopyOutdated.current = true;
      return update(answer);
    });
    remote.catch((error) => console.log('[RatingList] get remote albumInfo failed', error));
    return local ?? remote;
  }, [albumId, requests]);

  return [album, reload];
}
