import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import api from './api/api';
import { appendTopicPage, hasTopics, listTopics, type TopicTabAnswer } from './topics';

/** The topics of one pool: the stored first page, then the server's, then further pages. */
export function useDiscoverTopicListData(poolId: string | undefined) {
  const vid = useUserVid();
  const [topicModel, setModel] = useState<TopicTabAnswer | null>(null);
  const [emptyViewStatus, setStatus] = useState<LoadingStatus>('loading');
  const [hasMore, setHasMore] = useState(false);
  const [paging] = useState(() => createPaging());
  const sessionId = useRef('');
  const requests = useLatestRequest();
  /** Whether the pool that was last loaded is still the one on show. */
  const isCurrentLoad = useRef<() => boolean>(() => false);

  const askNextPage = useCallback(() => {
    paging.next({
      ask: () => api.loadMoreTopicTab(poolId, sessionId.current),
      take: (page) => {
        setHasMore(hasTopics(page) && Boolean(page.hasMore));
        if (hasTopics(page)) {
          sessionId.current = page.sessionId ?? '';
          setModel((held) => appendTopicPage(held, page));
        }
      },
    });
  }, [paging, poolId]);

  const showFirstPage = useCallback(
    (answer: TopicTabAnswer | null) => {
      const wasAtEnd = paging.reset();
      setHasMore(hasTopics(answer) && Boolean(answer.hasMore));
      if (hasTopics(answer)) {
        sessionId.current = answer.sessionId ?? '';
        setModel(answer);
        setStatus('idle');
        if (wasAtEnd && answer.hasMore) askNextPage();
      }
    },
    [paging, askNextPage],
  );

  const askFirstPage = useCallback(async () => {
    const answer = await api.syncTopicTab(poolId);
    // Also when the page has gone: the stored answer may be what broke it.
    if (hasTopics(answer)) api.setLocalTopicTab(vid, answer);
    return answer;
  }, [poolId, vid]);

  const loadAndSyncData = useCallback(async () => {
    const isLatest = requests.begin();
    isCurrentLoad.current = isLatest;
    paging.reset();
    setHasMore(false);
    setStatus('loading');
    const read = await api.getLocalTopicTab(vid).catch(() => null);
    if (!isLatest()) return;
    const stored = hasTopics(read) ? read : null;
    setModel(stored);
    if (stored) setStatus('idle');

    try {
      const answer = await askFirstPage();
      if (!isLatest()) return;
      showFirstPage(answer);
      setStatus('idle');
    } catch (error) {
      console.log('[DiscoverTopicList] syncTopicTab fail:', error);
      if (isLatest() && !stored) setStatus('fail');
    }
  }, [requests, paging, vid, askFirstPage, showFirstPage]);

  useEffect(() => {
    loadAndSyncData();
  }, [loadAndSyncData]);

  const quietSyncData = () => {
    const isLatest = isCurrentLoad.current;
    const session = sessionId.current;
    askFirstPage().then(
      // A page that the viewer has loaded meanwhile is not taken away again.
      (answer) => isLatest() && sessionId.current === session && showFirstPage(answer),
      (error) => console.log('[DiscoverTopicList] quietSyncData fail:', error),
    );
  };

  const localLoadMore = () => {
    if (hasMore) askNextPage();
  };

  const topicList = useMemo(() => listTopics(topicModel), [topicModel]);
  const isEmpty = topicList.length === 0;
  return {
    topicModel,
    topicList,
    isEmpty,
    emptyViewStatus,
    loadAndSyncData,
    quietSyncData,
    hasMore,
    localLoadMore,
  };
}
