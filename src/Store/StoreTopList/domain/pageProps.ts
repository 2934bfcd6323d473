/*
 * Declares the common props that a page can extend with its own, as the overview and the tag pager
 * do with a required `data`.
 */
import type { Id } from 'src/Common/hostRecords';
import type { IAlbumProgramType } from 'src/Core/Interface/iEntity';
import type { CategoryState, ListType, StoreTopListResponse, TopListId } from './records';

/** Props of the screen's four pages, with the current theme and sizes. */
export interface TopListPageProps {
  topListId: TopListId;
  expand: number;
  categoryState: CategoryState;
  listType: ListType;
  originData?: StoreTopListResponse;
  programType: IAlbumProgramType;
  defaultTabIndex: number;
  fetchLoadMore: (childKey: string | undefined) => Promise<void>;
  rnAppId: Id;
  vid: Id;
  appVersion?: string;
  darkMode: boolean;
  width: number;
  height: number;
  /**
   * The tag pager offsets its rows by this value, while the overview adds up the two bar heights
   * instead.
   */
  insetTop: number;
  insetBottom: number;
  statusBarHeight: number;
  navigationBarHeight: number;
  presentMode: boolean;
  presentStyle: boolean;
}
