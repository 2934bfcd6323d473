// The answer of "/store/toplist", and the state that the screen makes of it.

import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import type { IAlbumProgramType, ItemDataType } from 'src/Core/Interface/iEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { CategoryListSection } from 'src/Store/CategoryList/api';

type List<Entry> = (Entry | null)[] | null;

/** Which page draws an answer. */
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

/** One ranking. */
export interface ChildList {
  id?: string;
  name?: string;
  dataType?: ItemDataType;
  type?: IAlbumProgramType;
  albumList?: List<AlbumEntry>;
  trackList?: List<TrackEntry>;
  totalCount?: number;
  /** The cursor of the next page. */
  listIdx?: number;
  hasMore?: boolean;
}

export interface topListChildState extends ChildList {
  recommendTrackList: JoinedTrack[];
  loadMoreStatus: LoadMoreStatus;
}

/** The classify page knows a tag by `id`, the other pages by `categoryId`. */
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
  /** The authors and albums of the tracks in `data`. */
  users?: List<User>;
  albums?: List<AlbumInfo>;
  categoryId?: string;
  categoryList?: List<CategoryListSection>;
  recommendTags?: List<RecommendTag>;
  /** Of the tag pager; only the first is read. */
  itemList?: List<{ albumList?: List<recommendItem>; hasMore?: boolean }>;
  /** Of the classify page. */
  albumList?: List<recommendItem>;
  filterList?: List<{ name?: string; filter?: List<FilterOption> }>;
  sortMethod?: { name?: string; sort?: List<FilterOption> } | null;
  totalCount?: number;
  hasMore?: boolean;
}

export interface CategoryState extends StoreTopListResponse {
  data: topListChildState[];
  /** The whole answer, for the overview and the tag pager. */
  originData?: StoreTopListResponse;
  mainLoadingStatus: LoadingStatus;
}
