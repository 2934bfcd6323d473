import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useReturn } from 'src/Core/hooks/useReturn';
import { useLatestRequest } from 'src/Core/utils/async';
import { isLocalHistoryAvaliable } from '../utils/albumDetailDataParser';

/**
 * The track that the viewer heard last. Loaded again when the viewer comes back to the page, because they may have
 * listened on. An outdated history is ignored, and the earlier one stays.
 */
export function useAlbumHistory(albumInfo: AlbumInfo): AlbumListenHistory | undefined {
  const [history, setHistory] = useState<AlbumListenHistory>();
  const requests = useLatestRequest();
  const load = useCallback(() => {
    const isLatest = requests.begin();
    BridgeManager.getAlbumListenHistory(albumInfo.albumId ?? '').then(
      (answer) => {
        const isValid = isLocalHistoryAvaliable(answer, albumInfo.profileOrder);
        console.log('[AlbumDetail] localHistory', answer, isValid);
        if (isValid && isLatest()) {
          setHistory(answer);
        }
      },
      (error) => console.log('[AlbumDetail] get listen history failed', error),
    );
  }, [albumInfo, requests]);
  useEffect(load, [load]);
  useReturn(useRNAppId(), { refresh: load });
  return history;
}
