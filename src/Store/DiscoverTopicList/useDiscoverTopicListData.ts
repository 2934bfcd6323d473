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

/**
 * The topics on screen. `isKept` is true if the server's latest answer was empty: the topics stay, but have no
 * further pages.
 */
type ShownTopics = TopicTabAnswer & { isKept?: boolean };

/** Loads the topics of a pool. */
export function useDiscoverTopicListData(poolId: string | undefined) {
  const vid = useUserVid();
  const { data, status, hasFailed, hasMore, load, refreshQuietly, loadMore } = useCachedData<ShownTopics>(
    () => ({
      read: () => api.getLocalTopicTab(vid).catch(() => null),
      async fetch(shown) {
        const answer = await api.syncTopicTab(poolId);
        return shown && !hasTopics(answer) ? { ...shown, isKept: true } : answer;
      },
      save: (answer) => answer.isKept || api.setLocalTopicTab(vid, answer),
      isUsable: hasTopics,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        // A stored `sessionId` is from an earlier visit, so further pages wait for the server's first one.
        exists: (topics, isStored) => topics.hasMore && !isStored && !topics.isKept,
        fetch: ({ sessionId = '' }) => api.loadMoreTopicTab(poolId, sessionId),
        append: (topics, page) =>
          hasTopics(page) ? appendTopicPage(topics, page) : { ...topics, hasMore: false },
      },
    }),
    [vid, poolId],
  );
  const topicList = useMemo(() => listTopics(data), [data]);
  return {
    topicModel: data,
    topicList,
    isEmpty: topicList.length === 0,
    emptyViewStatus: status,
    hasFailed,
    loadAndSyncData: load,
    quietSyncData: refreshQuietly,
    hasMore,
    localLoadMore: loadMore,
  };
}
