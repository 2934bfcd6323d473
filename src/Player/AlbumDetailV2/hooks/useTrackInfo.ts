import { useEffect, useRef } from 'react';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { TrackInfo } from 'src/Common/NativeModelManager/records';
import albumDetailApi from '../api';

/**
 * The track's entity. If the host does not have it, it is requested only once, because a deleted track never
 * arrives.
 */
export function useTrackInfo(trackId: string | undefined): TrackInfo | undefined {
  const [trackInfo, isLoading] = useNativeModel('trackInfo', trackId);
  const isKnown = Boolean(trackInfo?.trackId);
  const requestedId = useRef<string>(undefined);
  useEffect(() => {
    if (trackId && !isLoading && !isKnown && requestedId.current !== trackId) {
      requestedId.current = trackId;
      albumDetailApi
        .fetchTrackEntity(trackId)
        .catch((error) => console.log('[AlbumDetail] fetch track failed', error));
    }
  }, [trackId, isLoading, isKnown]);
  return trackInfo ?? undefined;
}
