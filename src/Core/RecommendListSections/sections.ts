import type { AlbumBatchPage } from 'src/Core/Recommend/domain/records';
import type { program, recommendItem, TopEntrance } from './records';

/** Type of a row in the store's list. It determines the component and the height. */
export enum ItemViewTypes {
  TopEntrance = 0,
  NewUser = 1,
  Recommend = 2,
  Single = 3,
  Column2 = 4,
  Column3 = 5,
  ProgramRow = 6,
  TrackList = 7,
  TrackListSameAuthor = 8,
  TrackListBatch = 9,
  ContinueListen = 10,
  LiveItem = 11,
  TrackTagList = 12,
  SearchHistoryKeywords = 13,
}

/** A row of the store's list: the section that it shows, and the fields of its type. */
export interface StoreListSection extends program {
  itemViewType: ItemViewTypes;
  /** Only in `TopEntrance` rows. */
  list?: TopEntrance[];
  /** Only in sections with several pages. */
  currentPageIndex?: AlbumBatchPage['currentPageIndex'];
  repeatItemIndex?: AlbumBatchPage['repeatItemIndex'];
  /** Only in `ContinueListen` rows. */
  icon?: string;
  title?: string;
  titleColor?: string;
  desc?: string;
  descColor?: string;
  /** Only in `SearchHistoryKeywords` rows. */
  historyKeywords?: string[];
}

/** Albums that the viewer has recently listened to. */
export interface ContinueListenData {
  recommendAlbumList?: recommendItem[] | null;
  synckey?: number;
}
