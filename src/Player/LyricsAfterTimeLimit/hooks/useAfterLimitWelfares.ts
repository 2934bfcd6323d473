import { useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useLatest } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AfterLimitWelfare, fetchWelfares } from '../api/lyricsWelfare';

export function useAfterLimitWelfares(albumId?: Id, trackId?: Id) {
  const [welfares, setWelfares] = useState<AfterLimitWelfare[]>([]);
  const ask = useLatest();
  useEffect(() => {
    const isLatest = ask();
    fetchWelfares(albumId, trackId).then(
      (answer) => isLatest() && answer?.welfares && setWelfares(withoutNulls(answer.welfares)),
      (error) => console.log('[LyricsAfterTimeLimit] offers failed', error),
    );
  }, [albumId, trackId, ask]);
  return { welfares };
}
