/*
 * Shows the track list container with different second lines and titles. Each sample passes a
 * `make` function to `list`, which calls it with the store's tracks once `FromStore` has them and
 * merges the result into the shared item data.
 */
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import TrackInfoListContainer, { type TrackListData } from 'src/Core/AlbumInfoLayout/TrackInfoListContainer';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import FromStore from './FromStore';

/**
 * The result of `make` is spread last, so it can replace the title type and the scheme given here.
 */
function list(darkMode: boolean, make: (tracks: recommendItem[]) => TrackListData) {
  return (
    <FromStore>
      {({ tracks, width }) => (
        <TrackInfoListContainer
          itemData={{ titleType: TitleType.Middle, scheme: 'orvia://storeTopListV2?id=s4', ...make(tracks) }}
          width={width}
          darkMode={darkMode}
        />
      )}
    </FromStore>
  );
}

export const samples = [
  {
    title: 'Tracks with the names of their albums',
    render: (darkMode: boolean) =>
      list(darkMode, (tracks) => ({
        title: '通勤路上',
        trackList: tracks,
        useAlbumNameAsSecondLine: true,
      })),
  },
  {
    title: 'Three tracks with their podcasters',
    // The slice takes the fifth to the seventh track, so it needs at least seven for three rows.
    render: (darkMode: boolean) =>
      list(darkMode, (tracks) => ({
        title: '睡前半小时',
        subTitle: '听着听着就睡了',
        trackList: tracks.slice(4, 7),
      })),
  },
  {
    title: 'Tracks of one podcaster',
    render: (darkMode: boolean) =>
      list(darkMode, (tracks) => ({
        title: '温迟的声音',
        subTitle: '新的一集每晚十点',
        trackList: tracks,
        isSameAuthorStyle: true,
      })),
  },
];
