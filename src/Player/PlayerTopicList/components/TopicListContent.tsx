/*
 * Shows a topic album as a two-column list of cards under a header that shrinks as the list
 * scrolls. Sketches, rooms and tracks come in as props and are composed into one item list.
 * Scrolling writes the offset into a single animated value, and a collapse progress from 0 to 1 is
 * derived from it for the header, so a scroll step needs no React render here. Reaching the end
 * asks the caller for another page while the album counts more tracks than are loaded.
 */
import { useMemo, useRef, useState } from 'react';
import { Animated, type FlatList, type ListRenderItemInfo, View } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import ShadowView from 'src/Common/components/ShadowView';
import type { Id } from 'src/Common/hostRecords';
import type { TrackSketch, User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { TopicListState } from '../hooks/useTopicListData';
import type { TopicItem } from '../types';
import { composeItems, tracksOf } from '../utils';
import TopicListEmptyItem from './TopicListEmptyItem';
import TopicListHeader, { TopicFixHeaderHeight, TopicHeaderHeight } from './TopicListHeader';
import TopicListNormalCard from './TopicListNormalCard';

/**
 * Space in points between the two columns and also above a card, so both directions look alike.
 */
const GAP = 12;

interface TopicListContentProps extends TopicListState {
  rnAppId: Id;
  vid: Id;
  darkMode: boolean;
  width: number;
  insetTop: number;
  insetBottom: number;
  trackSketchList: TrackSketch[];
  trackSketchUsers: User[];
  /**
   * Real status of the cards. The screen forces `emptyViewLoadingStatus` to idle once there is a
   * header, so the empty list must read this one.
   */
  cardStatus: LoadingStatus;
  retry: () => void;
  loadMore: () => void;
}

export default function TopicListContent(props: TopicListContentProps) {
  const { rnAppId, vid, darkMode, width, insetTop, albumInfoModel, albumListModel, firstTrackId } = props;
  const styles = useEStyleSheetFix(sheet);
  const list = useRef<FlatList<TopicItem>>(null);
  const sketches = props.trackSketchList;
  const rooms = withoutNulls(props.roomTopicListModel?.roomlist);
  const tracks = tracksOf(albumListModel);
  const items = useMemo(
    () => composeItems({ sketches, rooms, tracks, firstTrackId, vid }),
    [sketches, rooms, tracks, firstTrackId, vid],
  );

  // Kept in state so that the same value lives through re-renders. A new one would put the header
  // back to its expanded form.
  const [offset] = useState(() => new Animated.Value(0));
  // The header loses 193 - 145 = 48 points, so the progress is complete after 48 points of
  // scrolling: offset 24 gives 0.5. Clamping keeps it at 0 while the list is pulled below its top
  // and at 1 further down.
  const collapse = useMemo(
    () =>
      offset.interpolate({
        inputRange: [0, TopicHeaderHeight - TopicFixHeaderHeight],
        outputRange: [0, 1],
        extrapolate: 'clamp',
      }),
    [offset],
  );
  // No `Animated.event`: the header animates its height, which the native driver does not support.
  const onScroll = (event: ScrollEvent) => {
    offset.setValue(event.nativeEvent.contentOffset.y);
    sendScrollEventUnlessPulled(rnAppId, ModuleName.playerTopicList, event);
  };
  useHostEvent('TopicListTabSecondSelected', rnAppId, () =>
    list.current?.scrollToOffset({ offset: 0, animated: true }),
  );

  const side = calcPaddingHorizontal(width);
  // Two cells and one gap fill the width between the side insets. With width 390 and an inset of
  // 20 this is (390 - 40 - 12) / 2 = 169.
  const cellWidth = (width - 2 * side - GAP) / 2;
  // An unknown track count is taken as 0, so nothing more is requested before the album is known.
  // An empty list has no last track to continue from and also gives false.
  const hasMore = tracks.length > 0 && tracks.length < (albumInfoModel?.albumInfo?.trackCount ?? 0);

  // A `_localId` marks a sketch, whose author is looked up among the sketch users instead of the
  // users of the track page.
  const renderCard = ({ item, index }: ListRenderItemInfo<TopicItem>) => (
    <ShadowView style={styles.cell}>
      <TopicListNormalCard
        rnAppId={rnAppId}
        darkMode={darkMode}
        width={cellWidth}
        item={item}
        users={item._localId ? props.trackSketchUsers : withoutNulls(albumListModel.users)}
        cardIndex={index}
        appInfo={props.appInfo}
        playStatus={props.playStatus}
        playingTrack={props.playingTrack}
      />
    </ShadowView>
  );

  // The header lies over the list, so the list's top padding reserves its expanded height and
  // stays constant while the header shrinks. The last view covers the strip above the header and
  // comes after it in order to be drawn on top.
  return (
    <View style={styles.page}>
      <PagedFlatList
        ref={list}
        contentContainerStyle={{
          paddingTop: insetTop + TopicHeaderHeight + 4,
          paddingBottom: props.insetBottom + 16,
        }}
        numColumns={2}
        columnWrapperStyle={[styles.row, { paddingHorizontal: side }]}
        data={items}
        keyExtractor={(_item, index) => String(index)}
        renderItem={renderCard}
        ListEmptyComponent={<TopicListEmptyItem status={props.cardStatus} onRetry={props.retry} />}
        ListFooterComponent={hasMore ? LoadMoreFooterView : null}
        // Rows of two cards each.
        initialNumToRender={10}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onEndReached={() => hasMore && props.loadMore()}
      />
      {albumInfoModel && (
        <TopicListHeader
          rnAppId={rnAppId}
          darkMode={darkMode}
          albumModel={albumInfoModel}
          insetTop={insetTop}
          side={side}
          animateValue={collapse}
        />
      )}
      <View style={[styles.barBackdrop, { height: insetTop }]} />
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1 },
  row: { justifyContent: 'space-between' },
  cell: { marginTop: GAP, borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
  barBackdrop: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
});
