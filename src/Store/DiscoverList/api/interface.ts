import type { HostProps } from 'src/Common/hostProps';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** Decides which page a tab gets. */
export enum DiscoverTabType {
  WaterfallList = 0,
  TopicListOne = 1,
  ClassificationAll = 2,
  RankingCategory = 4,
  Ranking = 5,
}

/** A chip of a ranking page. */
export interface RankChip {
  categoryId?: string;
  title?: string;
}

export interface DiscoverTab {
  type?: DiscoverTabType;
  title?: string;
  /** The topic pool or top list that the page shows. */
  id?: string;
  /** The server has new content for this tab. */
  unread?: boolean | number;
  /** Version of the tab's content; names its seen mark. */
  synckey?: number;
  rankList?: RankChip[];
}

export interface DiscoverTabsAnswer {
  tabs?: (DiscoverTab | null)[] | null;
}

/**
 * What every page of the discover tab receives: the host's properties, with the current theme, size and switches laid
 * over the initial ones, and the fields below.
 */
export interface DiscoverPageProps extends HostProps {
  /** Addresses the container's in-app events to this page. */
  pageKey: string;
  /** Height in points that the page keeps free at its top for the search bar and the tab strip. */
  insetTop: number;
  from: 'DiscoverList';
  /** To be called with every scroll event of the page's main list. */
  onPageScroll?: (event: ScrollEvent) => void;
  dataId?: string;
  dataTitle?: string;
  rankList: RankChip[];
}
