import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { splitDataToFixMultiColumns } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { logFailure, useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import TrackPlayerApi, { type RelatedAnswer, type RelatedItem } from '../api';

export const LOADING = 0;
/** The request has brought something to show. */
export const FINISHED = 1;
/** The request failed or brought nothing. The previous list stays. */
export const FAILED = 2;

/** Storage key of the flag that the listener has seen a recommend page. */
export const trackPlayerRecommendRedPoint = 'player/track_player_recommend_red_point';

interface Recommendations {
  items: RelatedItem[];
  loadState: typeof LOADING | typeof FINISHED | typeof FAILED;
  /** The first page's request has failed, as opposed to an answer that brings nothing. */
  hasFailed: boolean;
  hasMore: boolean;
}

/** The state of one request for an album's recommendations, with its further pages. */
interface RecommendRequest {
  isLatest(): boolean;
  /** Identifies the list for the server. It is empty until the first page has arrived. */
  sessionId: string;
  /** The list's end was reached before the session id was known. */
  isMoreWanted?: boolean;
}

/** Only the first group of an answer is shown. */
const itemsOf = (answer: RelatedAnswer) => answer.subList?.[0]?.items ?? [];

function withAnswer(previous: Recommendations, answer: RelatedAnswer): Recommendations {
  return answer.subList?.length
    ? { ...previous, items: itemsOf(answer), loadState: FINISHED, hasFailed: false }
    : { ...previous, loadState: FAILED, hasFailed: false };
}

/**
 * What the server recommends beside an album, in rows of as many as the window has columns. The last answer shows at
 * once. The server is asked with `force`, and otherwise only while nothing is known and no recommend page has been seen.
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
      if (request) {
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

  const load = useCallback(async () => {
    const request: RecommendRequest = { isLatest: requests.begin(), sessionId: '' };
    latest.current = request;
    paging.reset();
    if (!albumId) {
      return;
    }
    const key = `/album/relaterecommend_${from}_${albumId}`;
    const stored = await LKStorage.getAnswer<RelatedAnswer>(key);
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
        setState((previous) => ({ ...previous, loadState: FAILED, hasFailed: true }));
      }
    }
  }, [albumId, from, force, requests, paging, loadMore]);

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
