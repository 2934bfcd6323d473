import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { TopicTabAnswer } from '../topics';

export const SYNC_COUNT = 5;

/** All topic pools share one entry for each viewer. */
const storageKey = (vid: Id) => `TopicTab_${vid}`;

const requestTopicTab = (poolId: string | undefined, paging?: { sessionId: string }) =>
  BridgeManager.getCGI<TopicTabAnswer | null>('/topic/tab', {
    poolId,
    count: SYNC_COUNT,
    topicVer: 1,
    ...paging,
  });

export default {
  syncTopicTab: (poolId: string | undefined) => requestTopicTab(poolId),

  /** Never rejects. After a failure it resolves with an empty page. */
  async loadMoreTopicTab(poolId: string | undefined, sessionId: string): Promise<TopicTabAnswer> {
    try {
      return (await requestTopicTab(poolId, { sessionId })) ?? {};
    } catch (error) {
      console.log('[DiscoverTopicList] loadMoreTopicTab fail:', error);
      return {};
    }
  },

  getLocalTopicTab: (vid: Id) => LKStorage.getAnswer<TopicTabAnswer>(storageKey(vid)),
  setLocalTopicTab: (vid: Id, answer: TopicTabAnswer) => LKStorage.setObject(storageKey(vid), answer),
};
