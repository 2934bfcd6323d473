/*
 * Loads the offers for an album and track and keeps them with a load status. An effect starts the
 * load on mount and when either id changes; `retry` runs the same load. Only the latest run may
 * change the state, so a slow old answer cannot overwrite a newer one.
 */
import { useCallback, useEffect, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRequest } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AfterLimitWelfare, fetchWelfares } from '../api/lyricsWelfare';

/**
 * The offers and their load status. The first load has no "loading" status; only a retry shows the spinner.
 */
export function useAfterLimitWelfares(albumId?: Id, trackId?: Id) {
  const [welfares, setWelfares] = useState<AfterLimitWelfare[]>([]);
  const [status, setStatus] = useState<LoadingStatus>('idle');
  const requests = useLatestRequest();

  const load = useCallback(async () => {
    const isLatest = requests.begin();
    try {
      const answer = await fetchWelfares(albumId, trackId);
      if (isLatest()) {
        setStatus('idle');
        // An answer without a list keeps the previous offers, while an empty list replaces them.
        setWelfares((previous) => (answer?.welfares ? withoutNulls(answer.welfares) : previous));
      }
    } catch (error) {
      console.log('[LyricsAfterTimeLimit] offers failed', error);
      if (isLatest()) {
        setStatus('fail');
      }
    }
  }, [albumId, trackId, requests]);

  useEffect(() => {
    // The promise can be ignored, since `load` catches a failed request itself.
    load();
  }, [load]);

  function retry(): void {
    setStatus('loading');
    load();
  }

  return { welfares, status, retry };
}
