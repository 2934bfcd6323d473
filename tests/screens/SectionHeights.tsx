// Renders sections of the store, each labelled with the height that a list reserves for it.

import { type ReactElement, useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { registerScreen } from 'src/Common/screens';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoGridContainer, { type AlbumGridData } from 'src/Core/AlbumInfoLayout/AlbumInfoGridContainer';
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import AlbumInfoRowContainer, { type AlbumRowData } from 'src/Core/AlbumInfoLayout/AlbumInfoRowContainer';
import RecommendItemsContainer from 'src/Core/AlbumInfoLayout/RecommendItemsContainer';
import TrackInfoListContainer, { type TrackListData } from 'src/Core/AlbumInfoLayout/TrackInfoListContainer';
import TrackInfoTagList from 'src/Core/AlbumInfoLayout/TrackInfoTagList';
import {
  calcPaddingHorizontal,
  isBigScreen,
  isSuperBigScreen,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CategoryGridContainer from 'src/Core/Components/Category/CategoryGridContainer';
import { joinerOf } from 'src/Core/RecommendListSections/joinTracks';
import type { recommendItem, StoreListData } from 'src/Core/RecommendListSections/records';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';

/**
 * Pairs a section with the height computed for it. The height ends up as the accessibility label
 * of the wrapping view, where it can be compared with the height that is really drawn.
 */
interface Drawn {
  reserved: number;
  section: ReactElement;
}

/**
 * Gives six variants of the grid from one list of albums: long and short titles, with and without
 * a subtitle, few albums, no footer, and a second line of its own.
 */
function grids(albums: recommendItem[], width: number): Drawn[] {
  // Only narrower screens get an explicit tile size. On a big screen the value is undefined, and
  // the container is given no size from here.
  const small = isBigScreen(width) ? undefined : { width: 100, space: 18 };
  const plain = { title: '今日挑选', isItemLine1MultipleLines: true, hideSecondLine: true };
  // The short-title variant keeps names of up to four characters; a name of five is dropped. An
  // album without a name counts as length 0 and stays. The slices give fewer albums if the store
  // has fewer.
  const data: AlbumGridData[] = [
    { ...plain, albumList: albums },
    { ...plain, albumList: albums, albumSizeData: small, subTitle: '一共四十二个晚上' },
    // Albums with short titles only.
    { ...plain, albumList: albums.filter(({ albumInfo }) => (albumInfo?.name?.length ?? 0) < 5) },
    { ...plain, albumList: albums.slice(0, 3) },
    { ...plain, albumList: albums.slice(0, 1), hideFooter: true },
    {
      albumList: albums,
      secondLineType: AlbumInfoItemSecondLineType.TrackCount,
      albumSizeData: small,
    },
  ];
  // The calculation and the component get the same data and width. If the two differed, the label
  // would describe another section than the one on screen.
  return data.map((albumData) => ({
    reserved: AlbumInfoGridContainer.CalcContainerHeight(albumData, width),
    section: <AlbumInfoGridContainer albumData={albumData} width={width} />,
  }));
}

function batches(albums: recommendItem[], width: number): Drawn {
  const section = {
    id: 's4',
    itemViewType: ItemViewTypes.Recommend,
    name: '猜你爱听',
    desc: '换一批，总有一本对得上',
    recommendAlbumList: albums,
    currentPageIndex: 0,
  };
  // On a super big screen 18 points are added to the calculated height, so a result of 400 gives
  // the label 418. Elsewhere the result is used as it is.
  return {
    reserved:
      RecommendItemsContainer.CalcSectionHeight(section, width, TitleType.Middle, false, true) +
      // Without a button the list reserves less height, and the bottom of the section is empty.
      (isSuperBigScreen(width) ? 18 : 0),
    section: <RecommendItemsContainer section={section} width={width} isItemLine1MultipleLines />,
  };
}

function rows(albums: recommendItem[], width: number): Drawn[] {
  // One variant has a subtitle and titles on several lines, the other has neither a second line
  // nor a footer, so both ends of the height calculation are used.
  const data: AlbumRowData[] = [
    { title: '新上架', subTitle: '这一周来的', albumList: albums, isItemLine1MultipleLines: true },
    { title: '一天一首', albumList: albums, hideSecondLine: true, hideFooter: true },
  ];
  return data.map((albumData) => ({
    reserved: AlbumInfoRowContainer.CalcContainerHeight(albumData, width),
    section: <AlbumInfoRowContainer albumData={albumData} width={width} />,
  }));
}

function trackLists(tracks: recommendItem[], width: number): Drawn[] {
  // Spread first in each entry below, so that a later `subTitle: ''` replaces the subtitle. With
  // the spread last, the variants without a subtitle would get it back.
  const titles = { title: '通勤路上', subTitle: '听到站', titleType: TitleType.Middle };
  // The last entry leaves out the titles altogether, which is a different case from an empty
  // subtitle under a title.
  const data: TrackListData[] = [
    { ...titles, trackList: tracks },
    { ...titles, trackList: tracks.slice(0, 3), subTitle: '' },
    { ...titles, trackList: tracks, isSameAuthorStyle: true },
    { ...titles, trackList: tracks.slice(0, 5), isSameAuthorStyle: true, subTitle: '' },
    { trackList: tracks },
  ];
  const tagged: TrackListData[] = [
    { ...titles, trackList: tracks },
    { ...titles, trackList: tracks.slice(0, 3), subTitle: '' },
  ];
  // The two components have their own height calculations, so each list of data must stay with its
  // own component.
  return [
    ...data.map((itemData) => ({
      reserved: TrackInfoListContainer.CalcContainerHeight(itemData, width),
      section: <TrackInfoListContainer itemData={itemData} width={width} />,
    })),
    ...tagged.map((itemData) => ({
      reserved: TrackInfoTagList.CalcContainerHeight(itemData, width),
      section: <TrackInfoTagList itemData={itemData} width={width} />,
    })),
  ];
}

/**
 * The last section of a list. It is 20 points higher than reserved, and the list's padding makes up for that.
 */
function categories(width: number): Drawn {
  const five = ['悬疑', '科幻', '名著', '生活', '童话'].map((title) => ({ categoryId: title, title }));
  const paddingHorizontal = calcPaddingHorizontal(width);
  // The padding is applied through the style, so the calculation and the component both get the
  // width that remains. A screen of 375 with a padding of 20 on each side leaves 335.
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
  // Starts as an empty object, so the first render works with empty lists throughout.
  const [page, setPage] = useState<StoreListData>({});
  useEffect(() => {
    BridgeManager.getCGI<StoreListData>('/store/list').then(setPage);
  }, []);
  // Track lists are joined with the users and albums of the same answer, so the joiner is built
  // anew from the current page.
  const join = joinerOf(page.users ?? [], page.albums ?? []);
  // Puts the albums of all sections into one list, in the order of the page. Null sections and
  // sections without albums add nothing.
  const albums = page.program?.flatMap((section) => section?.recommendAlbumList ?? []) ?? [];
  const tracks = page.program?.flatMap((section) => join(section?.recommendTrackList ?? [], 'test')) ?? [];
  // Always 17 entries, whatever the store answers: 6 grids, 1 batch, 2 rows, 7 track lists and 1
  // category grid. They are also built before the answer arrives, so the height calculations must
  // cope with empty lists. Nothing is mounted until there is at least one album.
  const sections = [
    ...grids(albums, width),
    batches(albums, width),
    ...rows(albums, width),
    ...trackLists(tracks, width),
    categories(width),
  ];
  return (
    <ScrollView>
      {albums.length > 0 &&
        sections.map(({ reserved, section }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the sections never move.
          <View key={i} testID="section" accessibilityLabel={`${reserved}`}>
            {section}
          </View>
        ))}
    </ScrollView>
  );
});
