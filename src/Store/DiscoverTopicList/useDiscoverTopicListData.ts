import { useMemo } from 'react';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import api from './api/api';
import { appendTopicPage, hasTopics, listTopics, type TopicTabAnswer } from './topics';

const FAILURES = {
  read: '[DiscoverTopicList] getLocalTopicTab fail:',
  load: '[DiscoverTopicList] syncTopicTab fail:',
  refresh: '[DiscoverTopicList] syncTopicTab fail:',
  refreshQuietly: '[DiscoverTopicList] quietSyncData fail:',
  loadMore: '[DiscoverTopicList] loadMoreTopicTab fail:',
};

/** Loads the topics of a pool. */
export function useDiscoverTopicListData(poolId: string | undefined) {
  const vid = useUserVid();
  const { data, status, hasMore, load, refreshQuietly, loadMore } = useCachedData<TopicTabAnswer>(() => {
    let isFirstPageEmpty = false;
    return {
      read: () => api.getLocalTopicTab(vid).catch(() => null),
      async fetch() {
        const answer = await api.syncTopicTab(poolId);
        isFirstPageEmpty = !hasTopics(answer);
        return answer;
      },
      save: (answer) => api.setLocalTopicTab(vid, answer),
      isUsable: hasTopics,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        // A stored `sessionId` is from an earlier visit, so further pages wait for the server's first one. If that
        // one is empty, the topics stay and have no further pages.
        exists: (topics, isStored) => topics.hasMore && !isStored && !isFirstPageEmpty,
        fetch: ({ sessionId = '' }) => api.loadMoreTopicTab(poolId, sessionId),
        append: (topics, page) =>
          hasTopics(page) ? appendTopicPage(topics, page) : { ...topics, hasMore: false },
      },
    };
  }, [vid, poolId]);
  const topicList = useMemo(() => listTopics(data), [data]);
  return {
    topicModel: data,
    topicList,
    isEmpty: topicList.length === 0,
    emptyViewStatus: status,
    loadAndSyncData: load,
    quietSyncData: refreshQuietly,
    hasMore,
    localLoadMore: loadMore,
  };
}
