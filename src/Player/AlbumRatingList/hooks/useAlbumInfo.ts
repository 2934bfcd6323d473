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
 * rejects if both fail. The server's answer is not kept in the host's store. So the host's copy is only read again
 * after the host has changed it, for example because the viewer has rated the album.
 */
export default function useAlbumInfo(albumId: string): [AlbumRecords, () => Promise<AlbumRecords>] {
  const [album, setAlbum] = useState<AlbumRecords>({});
  const requests = useLatestRequest();
  const isCopyNew = useRef(true);
  useHostEvent('NativeModelUpdate', ({ type, remoteId }) => {
    if (type === 'albumInfoExtra' && remoteId?.includes(albumId)) {
      isCopyNew.current = true;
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
    const readsCopy = isCopyNew.current;
    isCopyNew.current = false;
    const [stored] = readsCopy
      ? await BridgeManager.getModels<AlbumRecords>('albumInfo', [albumId]).catch((error) => {
          console.log('[RatingList] get local albumInfo failed', error);
          return [];
        })
      : [];
    const local = stored && update(stored);
    const remote = api.getAlbumInfo(albumId).then((answer) => {
      if (!answer) {
        throw new Error('invalid data');
      }
      return update(answer);
    });
    remote.catch((error) => console.log('[RatingList] get remote albumInfo failed', error));
    return local ?? remote;
  }, [albumId, requests]);

  return [album, reload];
}
