// Titles and red dots of the discover tab's tabs.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DiscoverTab, DiscoverTabsAnswer } from './api/interface';

const PERSONAL = '推荐';
const POPULAR = '热门';

/** Adds default values for fields that are missing in the tabs. */
export const withTabs = <Answer extends DiscoverTabsAnswer>(answer: Answer): Answer => ({
  ...answer,
  tabs: withoutNulls(answer.tabs).map((tab) => ({
    ...tab,
    id: tab.id ?? undefined,
    title: tab.title ?? '',
    rankList: tab.rankList ? withoutNulls(tab.rankList) : undefined,
  })),
});

/** Names the feed "热门" if personal recommendations are off. Returns the same array if no title changes. */
export function retitle(tabs: DiscoverTab[], closeRecommend: boolean): DiscoverTab[] {
  const [from, to] = closeRecommend ? [PERSONAL, POPULAR] : [POPULAR, PERSONAL];
  return tabs.some(({ title }) => title === from)
    ? tabs.map((tab) => (tab.title === from ? { ...tab, title: to } : tab))
    : tabs;
}

/** Stored when a tab has been opened, to hide its red dot. Tabs with the same `synckey` share it. */
export const seenMarkOf = (tab: DiscoverTab): string => `UnReadKey_${tab.synckey ?? 0}`;

export const unreadIndexes = (tabs: DiscoverTab[], seenMarks: string[]): number[] =>
  tabs.flatMap((tab, index) => (tab.unread && !seenMarks.includes(seenMarkOf(tab)) ? [index] : []));
