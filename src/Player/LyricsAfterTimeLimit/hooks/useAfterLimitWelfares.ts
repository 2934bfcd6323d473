import { useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRequest } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AfterLimitWelfare, fetchWelfares } from '../api/lyricsWelfare';

export function useAfterLimitWelfares(albumId?: Id, trackId?: Id) {
  const [welfares, setWelfares] = useState<AfterLimitWelfare[]>([]);
  const requests = useLatestRequest();
  useEffect(() => {
    const isLatest = requests.begin();
    fetchWelfares(albumId, trackId).then(
      (answer) => isLatest() && answer?.welfares && setWelfares(withoutNulls(answer.welfares)),
      (error) => console.log('[LyricsAfterTimeLimit] offers failed', error),
    );
  }, [albumId, trackId, requests]);
  return { welfares };
}
