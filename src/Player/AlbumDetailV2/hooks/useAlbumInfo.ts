import { useCallback, useEffect, useState } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useNetworkData } from 'src/Core/hooks/useNetworkData';
import { sameId } from 'src/Core/utils/ids';
import albumDetailApi from '../api';
import { KVKeyCombinedAlbumInfo } from '../constants';

export interface CombinedAlbumInfo {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
}

/** The album's two entities. Until the host has them, the copy stored at the last visit is used. */
export function useAlbumInfo(albumId: string) {
  const [live, isModelLoading] = useNativeModel(['albumInfo', 'albumInfoExtra'], albumId);
  const [stored, setStored] = useState<CombinedAlbumInfo>();

  useEffect(() => {
    const read = LKStorage.getAnswer<CombinedAlbumInfo>(KVKeyCombinedAlbumInfo(albumId));
    read.then(
      (copy) => copy && setStored(copy),
      (error) => console.log('[AlbumDetail] get stored album failed', error),
    );
  }, [albumId]);

  useEffect(() => {
    if (sameId(live?.albumInfo?.albumId, albumId)) {
      LKStorage.setObject(KVKeyCombinedAlbumInfo(albumId), live);
    }
  }, [live, albumId]);

  const hasLive = useLatestRef(Boolean(live?.albumInfo));
  const [fetchAlbumInfo, loadingStatus] = useNetworkData(
    useCallback(async () => {
      const { albumInfo, albumInfoExtra } = (await albumDetailApi.fetchAlbumInfo(albumId)) ?? {};
      // Stored here as well: if the old copy crashes the page, the effect above never replaces it.
      if (!hasLive.current && sameId(albumInfo?.albumId, albumId)) {
        LKStorage.setObject(KVKeyCombinedAlbumInfo(albumId), { albumInfo, albumInfoExtra });
      }
    }, [albumId]),
  );
  const shown = live?.albumInfo ? live : sameId(stored?.albumInfo?.albumId, albumId) ? stored : undefined;
  return {
    albumInfo: shown?.albumInfo ?? undefined,
    albumInfoExtra: shown?.albumInfoExtra,
    isModelLoading,
    fetchAlbumInfo,
    loadingStatus,
  };
}
