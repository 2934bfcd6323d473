import { useEffect, useRef } from 'react';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { TrackInfo } from 'src/Common/NativeModelManager/records';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useReturn } from 'src/Core/hooks/useReturn';
import albumDetailApi from '../api';

/**
 * The track's entity. If the host does not have it, it is requested once, because a deleted track never
 * arrives, and again when the viewer comes back to the page, because there may have been no network.
 */
export function useTrackInfo(trackId: string | undefined): TrackInfo | undefined {
  const [trackInfo, isLoading] = useNativeModel('trackInfo', trackId);
  const isKnown = Boolean(trackInfo?.trackId);
  const requestedId = useRef<string>(undefined);
  const request = () => {
    if (trackId && !isLoading && !isKnown) {
      requestedId.current = trackId;
      albumDetailApi
        .fetchTrackEntity(trackId)
        .catch((error) => console.log('[AlbumDetail] fetch track failed', error));
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: `request` is a new function in each render
  useEffect(() => {
    if (requestedId.current !== trackId) {
      request();
    }
  }, [trackId, isLoading, isKnown]);
  useReturn(useRNAppId(), { refresh: request });
  return trackInfo ?? undefined;
}
