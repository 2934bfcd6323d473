// The kinds of row that the store list and the channels share. The store list adds its own.

import type { ReactNode } from 'react';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoGridContainer, { type AlbumGridData } from 'src/Core/AlbumInfoLayout/AlbumInfoGridContainer';
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import RecommendItemsContainer from 'src/Core/AlbumInfoLayout/RecommendItemsContainer';
import TrackInfoListContainer, { type TrackListData } from 'src/Core/AlbumInfoLayout/TrackInfoListContainer';
import TrackInfoTagList from 'src/Core/AlbumInfoLayout/TrackInfoTagList';
import {
  isBigScreen,
  kGridLayoutDefaultAlbumSpace,
  kGridLayoutDefaultAlbumWidth,
  kGridLayoutSmallAlbumSpace,
  kGridLayoutSmallAlbumWidth,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import { StoreListItemStyle } from 'src/Core/Interface/iRecommendEntity';
import { ItemViewTypes, type StoreListSection } from 'src/Core/RecommendListSections/sections';
import { albumLogConfig, type RowKind, trackLogConfig } from './rowContext';

/**
 * Header fields for both the album grids and the track lists. `trackDataOf` later blanks the
 * `scheme` for sections that change batches.
 */
const titlesOf = ({ name, desc, recType, scheme, buttonText }: StoreListSection) => ({
  title: name,
  subTitle: desc,
  titleType: TitleType.Middle,
  recType,
  scheme,
  buttonText,
});

/** A grid of albums with a button for the next batch. `imageTitle` is rendered before the title. */
export const albumBatchRow = (imageTitle?: ReactNode): RowKind => ({
  name: 'albumBatch',
  height: (section, { viewport }) =>
    RecommendItemsContainer.CalcSectionHeight(section, viewport.width, TitleType.Middle, false, true),
  // The button does nothing if the section has no id or no param, since the batch is looked up by
  // the id and requested with the param.
  render: (section, context) => (
    <RecommendItemsContainer
      section={section}
      width={context.viewport.width}
      darkMode={context.darkMode}
      isItemLine1MultipleLines
      imageTitleComp={imageTitle}
      changeRecommend={(pageSize, { id, param }) => id && param && context.changeAlbums(id, param, pageSize)}
      sectionClickNotification={context.sectionClickNotification}
      logConfig={albumLogConfig(section, context)}
    />
  ),
});

/**
 * Both `height` and `render` of the grid row take their data from here, so the estimate and the
 * row use the same album size. A `Column2` section gets the default size on every screen, a
 * `Column3` section only on a big one and the small size otherwise.
 */
const gridDataOf = (section: StoreListSection, width: number): AlbumGridData => ({
  ...titlesOf(section),
  albumList: section.recommendAlbumList,
  isItemLine1MultipleLines: true,
  hideSecondLine: true,
  secondLineType: AlbumInfoItemSecondLineType.Author,
  albumSizeData:
    section.itemViewType === ItemViewTypes.Column2 || isBigScreen(width)
      ? { width: kGridLayoutDefaultAlbumWidth, space: kGridLayoutDefaultAlbumSpace }
      : { width: kGridLayoutSmallAlbumWidth, space: kGridLayoutSmallAlbumSpace },
});

/**
 * One kind serves `Column2` and `Column3`, so their rows recycle each other's views. Only the
 * album size from `gridDataOf` differs.
 */
const albumGridRow: RowKind = {
  name: 'albumGrid',
  height: (section, { viewport: { width } }) =>
    AlbumInfoGridContainer.CalcContainerHeight(gridDataOf(section, width), width),
  render: (section, context) => (
    <AlbumInfoGridContainer
      albumData={gridDataOf(section, context.viewport.width)}
      width={context.viewport.width}
      darkMode={context.darkMode}
      isHeaderClickable
      sectionId={section.id}
      sectionClickNotification={context.sectionClickNotification}
      logConfig={albumLogConfig(section, context)}
    />
  ),
};

/** The data for a track container. Sections that change batches have no link, and need the section itself. */
export function trackDataOf(section: StoreListSection): TrackListData {
  const { itemViewType, currentPageIndex } = section;
  const changesBatches =
    itemViewType === ItemViewTypes.TrackListBatch || itemViewType === ItemViewTypes.TrackTagList;
  // The conditional part must stay last, so that its empty `scheme` replaces the one from
  // `titlesOf`. For example, a `TrackListBatch` section with a link ends up with '' plus `section`
  // and `currentPageIndex`, while a `TrackList` section keeps its link, because spreading `false`
  // adds nothing.
  return {
    ...titlesOf(section),
    trackList: section.recommendTrackList,
    isSameAuthorStyle: itemViewType === ItemViewTypes.TrackListSameAuthor,
    useAlbumNameAsSecondLine: true,
    ...(changesBatches && { section, currentPageIndex, scheme: '' }),
  };
}

/**
 * Measures the same data that the row renders. Tagged rows use this estimate too, although another
 * container draws them.
 */
export const trackRowHeight: RowKind['height'] = (section, { viewport }) =>
  TrackInfoListContainer.CalcContainerHeight(trackDataOf(section), viewport.width);

/**
 * Each container needs its own `name`, or the list would recycle views between plain and tagged
 * rows.
 */
const trackRow = (
  name: string,
  Container: typeof TrackInfoListContainer | typeof TrackInfoTagList,
): RowKind => ({
  name,
  height: trackRowHeight,
  render: (section, context) => {
    const { id, param } = section;
    const isBatch = section.itemViewType === ItemViewTypes.TrackListBatch;
    // The page size is read at the tap, not at render. As with albums, a missing id or param makes
    // the tap do nothing.
    const changeBatch = () => id && param && context.changeTracks(id, param, getRecommendTracksCount());
    return (
      <Container
        itemData={trackDataOf(section)}
        width={context.viewport.width}
        darkMode={context.darkMode}
        isHeaderClickable={!isBatch}
        // Only for batches, because with this callback the other lists would not open their link.
        onClickMore={isBatch ? changeBatch : undefined}
        sectionClickNotification={context.sectionClickNotification}
        logConfig={trackLogConfig(section, context)}
      />
    );
  },
});

/**
 * Built once, so that sections of the same kind get the same object instead of a new one per call.
 */
const plainBatchRow = albumBatchRow();
const plainTracksRow = trackRow('tracks', TrackInfoListContainer);
const taggedTracksRow = trackRow('taggedTracks', TrackInfoTagList);

/** Returns undefined for a section that is not shown. */
export function sharedRowKindOf({ itemViewType, style }: StoreListSection): RowKind | undefined {
  switch (itemViewType) {
    case ItemViewTypes.Recommend:
      return plainBatchRow;
    case ItemViewTypes.Column2:
    case ItemViewTypes.Column3:
      return albumGridRow;
    case ItemViewTypes.TrackList:
    case ItemViewTypes.TrackListSameAuthor:
    case ItemViewTypes.TrackListBatch:
      // The style matters only for these three types. It selects the container, while
      // `itemViewType` still decides whether the row changes batches: a `TrackListBatch` section
      // with the `tagList` style gets the tagged row and keeps its `onClickMore`.
      return style === StoreListItemStyle.tagList ? taggedTracksRow : plainTracksRow;
    default:
      return undefined;
  }
}
