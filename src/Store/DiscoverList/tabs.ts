// The rules of the discover tab's tabs: their titles and their red dots.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DiscoverTab, DiscoverTabsAnswer } from './api/interface';

const PERSONAL = '推荐';
const POPULAR = '热门';

/** The answer with what it leaves out of its tabs filled in. */
export const withTabs = <Answer extends DiscoverTabsAnswer>(answer: Answer): Answer => ({
  ...answer,
  tabs: withoutNulls(answer.tabs).map((tab) => ({
    ...tab,
    id: tab.id ?? undefined,
    title: tab.title ?? '',
    rankList: tab.rankList ? withoutNulls(tab.rankList) : undefined,
  })),
});

/** The feed is called "热门" while personal recommendations are off. Returns the same list when no title changes. */
export function retitle(tabs: DiscoverTab[], closeRecommend: boolean): DiscoverTab[] {
  const [from, to] = closeRecommend ? [PERSONAL, POPULAR] : [POPULAR, PERSONAL];
  return tabs.some(({ title }) => title === from)
    ? tabs.map((tab) => (tab.title === from ? { ...tab, title: to } : tab))
    : tabs;
}

/** Stored once a tab has been opened. Tabs with the same `synckey` share it. */
export const seenMarkOf = (tab: DiscoverTab): string => `UnReadKey_${tab.synckey ?? 0}`;

export const unreadIndexes = (tabs: DiscoverTab[], seenMarks: string[]): number[] =>
  tabs.flatMap((tab, index) => (tab.unread && !seenMarks.includes(seenMarkOf(tab)) ? [index] : []));
