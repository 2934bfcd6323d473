/*
 * Shows the lite album grid at several fill levels, with and without the card for new listeners.
 * `tiles` takes the albums and the width from `FromStore`, pads the sides and gives the grid what
 * remains.
 */
import { View } from 'react-native';
import AlbumInfoLiteGridContainer, {
  type AlbumInfoLiteGridContainerProps,
} from 'src/Core/AlbumInfoLayout/AlbumInfoLiteGridContainer';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import FromStore from './FromStore';

/**
 * `more` is spread last, so a sample can override the defaults set here as well as add props.
 */
function tiles(darkMode: boolean, count: number, more: Partial<AlbumInfoLiteGridContainerProps>) {
  return (
    <FromStore>
      {({ albums, width }) => {
        // Taken off both sides: a padding of 18 in a width of 390 would leave 354 for the grid.
        const paddingHorizontal = calcPaddingHorizontal(width);
        return (
          <View style={{ paddingHorizontal }}>
            <AlbumInfoLiteGridContainer
              albumList={albums.slice(0, count)}
              contentWidth={width - 2 * paddingHorizontal}
              logConfig={{}}
              darkMode={darkMode}
              {...more}
            />
          </View>
        );
      }}
    </FromStore>
  );
}

const gift = {
  showNewUserCard: true,
  newUserSection: { maxCanRecvAlbumCount: 3, recvAlbumCount: 1, scheme: 'orvia://newUserWelfare' },
};

export const samples = [
  {
    title: 'Albums to continue',
    render: (darkMode: boolean) => tiles(darkMode, 9, { titleText: '继续听' }),
  },
  {
    title: 'With a gift for new listeners, in a full grid and in one with space left',
    render: (darkMode: boolean) => (
      <>
        {tiles(darkMode, 9, gift)}
        {tiles(darkMode, 2, gift)}
      </>
    ),
  },
];
