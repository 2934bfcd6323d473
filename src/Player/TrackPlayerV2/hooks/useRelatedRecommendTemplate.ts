import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { splitDataToFixMultiColumns } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { forget, useLatestRequest } from 'src/Core/utils/async';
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
interface Asked {
  isLatest(): boolean;
  /** Identifies the list for the server. It is empty until the first page has arrived. */
  sessionId: string;
  /** The list's end was reached before the session id was known. */
  isMoreWanted?: boolean;
}

/** Only the first group of an answer is shown. */
const itemsOf = (answer: RelatedAnswer) => answer.subList?.[0]?.items ?? [];

function withAnswer(held: Recommendations, answer: RelatedAnswer): Recommendations {
  return answer.subList?.length
    ? { ...held, items: itemsOf(answer), loadState: FINISHED, hasFailed: false }
    : { ...held, loadState: FAILED, hasFailed: false };
}

/**
 * What the server recommends beside an album, in rows of as many as the window has columns. The last answer shows at
 * once. The server is asked with `force`, and otherwise only while nothing is known and no recommend page has been seen.
 */
export function useRelatedRecommendTemplate(albumId: string, from: string, force = false) {
  const [{ items, loadState, hasFailed, hasMore }, setHeld] = useState<Recommendations>({
    items: [],
    loadState: LOADING,
    hasFailed: false,
    hasMore: true,
  });
  const [loadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();
  const latest = useRef<Asked>(undefined);

  const loadMore = useCallback(async () => {
    const asked = latest.current;
    if (!asked?.sessionId) {
      console.log('fetchRelatedRecommend loadMore warning');
      if (asked) {
        asked.isMoreWanted = true;
      }
      return;
    }
    await paging.next({
      ask: () => TrackPlayerApi.fetchRelatedRecommend(albumId, from, asked.sessionId),
      take: (answer) => {
        if (!answer) {
          console.log('fetchRelatedRecommend loadmore res empty');
          return;
        }
        setHeld((held) => ({
          ...held,
          items: [...held.items, ...itemsOf(answer)],
          hasMore: Boolean(answer.hasMore),
        }));
      },
      fail: (error) => console.log('loadmore err', error),
    });
  }, [albumId, from, paging]);

  const load = useCallback(async () => {
    const asked: Asked = { isLatest: requests.begin(), sessionId: '' };
    latest.current = asked;
    paging.reset();
    if (!albumId) {
      return;
    }
    const key = `/album/relaterecommend_${from}_${albumId}`;
    const stored = await LKStorage.getAnswer<RelatedAnswer>(key);
    if (stored && asked.isLatest()) {
      setHeld((held) => withAnswer(held, stored));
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
      forget(LKStorage.setObject(key, answer), 'keep related recommend failed');
      if (!asked.isLatest()) {
        return;
      }
      setHeld((held) => ({ ...withAnswer(held, answer), hasMore: Boolean(answer.hasMore) }));
      asked.sessionId = answer.sessionId ?? '';
      if (!asked.sessionId) {
        console.log('fetchRelatedRecommend no sessionId');
      } else if (asked.isMoreWanted && answer.hasMore) {
        loadMore();
      }
    } catch {
      if (asked.isLatest()) {
        setHeld((held) => ({ ...held, loadState: FAILED, hasFailed: true }));
      }
    }
  }, [albumId, from, force, requests, paging, loadMore]);

  useEffect(() => {
    forget(load(), 'related recommend failed');
  }, [load]);

  function retry(): void {
    setHeld((held) => ({ ...held, loadState: LOADING }));
    forget(load(), 'related recommend failed');
  }

  const window = useDimensionInfo();
  const displayRecommendList = useMemo(() => splitDataToFixMultiColumns(items, window), [items, window]);
  return { displayRecommendList, loadState, hasFailed, hasMore, loadingMore, loadMore, retry };
}
