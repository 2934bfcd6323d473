import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { splitDataToFixMultiColumns } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { logFailure, orUndefined, useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import TrackPlayerApi, { type RelatedAnswer, type RelatedItem } from '../api';

export const LOADING = 0;
/** The request has returned recommendations. */
export const FINISHED = 1;
/** The request has failed or returned nothing. The previous list stays. */
export const FAILED = 2;

/** Storage key: whether the listener has seen a recommend page. */
export const trackPlayerRecommendRedPoint = 'player/track_player_recommend_red_point';

interface Recommendations {
  items: RelatedItem[];
  loadState: typeof LOADING | typeof FINISHED | typeof FAILED;
  /** True only after a failed request, not after an empty answer. */
  hasFailed: boolean;
  hasMore: boolean;
}

/** State of a request for an album's recommendations, including its further pages. */
interface RecommendRequest {
  isLatest(): boolean;
  /** Identifies the list for the server. Empty until the first page has arrived. */
  sessionId: string;
  /** The end of the list was reached before the session id was known. */
  isMoreWanted?: boolean;
  /** Requests the first page again. Set after it has failed. */
  repeat?(): void;
}

/** Only the first group of an answer is shown. */
const itemsOf = (answer: RelatedAnswer) => answer.subList?.[0]?.items ?? [];

function withAnswer(previous: Recommendations, answer: RelatedAnswer): Recommendations {
  return answer.subList?.length
    ? { ...previous, items: itemsOf(answer), loadState: FINISHED, hasFailed: false }
    : { ...previous, loadState: FAILED, hasFailed: false };
}

/**
 * Recommendations for an album, in rows with as many items as the window has columns. The stored answer is
 * shown first. Without `force`, the server is only asked if nothing is stored and no recommend page has been
 * seen yet.
 */
export function useRelatedRecommendTemplate(albumId: string, from: string, force = false) {
  const [{ items, loadState, hasFailed, hasMore }, setState] = useState<Recommendations>({
    items: [],
    loadState: LOADING,
    hasFailed: false,
    hasMore: true,
  });
  const [loadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();
  const latest = useRef<RecommendRequest>(undefined);

  const loadMore = useCallback(async () => {
    const request = latest.current;
    if (!request?.sessionId) {
      console.log('fetchRelatedRecommend loadMore warning');
      if (request?.repeat) {
        request.repeat();
      } else if (request) {
        request.isMoreWanted = true;
      }
      return;
    }
    await paging.next({
      fetch: () => TrackPlayerApi.fetchRelatedRecommend(albumId, from, request.sessionId),
      onPage: (answer) => {
        if (!answer) {
          console.log('fetchRelatedRecommend loadmore res empty');
          return;
        }
        setState((previous) => ({
          ...previous,
          items: [...previous.items, ...itemsOf(answer)],
          hasMore: Boolean(answer.hasMore),
        }));
      },
      onError: (error) => console.log('loadmore err', error),
    });
  }, [albumId, from, paging]);

  const load = useCallback(
    async (isRepeat = false) => {
      const request: RecommendRequest = { isLatest: requests.begin(), sessionId: '', isMoreWanted: isRepeat };
      latest.current = request;
      paging.reset();
      if (!albumId) {
        return;
      }
      const key = `/album/relaterecommend_${from}_${albumId}`;
      const stored = isRepeat
        ? undefined
        : await orUndefined(LKStorage.getAnswer<RelatedAnswer>(key), 'read related recommend failed');
      if (stored && request.isLatest()) {
        setState((previous) => withAnswer(previous, stored));
      }
      if (!force && (stored || (await LKStorage.getObject(trackPlayerRecommendRedPoint)))) {
        return;
      }
      try {
        const answer = await TrackPlayerApi.fetchRelatedRecommend(albumId, from, '');
        if (!answer) {
          console.log('fetchRelatedRecommend res empty');
          throw new Error('no answer');
        }
        logFailure(LKStorage.setObject(key, answer), 'keep related recommend failed');
        if (!request.isLatest()) {
          return;
        }
        setState((previous) => ({ ...withAnswer(previous, answer), hasMore: Boolean(answer.hasMore) }));
        request.sessionId = answer.sessionId ?? '';
        if (!request.sessionId) {
          console.log('fetchRelatedRecommend no sessionId');
        } else if (request.isMoreWanted && answer.hasMore) {
          loadMore();
        }
      } catch {
        if (request.isLatest()) {
          request.repeat = () => logFailure(load(true), 'related recommend failed');
          setState((previous) => ({ ...previous, loadState: FAILED, hasFailed: true }));
        }
      }
    },
    [albumId, from, force, requests, paging, loadMore],
  );

  useEffect(() => {
    logFailure(load(), 'related recommend failed');
  }, [load]);

  function retry(): void {
    setState((previous) => ({ ...previous, loadState: LOADING }));
    logFailure(load(), 'related recommend failed');
  }

  const window = useDimensionInfo();
  const displayRecommendList = useMemo(() => splitDataToFixMultiColumns(items, window), [items, window]);
  return { displayRecommendList, loadState, hasFailed, hasMore, loadingMore, loadMore, retry };
}
