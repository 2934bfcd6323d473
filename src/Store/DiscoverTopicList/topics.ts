// The server's topics, and the list that the page shows.

import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { COLUMN_GAP } from './constants';

interface TopicInfo {
  topicId?: string;
  title?: string;
  /** `type` is 2 for a track. All other types are albums. */
  contents?: ({ id?: string; type?: number } | null)[] | null;
  contentCount?: number;
  totalListen?: number;
}

export interface TopicTabAnswer {
  /** Today's topics. `topicInfosOld` has the older ones. */
  topicInfosNew?: (TopicInfo | null)[] | null;
  topicInfosOld?: (TopicInfo | null)[] | null;
  /** Albums in the topics' contents. `trackList` has the tracks. */
  albumList?: (recommendItem | null)[] | null;
  trackList?: (recommendItem | null)[] | null;
  hasMore?: boolean | number;
  /** Required to request the next page. */
  sessionId?: string;
}

export interface ListedTopic extends TopicInfo {
  /** Index in the list. */
  index: number;
  isNew: boolean;
  isOld: boolean;
}

export const hasTopics = (answer: TopicTabAnswer | null | undefined): answer is TopicTabAnswer =>
  withoutNulls(answer?.topicInfosNew).length + withoutNulls(answer?.topicInfosOld).length > 0;

export function appendTopicPage(model: TopicTabAnswer, page: TopicTabAnswer): TopicTabAnswer {
  return {
    ...page,
    topicInfosNew: [...withoutNulls(model.topicInfosNew), ...withoutNulls(page.topicInfosNew)],
    topicInfosOld: [...withoutNulls(model.topicInfosOld), ...withoutNulls(page.topicInfosOld)],
    albumList: [...withoutNulls(model.albumList), ...withoutNulls(page.albumList)],
    trackList: [...withoutNulls(model.trackList), ...withoutNulls(page.trackList)],
  };
}

const listed = new WeakMap<TopicInfo, ListedTopic>();

/** Today's topics, followed by older ones. A topic with the same index stays the same object. */
export function listTopics(model: TopicTabAnswer | undefined): ListedTopic[] {
  const today = withoutNulls(model?.topicInfosNew);
  return [...today, ...withoutNulls(model?.topicInfosOld)].map((topic, index) => {
    const known = listed.get(topic);
    if (known?.index === index) {
      return known;
    }
    const isNew = index < today.length;
    const entry = { ...topic, index, isNew, isOld: !isNew };
    listed.set(topic, entry);
    return entry;
  });
}

export function topicColumns(windowWidth: number) {
  const columnCount = windowWidth > 720 ? 2 : 1;
  const room = windowWidth - 2 * calcPaddingHorizontal20(windowWidth) - COLUMN_GAP * (columnCount - 1);
  return { columnCount, columnWidth: room / columnCount };
}
