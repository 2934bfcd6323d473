import type { HostProps } from 'src/Common/hostProps';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** Determines a tab's page. */
export enum DiscoverTabType {
  WaterfallList = 0,
  TopicListOne = 1,
  ClassificationAll = 2,
  RankingCategory = 4,
  Ranking = 5,
}

/** A ranking to select on a ranking page. */
export interface RankChip {
  categoryId?: string;
  title?: string;
}

export interface DiscoverTab {
  type?: DiscoverTabType;
  title?: string;
  /** Id of the page's topic pool or top list. */
  id?: string;
  /** True if the server has new content for the tab. */
  unread?: boolean | number;
  /** Version of the tab's content. */
  synckey?: number;
  rankList?: RankChip[];
}

export interface DiscoverTabsAnswer {
  tabs?: (DiscoverTab | null)[] | null;
}

/** Props of all pages in the discover tab. The host's props have the current theme, size and settings. */
export interface DiscoverPageProps extends HostProps {
  /** Identifies the page in the container's events. */
  pageKey: string;
  /** Space at the top for the search bar and the tabs, in points. */
  insetTop: number;
  from: 'DiscoverList';
  /** Call this with every scroll event of the page's main list. */
  onPageScroll?: (event: ScrollEvent) => void;
  dataId?: string;
  dataTitle?: string;
  rankList: RankChip[];
}
