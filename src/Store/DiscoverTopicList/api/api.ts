/*
 * Requests pages of topics and stores one answer for each viewer. The first page and further pages
 * use the same request, and only a `sessionId` makes it a request for a further page.
 */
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

  // A null answer becomes an object without topics, which the data hook treats as the end of the
  // list.
  loadMoreTopicTab: async (poolId: string | undefined, sessionId: string): Promise<TopicTabAnswer> =>
    (await requestTopicTab(poolId, { sessionId })) ?? {},

  getLocalTopicTab: (vid: Id) => LKStorage.getAnswer<TopicTabAnswer>(storageKey(vid)),
  setLocalTopicTab: (vid: Id, answer: TopicTabAnswer) => LKStorage.setObject(storageKey(vid), answer),
};
