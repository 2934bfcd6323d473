// The server's answer to "/store/toplist", and the screen's state.

import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import type { IAlbumProgramType, ItemDataType } from 'src/Core/Interface/iEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { CategoryListSection } from 'src/Store/CategoryList/api';

type List<Entry> = (Entry | null)[] | null;

/** Determines which page shows the answer. */
export enum ListType {
  ranks = 0,
  overview = 1,
  tags = 2,
  classify = 3,
}

export enum IStoreTopListStyle {
  Gradient = 0,
  Normal = 1,
}

export type LoadMoreStatus = LoadingStatus | 'noMore';

export interface TopListId {
  id?: string;
}

export interface AlbumEntry {
  album?: AlbumInfo | null;
  hints?: string;
  utm?: string;
  listenCount?: number;
}

export interface TrackEntry {
  track?: TrackInfo | null;
  albumId?: string;
  hints?: string;
  utm?: string;
  albumListenCount?: number;
}

export interface JoinedTrack extends recommendItem {
  albumListenCount: number;
}

/** A ranking of albums or tracks. */
export interface ChildList {
  id?: string;
  name?: string;
  dataType?: ItemDataType;
  type?: IAlbumProgramType;
  albumList?: List<AlbumEntry>;
  trackList?: List<TrackEntry>;
  totalCount?: number;
  /** Cursor for the next page. */
  listIdx?: number;
  hasMore?: boolean;
}

export interface topListChildState extends ChildList {
  recommendTrackList: JoinedTrack[];
  loadMoreStatus: LoadMoreStatus;
}

/** Identified by `id` on the classify page and by `categoryId` on the others. */
export interface RecommendTag {
  id?: string;
  categoryId?: string;
  tagName?: string;
  scheme?: string;
}

export interface FilterOption {
  id?: number;
  name?: string;
}

export interface StoreTopListResponse {
  synckey?: number;
  listType?: ListType;
  title?: string;
  subTitle?: string;
  desc?: string;
  style?: IStoreTopListStyle;
  updateTime?: number;
  data?: List<ChildList>;
  /** Authors of the tracks in `data`; `albums` are their albums. */
  users?: List<User>;
  albums?: List<AlbumInfo>;
  categoryId?: string;
  categoryList?: List<CategoryListSection>;
  recommendTags?: List<RecommendTag>;
  /** Only for the tag pager, which uses the first entry. */
  itemList?: List<{ albumList?: List<recommendItem>; hasMore?: boolean }>;
  /** Only for the classify page, like the fields below. */
  albumList?: List<recommendItem>;
  filterList?: List<{ name?: string; filter?: List<FilterOption> }>;
  sortMethod?: { name?: string; sort?: List<FilterOption> } | null;
  totalCount?: number;
  hasMore?: boolean;
}

export interface CategoryState extends StoreTopListResponse {
  data: topListChildState[];
  /** The unchanged answer, for the overview and the tag pager. */
  originData?: StoreTopListResponse;
  mainLoadingStatus: LoadingStatus;
}
