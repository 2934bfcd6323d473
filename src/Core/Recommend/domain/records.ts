// State of a section with several pages: the items received so far, and the current page.

import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import type { program, recommendItem } from 'src/Core/RecommendListSections/records';

interface BatchPage {
  currentPageIndex: number;
  /** Index of the next item to repeat at the end of the list. */
  repeatItemIndex: number;
}

interface Label {
  id?: string | number;
}

export interface AlbumBatchPage extends BatchPage {
  albumList: recommendItem[];
  labelList: Label[];
}

export interface TrackBatchPage extends BatchPage {
  recommendTrackList: recommendItem[];
}

/** Page states by section id. */
export type AlbumBatchPages = Record<string, AlbumBatchPage>;
export type TrackBatchPages = Record<string, TrackBatchPage>;

/** Albums as the server sends them and the phone stores them. */
export interface AlbumPage {
  albumList?: recommendItem[];
  labelList?: Label[];
}

/** Tracks including their authors and albums. */
export interface TrackPage {
  recommendTrackList?: recommendItem[];
  recommendAlbumList?: recommendItem[];
  users?: User[];
  albums?: AlbumInfo[];
}

/** Answer of "/recommend/explorelist". For a related section it contains the whole section. */
export interface ExploreListAnswer {
  recommendData?: program | null;
  users?: (User | null)[] | null;
  albums?: (AlbumInfo | null)[] | null;
}
