// Draws store sections, each labelled with the height that a list reserves for it.

import { type ReactElement, useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { registerScreen } from 'src/Common/screens';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoGridContainer, { type AlbumGridData } from 'src/Core/AlbumInfoLayout/AlbumInfoGridContainer';
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import { calcPaddingHorizontal, isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CategoryGridContainer from 'src/Core/Components/Category/CategoryGridContainer';
import type { recommendItem, StoreListData } from 'src/Core/RecommendListSections/records';

interface Drawn {
  reserved: number;
  section: ReactElement;
}

function grids(albums: recommendItem[], width: number): Drawn[] {
  const small = isBigScreen(width) ? undefined : { width: 100, space: 18 };
  const plain = { title: '今日挑选', isItemLine1MultipleLines: true, hideSecondLine: true };
  const data: AlbumGridData[] = [
    { ...plain, albumList: albums },
    { ...plain, albumList: albums, albumSizeData: small, subTitle: '一共四十二个晚上' },
    // Short titles only.
    { ...plain, albumList: albums.filter(({ albumInfo }) => (albumInfo?.name?.length ?? 0) < 5) },
    { ...plain, albumList: albums.slice(0, 3) },
    { ...plain, albumList: albums.slice(0, 1), hideFooter: true },
    {
      albumList: albums,
      secondLineType: AlbumInfoItemSecondLineType.TrackCount,
      albumSizeData: small,
    },
  ];
  return data.map((albumData) => ({
    reserved: AlbumInfoGridContainer.CalcContainerHeight(albumData, width),
    section: <AlbumInfoGridContainer albumData={albumData} width={width} />,
  }));
}

/** Stands last in its list, whose padding takes the 20 points more that the tiles draw. */
function categories(width: number): Drawn {
  const five = ['悬疑', '科幻', '名著', '生活', '童话'].map((title) => ({ categoryId: title, title }));
  const paddingHorizontal = calcPaddingHorizontal(width);
  const content = width - 2 * paddingHorizontal;
  return {
    reserved: CategoryGridContainer.ItemHeight(content, five, TitleType.Middle) + 20,
    section: (
      <CategoryGridContainer
        categories={five}
        titleText="更多"
        titleType={TitleType.Middle}
        width={content}
        style={{ paddingHorizontal }}
        logConfig={{}}
      />
    ),
  };
}

registerScreen('TestSectionHeights', () => {
  const { width } = useWindowDimensions();
  const [albums, setAlbums] = useState<recommendItem[]>([]);
  useEffect(() => {
    BridgeManager.getCGI<StoreListData>('/store/list').then(({ program }) =>
      setAlbums((program ?? []).flatMap((section) => section?.recommendAlbumList ?? [])),
    );
  }, []);
  return (
    <ScrollView>
      {albums.length > 0 &&
        [...grids(albums, width), categories(width)].map(({ reserved, section }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the sections never move.
          <View key={i} testID="section" accessibilityLabel={`${reserved}`}>
            {section}
          </View>
        ))}
    </ScrollView>
  );
});
