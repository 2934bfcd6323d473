import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AutoPlayInfo, PlayListRequest } from 'src/Common/hostRecords';
import { useLatestRequest } from 'src/Core/utils/async';

/** The track that the host's player would start the list with, and a function that loads it again. */
export function useAutoPlayInfo({
  playListType,
  playListId,
  trackId,
}: PlayListRequest): [AutoPlayInfo | undefined, () => void] {
  const [info, setInfo] = useState<AutoPlayInfo>();
  const requests = useLatestRequest();
  const reload = useCallback(() => {
    const isLatest = requests.begin();
    BridgeManager.getAutoPlayInfo({ playListType, playListId, trackId }).then(
      (answer) => isLatest() && setInfo(answer),
      (error) => console.log('[AlbumDetail] get auto play info failed', error),
    );
  }, [playListType, playListId, trackId, requests]);
  useEffect(reload, [reload]);
  return [info, reload];
}
