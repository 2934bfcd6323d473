import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { isLocalHistoryAvaliable } from '../utils/albumDetailDataParser';

/** The track that the viewer heard last. An outdated history is ignored, and the earlier one stays. */
export function useAlbumHistory(albumInfo: AlbumInfo): AlbumListenHistory | undefined {
  const [history, setHistory] = useState<AlbumListenHistory>();
  useEffect(() => {
    BridgeManager.getAlbumListenHistory(albumInfo.albumId ?? '').then(
      (answer) => {
        const isValid = isLocalHistoryAvaliable(answer, albumInfo.profileOrder);
        console.log('[AlbumDetail] localHistory', answer, isValid);
        if (isValid) {
          setHistory(answer);
        }
      },
      (error) => console.log('[AlbumDetail] get listen history failed', error),
    );
  }, [albumInfo]);
  return history;
}
