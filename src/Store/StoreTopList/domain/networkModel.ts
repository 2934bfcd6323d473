/*
 * Answers questions about a top-list answer and the state built from it, such as whether there is
 * anything to show or more to load. The functions keep no state of their own. For rankings, the
 * emptiness and paging checks both count entries through `getChildListDataList`, so they agree on
 * what is loaded.
 */
import { IAlbumProgramType, ItemDataType } from 'src/Core/Interface/iEntity';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  type AlbumEntry,
  type CategoryState,
  type ChildList,
  IStoreTopListStyle,
  type JoinedTrack,
  ListType,
  type StoreTopListResponse,
  type TopListId,
  type TrackEntry,
  type topListChildState,
} from './records';

export { IStoreTopListStyle };

function getChildListDataList(
  child?: (ChildList & Partial<topListChildState>) | null,
): (AlbumEntry | JoinedTrack | TrackEntry)[] {
  if (child?.dataType === ItemDataType.album) {
    return withoutNulls(child.albumList);
  }
  // Joined tracks take precedence; a child without any falls back to its raw tracks.
  if (child?.dataType === ItemDataType.track) {
    return child.recommendTrackList?.length ? child.recommendTrackList : withoutNulls(child.trackList);
  }
  return [];
}

/** An answer for the classify page always counts as empty, because it is not shown from the cache. */
function isEmpty({ listType, data, categoryList, itemList }: StoreTopListResponse): boolean {
  // A missing `listType` counts as `ranks`, where a single child with entries is enough to make
  // the answer non-empty.
  switch (listType ?? ListType.ranks) {
    case ListType.ranks:
      return withoutNulls(data).every((child) => getChildListDataList(child).length === 0);
    case ListType.overview:
      return !categoryList?.length;
    case ListType.tags:
      return !itemList?.length;
    default:
      return true;
  }
}

/**
 * With 30 of 100 entries loaded this is true, also after a failure, so that a retry is possible. A
 * missing `totalCount` counts as 0 and gives false.
 */
function canLoadMore(child: topListChildState): boolean {
  const loadedCount = getChildListDataList(child).length;
  return (
    ['idle', 'fail'].includes(child.loadMoreStatus) &&
    loadedCount > 0 &&
    loadedCount < (child.totalCount ?? 0)
  );
}

export const modelHelper = {
  isTopListIdValid: ({ id }: TopListId): boolean => Boolean(id),
  keyInCategories: ({ id }: TopListId) => id,
  getChildListDataList,
  isEmpty,
  isGradientStyle: ({ style }: CategoryState): boolean => style === IStoreTopListStyle.Gradient,
  programType: ({ data }: CategoryState): IAlbumProgramType => data[0]?.type ?? IAlbumProgramType.NORMAL,
  canLoadMore,
  // `findIndex` gives -1 for an unknown id, which `Math.max` turns into the first tab.
  defaultTabIndex: (id: string | undefined, { data }: CategoryState): number =>
    Math.max(
      0,
      data.findIndex((child) => child.id === id),
    ),
};
