/*
 * Builds the function that reports exposures and taps of topics, adding the tab, the topic's group
 * and its index in the list. The function stays the same while the tab does, provided
 * `reportCommonRecommend` is stable.
 */
import { useCallback } from 'react';
import { useCommonRecommendReport } from 'src/Core/OssLog/hooks/useCommonRecommendReport';
import { type CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { ListedTopic } from './topics';

/**
 * The defaults keep the word "undefined" out of `context`.
 */
export function useTopicReport(tabId = '', tabTitle = '') {
  const { reportCommonRecommend } = useCommonRecommendReport();
  return useCallback(
    (topic: ListedTopic, action: CommAction) =>
      reportCommonRecommend({
        scene: OvRecomScene.recom_sceneexplore,
        row: 'explore_topic',
        rowid: topic.isNew ? 'today_topic' : 'past_topic',
        context: `topic=${tabTitle}&id=${tabId}`,
        action,
        itemtype: ItemType.topic,
        itemid: topic.topicId,
        indexOfPage: topic.index,
      }),
    [reportCommonRecommend, tabId, tabTitle],
  );
}
