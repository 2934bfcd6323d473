// The topics of a pool as the server sends them, and the flat list that the page shows.

import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { COLUMN_GAP } from './constants';

interface TopicInfo {
  topicId?: string;
  title?: string;
  /** `type` 2 is a track, anything else an album. */
  contents?: ({ id?: string; type?: number } | null)[] | null;
  contentCount?: number;
  totalListen?: number;
}

export interface TopicTabAnswer {
  /** Today's topics. */
  topicInfosNew?: (TopicInfo | null)[] | null;
  topicInfosOld?: (TopicInfo | null)[] | null;
  /** What the topics' contents refer to. */
  albumList?: (recommendItem | null)[] | null;
  trackList?: (recommendItem | null)[] | null;
  hasMore?: boolean | number;
  /** The token for the next page. */
  sessionId?: string;
}

export interface ListedTopic extends TopicInfo {
  /** Position in the flat list. */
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

/** Today's topics, then the past ones. A topic that keeps its position is the same object as in the list before. */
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
