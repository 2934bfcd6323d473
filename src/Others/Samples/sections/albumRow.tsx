/*
 * Shows albums in a single row, once with a footer and once with authors and no footer. Both
 * samples pass a callback to the shared helper, which feeds it the store's albums and adds a
 * common link.
 */
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import AlbumInfoRowContainer, { type AlbumRowData } from 'src/Core/AlbumInfoLayout/AlbumInfoRowContainer';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import FromStore from './FromStore';

/**
 * The link comes first in the spread, so a sample could replace it by returning its own scheme.
 */
function row(darkMode: boolean, make: (albums: recommendItem[]) => AlbumRowData) {
  return (
    <FromStore>
      {({ albums, width }) => (
        <AlbumInfoRowContainer
          albumData={{ scheme: 'orvia://storeTopListV2?id=s4', ...make(albums) }}
          width={width}
          darkMode={darkMode}
        />
      )}
    </FromStore>
  );
}

export const samples = [
  {
    title: 'Albums in a row',
    render: (darkMode: boolean) =>
      row(darkMode, (albums) => ({
        title: '新上架',
        subTitle: '这一周来的',
        albumList: albums.slice(0, 12),
        isItemLine1MultipleLines: true,
        hideSecondLine: true,
      })),
  },
  {
    title: 'Albums in a row with their podcasters, without a link to more',
    // Takes the albums from 12 to 19, so it repeats none of the positions used in the row above.
    render: (darkMode: boolean) =>
      row(darkMode, (albums) => ({
        title: '一天一首',
        albumList: albums.slice(12, 20),
        secondLineType: AlbumInfoItemSecondLineType.Author,
        hideFooter: true,
      })),
  },
];
