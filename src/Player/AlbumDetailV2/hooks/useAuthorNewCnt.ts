/*
 * Requests `/mine`, finds the entry of the given album in the answer and keeps its three counters
 * in state. A load starts on mount, for another `albumId` and on exposure of the page. Each load
 * registers with `requests`, so an answer that a later load has overtaken is dropped. After a
 * failure, or without a matching entry, the previous counts stay.
 */
import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useLatestRequest } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

type NewCounts = Pick<AlbumInfoExtra, 'newLikeCnt' | 'newReviewCnt' | 'newSubscribeCnt'>;

interface MineAnswer {
  albumListInfo?: { albumInfo?: AlbumInfo | null; albumInfoExtra?: AlbumInfoExtra | null }[];
}

/** New likes, reviews and subscribers of the viewer's own album. Loaded again whenever the page is shown. */
export function useAuthorNewCnt(albumId: string | undefined): NewCounts {
  const [counts, setCounts] = useState<NewCounts>({ newLikeCnt: 0, newReviewCnt: 0, newSubscribeCnt: 0 });
  const requests = useLatestRequest();

  const load = useCallback(() => {
    console.log('[useAuthorNewCnt] load');
    if (!albumId) {
      return;
    }
    const isLatest = requests.begin();
    BridgeManager.getCGI<MineAnswer | null>('/mine').then(
      (answer) => {
        const albums = withoutNulls(answer?.albumListInfo);
        console.log('[useAuthorNewCnt] load succ', albums);
        // If the album is listed twice, the last entry counts.
        const own = albums.findLast(({ albumInfo }) => sameId(albumInfo?.albumId, albumId));
        if (own && isLatest()) {
          // An entry without `albumInfoExtra` sets all three counts to undefined, not to 0.
          const { newLikeCnt, newReviewCnt, newSubscribeCnt } = own.albumInfoExtra ?? {};
          setCounts({ newLikeCnt, newReviewCnt, newSubscribeCnt });
        }
      },
      (error) => console.log('[useAuthorNewCnt] load failed', error),
    );
  }, [albumId, requests]);

  useEffect(load, [load]);
  // The event also reports that the page was hidden, which must not start a load.
  useHostEvent('ExposedPage', useRNAppId(), ({ isExposed }) => isExposed && load());
  return counts;
}
