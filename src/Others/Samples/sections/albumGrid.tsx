/*
 * Shows the album grid with small cells, with large cells and with a single album. Each sample
 * describes only its own grid data in a callback; the shared helper waits for the store's albums,
 * merges that data with defaults and renders the container.
 */
import AlbumInfoGridContainer, { type AlbumGridData } from 'src/Core/AlbumInfoLayout/AlbumInfoGridContainer';
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import { isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import FromStore from './FromStore';

/**
 * The callback runs once the store data is there, and again on each render. Its result is spread
 * last, so a sample can override a default, as the large cells do with hideSecondLine: false.
 */
function grid(darkMode: boolean, make: (albums: recommendItem[], width: number) => AlbumGridData) {
  return (
    <FromStore>
      {({ albums, width }) => (
        <AlbumInfoGridContainer
          albumData={{ isItemLine1MultipleLines: true, hideSecondLine: true, ...make(albums, width) }}
          width={width}
          darkMode={darkMode}
        />
      )}
    </FromStore>
  );
}

export const samples = [
  {
    title: 'Album grid, small cells',
    // Only a small screen gets the fixed cell size; on a big one, undefined leaves the size to the
    // container.
    render: (darkMode: boolean) =>
      grid(darkMode, (albums, width) => ({
        title: '今日挑选',
        albumList: albums,
        albumSizeData: isBigScreen(width) ? undefined : { width: 100, space: 18 },
      })),
  },
  {
    title: 'Album grid, large cells with their tracks',
    render: (darkMode: boolean) =>
      grid(darkMode, (albums) => ({
        title: '睡前',
        subTitle: '灯可以不关',
        recType: AlbumRecType.kTag,
        albumList: albums.slice(12),
        hideSecondLine: false,
        secondLineType: AlbumInfoItemSecondLineType.TrackCount,
        buttonText: '全部睡前故事',
      })),
  },
  {
    title: 'Album grid with a single album',
    // The slice keeps a list with one element, or an empty one if the store has fewer than 21
    // albums.
    render: (darkMode: boolean) =>
      grid(darkMode, (albums) => ({ title: '新上架', albumList: albums.slice(20, 21) })),
  },
];
