// The state of a section that changes batches: what it has received so far, and its current page.

import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import type { program, recommendItem } from 'src/Core/RecommendListSections/records';

interface BatchPage {
  currentPageIndex: number;
  /** Index of the next items to repeat when the list runs out. */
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

/** Albums as the server sends them and the phone keeps them. */
export interface AlbumPage {
  albumList?: recommendItem[];
  labelList?: Label[];
}

/** Tracks that have their authors and albums. */
export interface TrackPage {
  recommendTrackList?: recommendItem[];
  recommendAlbumList?: recommendItem[];
  users?: User[];
  albums?: AlbumInfo[];
}

/** The answer of "/recommend/explorelist". Asked for a related section, it holds a whole one. */
export interface ExploreListAnswer {
  recommendData?: program | null;
  users?: (User | null)[] | null;
  albums?: (AlbumInfo | null)[] | null;
}
