/*
 * Builds the recyclerlistview LayoutProvider that gives the list the size of its rows: the row
 * type comes from the data provider, the width from the caller and the height from a table by
 * type. The provider is kept until one of the four arguments changes.
 */
import { useMemo } from 'react';
import { type DataProvider, LayoutProvider } from 'recyclerlistview';
import {
  ItemHeightForActionHeader,
  ItemHeightForAlbumRow,
  ItemHeightForSectionHeader,
  ItemHeightForSectionHeaderTopSpace,
  ListItemType,
  type Row,
} from './rows';

export function useLayoutProvider(
  width: number,
  placeholderHeight: number,
  dataProvider: DataProvider,
  headerHeight: number,
): LayoutProvider {
  return useMemo(() => {
    const heights: Record<ListItemType, number> = {
      [ListItemType.Placeholder]: placeholderHeight,
      [ListItemType.Header]: headerHeight,
      [ListItemType.ActionHeader]: ItemHeightForActionHeader,
      [ListItemType.SectionHeader]: ItemHeightForSectionHeader,
      [ListItemType.SectionHeaderTopSpace]: ItemHeightForSectionHeaderTopSpace,
      [ListItemType.AlbumItem]: ItemHeightForAlbumRow,
      [ListItemType.EmptyDataView]: 0,
    };
    // An index without data counts as EmptyDataView and so gets height 0.
    const provider = new LayoutProvider(
      (index) => (dataProvider.getDataForIndex(index) as Row | undefined)?.type ?? ListItemType.EmptyDataView,
      (type, size) => {
        size.width = width;
        size.height = heights[type as ListItemType];
      },
    );
    // Without anchoring, the list does not try to keep its first visible row in place when it
    // takes on a new provider.
    provider.shouldRefreshWithAnchoring = false;
    return provider;
  }, [width, placeholderHeight, dataProvider, headerHeight]);
}
